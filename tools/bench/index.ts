/** Runs all benchmarks with `npm run bench`, or a single one with `npm run bench -- list`. */

import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { nodeCommand } from '../nodeCommand';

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
const env = { ...process.env, TSX_TSCONFIG_PATH: 'src/engine/tsconfig.json' };

for (const name of names.filter((name) => !wanted.length || wanted.includes(name))) {
  spawnSync(...nodeCommand(`tools/bench/${name}.ts`, ...options), { env, stdio: 'inherit' });
}
