/** Runs all benchmarks with `npm run bench`, or a single one with `npm run bench -- list`. */

import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

const isOption = (word: string) => word.startsWith('--');
const options = process.argv.slice(2).filter(isOption);
const wanted = process.argv.slice(2).filter((word) => !isOption(word));
const names = readdirSync('tools/bench')
  .filter((file) => file.endsWith('.ts') && file !== 'index.ts')
  .map((file) => file.replace('.ts', ''));

/**
 * Compile the engine like the build does: native class fields would make creating nodes many times
 * slower.
 */
const AS_BUILT = ['--tsconfig', 'src/engine/tsconfig.json'];

for (const name of names.filter((name) => !wanted.length || wanted.includes(name))) {
  const args = [...AS_BUILT, `tools/bench/${name}.ts`, ...options];
  spawnSync('node_modules/.bin/tsx', args, { stdio: 'inherit' });
}
