/** Tells how many of the classes that the program reaches by name are still to be built; `--list` names them. */

import { existsSync, readFileSync } from 'node:fs';
import { managers } from '#logic/cmn/managers';
import { findClasses } from './classes';
import { filesIn } from './files';

/** Cells that only show their data in the children of its names: every control does that by itself. */
const plain = [
  'render.MingWen.GraphBagGrid',
  'render.item.gem.GemMap',
  'render.runtime.fight.RTBianQiangBox',
  'render.runtime.hecheng.RTCostItms',
  ...['Abi9', 'BeastSkillCell', 'Beastcells', 'CardPosBox3', 'LSjdCell', 'LSmakecell'],
  ...['RTAbiCell3', 'RTBeastSkill', 'RTEquipOp4', 'RoundBox', 'ScoreBox2'],
].map((name) => (name.includes('.') ? name : `render.runtime.runtime.${name}`));

const SCENES = 'build/world/uiCfg/ui.json';
if (!existsSync(SCENES)) {
  console.error('First `npm run make`: the scenes name classes, too.');
  process.exit(1);
}
const scenes = readFileSync(SCENES, 'utf8');
const code = filesIn('src', /(?<!\.test)\.ts$/).map((file) => readFileSync(file, 'utf8'));

const toCome = [...readFileSync('src/toCome.ts', 'utf8').matchAll(/'([^']+)'/g)].map(
  ([, name]) => name!,
);
const named = new Set([
  ...Object.values(managers),
  ...toCome,
  ...[...scenes.matchAll(/"runtime":"((?!demo\.)[^"]+)"/g)].map(([, name]) => name!),
  ...code.flatMap((text) => [...text.matchAll(/\bclassOf\('([^']+)'\)/g)].map(([, name]) => name!)),
]);
named.delete('');
const built = new Set([...plain, ...findClasses().flatMap(({ name, short }) => [name, short])]);
const left = [...named].filter((name) => !built.has(name)).sort();

console.log(
  `${left.length} of ${named.size} classes that are reached by name are still to be built`,
);
const isNamed = (name: string) => code.filter((text) => text.includes(`'${name}'`)).length > 1;
const done = toCome.filter((name) => built.has(name) || !isNamed(name));
if (done.length)
  console.log(`Built or not named any more, so out of src/toCome.ts: ${done.join(', ')}`);
if (process.argv.includes('--list')) console.log(left.join('\n'));
