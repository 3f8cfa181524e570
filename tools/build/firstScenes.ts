/**
 * Splits the scenes into those needed by the first classes and deferred ones, and collects the
 * characters that the scenes use in the brush font.
 */

import { readFileSync } from 'node:fs';
import { DEFERRED_SCENES } from '#logic/loader/resTypes';
import type { Scene, SceneNode } from '../../src/engine/scene/tree';
import { findClasses } from './classes.ts';
import { collectImports } from './collectImports.ts';
import { filesIn, writeNew } from './files.ts';
import { type Step, WORLD } from './step.ts';

const ALL = `${WORLD}/uiCfg/ui.json`;
const FIRST = `${WORLD}/uiCfg/first.json`;
/** One scene per line, so that they can be parsed lazily. */
const LATER = `${WORLD}/${DEFERRED_SCENES}`;
const LIST = 'src/firstClasses.ts';
/** Scenes that the player sees before the first hunt. */
const AT_ONCE = /^(denglu|guide|jiesuan|talk|task$|yindaoqipao|zhandou|zhujiemian)/;
/**
 * Characters that the scenes use in the brush font. Those of deferred ones are among them, as players
 * open such pages before the rest of the font is loaded.
 */
export const FIRST_CHARACTERS = 'build/stamps/firstCharacters.txt';

/** Returns the files matched by the glob patterns in a source text, except those with a "!". */
export function listed(list: string): string[] {
  const [wanted, unwanted] = ['', '!'].map((mark) => {
    const patterns = [...list.matchAll(new RegExp(`'${mark}\\./([^']+)\\.ts'`, 'g'))];
    return new RegExp(`^src/(${patterns.map(([, path]) => expressionOf(path!)).join('|')})\\.ts$`);
  });
  return filesIn('src', /\.ts$/).filter((file) => wanted!.test(file) && !unwanted!.test(file));
}
const expressionOf = (path: string) =>
  path
    .replace(/\{([^}]+)\}/, (_, names: string) => `(${names.replaceAll(',', '|')})`)
    .replace('**/*', '.+')
    .replace(/\/\*$/, '/[^/]+');

function run() {
  const scenes: Record<string, Scene> = JSON.parse(readFileSync(ALL, 'utf8'));
  const reached = collectImports(listed(readFileSync(LIST, 'utf8')), true);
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
  writeNew(LATER, later.map(([name, scene]) => `${name}${JSON.stringify(scene)}\n`).join(''));
  writeNew(FIRST_CHARACTERS, Object.values(scenes).map(written).join(''));
}

/** Reports scenes whose classes would be loaded too late: such nodes would keep their base type. */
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

/** Returns all text that a scene shows in the brush font. */
function written({ props = {}, child = [] }: SceneNode): string {
  const own = props.font === 'brush' ? `${props.text ?? ''}${props.label ?? ''}` : '';
  return own + child.map(written).join('');
}

export const firstScenes: Step = {
  name: 'firstScenes',
  inputs: ['src', ALL, 'tools/build/firstScenes.ts', 'tools/build/collectImports.ts'],
  outputs: [FIRST, LATER, FIRST_CHARACTERS],
  run,
};
