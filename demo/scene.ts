/** Shows one scene by itself, for pictures: `scene.html?name=tishi5`, filled with the data that comes along. */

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
  // Panels lie in the middle; what is bound to the screen's edges fills it.
  if (view.left === undefined) view.centerX = 0;
  if (view.top === undefined) view.centerY = 0;
  stage.addChild(view);
}
