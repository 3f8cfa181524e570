/** Tells how many of the classes that the program reaches by name are still to be built; `-- --list` names them. */

import { readFileSync } from 'node:fs';
import { managers } from '#logic/cmn/managers';
import { findClasses } from './classes';
import { filesIn } from './files';

const scenes = readFileSync('build/world/uiCfg/ui.json', 'utf8');
const code = filesIn('src', /(?<!\.test)\.ts$/).map((file) => readFileSync(file, 'utf8'));

const named = new Set([
  ...Object.values(managers),
  ...[...scenes.matchAll(/"runtime":"((?!demo\.)[^"]+)"/g)].map(([, name]) => name!),
  ...code.flatMap((text) => [...text.matchAll(/\bclassOf\('([^']+)'\)/g)].map(([, name]) => name!)),
]);
named.delete('');
const built = new Set(findClasses().flatMap(({ name, short }) => [name, short]));
const left = [...named].filter((name) => !built.has(name)).sort();

console.log(
  `${left.length} of ${named.size} classes that are reached by name are still to be built`,
);
if (process.argv.includes('--list')) console.log(left.join('\n'));
