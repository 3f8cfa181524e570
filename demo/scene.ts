/** Shows a single scene for pictures: `scene.html?name=tishi5`, filled with the given data. */

import { create, give, scenes, stage, viewClass } from '#engine';
import { prepare, startWorld } from './world';

const query = new URLSearchParams(location.search);
await startWorld();
await show(query.get('name')!, JSON.parse(query.get('data') ?? '{}'));

async function show(name: string, data: Record<string, unknown>) {
  const scene = scenes.get(name);
  if (!scene) {
    const alike = [...scenes.keys()].filter((other) => other[0] === name[0]);
    throw new Error(`no scene "${name}"; with the same letter begin: ${alike.join(' ')}`);
  }
  await prepare(scene);
  const view = create(viewClass(name));
  const fields = view as unknown as Record<string, any>;
  for (const key in data) {
    if (!fields[key]) throw new Error(`"${key}" is no field of the scene`);
    give(fields[key], data[key]);
  }
  // Centre panels; views bound to the screen's edges fill it.
  if (view.left === undefined) view.centerX = 0;
  if (view.top === undefined) view.centerY = 0;
  stage.addChild(view);
}
