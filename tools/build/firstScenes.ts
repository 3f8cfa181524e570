/**
 * Parts the scenes: those that the first classes show come at the start, all others with the second script. What the first
 * ones write with the brush is kept for the step that cuts the fonts.
 */

import { readFileSync } from 'node:fs';
import type { Scene, SceneNode } from '../../src/engine/scene/tree';
import { findClasses } from './classes';
import { filesIn, writeNew } from './files';
import { reachOf } from './reach';
import { type Step, TYPES, WORLD } from './step';

const ALL = `${WORLD}/uiCfg/ui.json`;
const FIRST = `${WORLD}/uiCfg/first.json`;
const LATER = `${TYPES}/laterScenes.ts`;
const LIST = 'src/firstClasses.ts';
/** What the player sees until his first hunt has begun. */
const AT_ONCE = /^(denglu|guide|jiesuan|talk|task$|yindaoqipao|zhandou|zhujiemian)/;
/** All that the first scenes write with the brush. */
export const FIRST_SIGNS = 'build/stamps/firstSigns.txt';

/** The files that the list's patterns take in. */
function firstFiles(): string[] {
  const patterns = [...readFileSync(LIST, 'utf8').matchAll(/'\.\/([^']+)\.ts'/g)].map(([, path]) =>
    path!
      .replace(/\{([^}]+)\}/, (_, names: string) => `(${names.replaceAll(',', '|')})`)
      .replace('**/*', '.+')
      .replace(/\/\*$/, '/[^/]+'),
  );
  const wanted = new RegExp(`^src/(${patterns.join('|')})\\.ts$`);
  return filesIn('src', /(?<!\.test)\.ts$/).filter((file) => wanted.test(file));
}

function run() {
  const scenes: Record<string, Scene> = JSON.parse(readFileSync(ALL, 'utf8'));
  const reached = reachOf(firstFiles(), true);
  const named = new Set(
    [...reached].flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/\bview\('([^']+)'\)|'render\.gen\.([^']+)UI'/g)].map(
        ([, name, path]) => name ?? path!.replaceAll('.', '/'),
      ),
    ),
  );
  const first = Object.entries(scenes).filter(([name]) => named.has(name));
  const later = Object.entries(scenes).filter(([name]) => !named.has(name));
  checkClasses(first, reached);
  writeNew(FIRST, JSON.stringify(Object.fromEntries(first)));
  const text = JSON.stringify(JSON.stringify(Object.fromEntries(later)));
  writeNew(
    LATER,
    `/** The scenes that the first hunt doesn't need; written by the build. */

import { type Scene, scenes } from '#engine';

const later: Record<string, Scene> = JSON.parse(${text});
for (const [name, scene] of Object.entries(later)) scenes.set(name, scene);
`,
  );
  writeNew(FIRST_SIGNS, first.map(([, scene]) => written(scene)).join(''));
}

/** A node whose class comes later would stay what its tag says. */
function checkClasses(first: [string, Scene][], reached: Set<string>) {
  const late = new Map<string, string>();
  for (const { name, short, path } of findClasses()) {
    if (!reached.has(`${path}.ts`)) late.set(name, path).set(short, path);
  }
  for (const [scene, tree] of first.filter(([name]) => AT_ONCE.test(name))) {
    for (const [, runtime] of JSON.stringify(tree).matchAll(/"runtime":"([^"]+)"/g)) {
      const path = late.get(runtime!);
      if (path) throw new Error(`${scene} needs ${path}.ts at the start: name it in ${LIST}`);
    }
  }
}

/** What a tree writes with the brush. */
function written({ props = {}, child = [] }: SceneNode): string {
  const own = props.font === 'brush' ? `${props.text ?? ''}${props.label ?? ''}` : '';
  return own + child.map(written).join('');
}

export const firstScenes: Step = {
  name: 'firstScenes',
  inputs: ['src', ALL, 'tools/build/firstScenes.ts', 'tools/build/reach.ts'],
  outputs: [FIRST, LATER, FIRST_SIGNS],
  run,
};
