/** Runs every measurement, one after the other: `npm run bench`, or `npm run bench -- list` for one. */

import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

const isOption = (word: string) => word.startsWith('--');
const options = process.argv.slice(2).filter(isOption);
const wanted = process.argv.slice(2).filter((word) => !isOption(word));
const names = readdirSync('tools/bench')
  .filter((file) => file.endsWith('.ts') && file !== 'index.ts')
  .map((file) => file.replace('.ts', ''));

/** Compiles the engine as the build does: with fields of the language, nodes would take many times as long to make. */
const AS_BUILT = ['--tsconfig', 'src/engine/tsconfig.json'];

for (const name of names.filter((name) => !wanted.length || wanted.includes(name))) {
  const args = [...AS_BUILT, `tools/bench/${name}.ts`, ...options];
  spawnSync('node_modules/.bin/tsx', args, { stdio: 'inherit' });
}
