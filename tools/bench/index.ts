/** Runs every measurement, one after the other: `npm run bench`, or `npm run bench -- list` for one. */

import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';

const isOption = (word: string) => word.startsWith('--');
const options = process.argv.slice(2).filter(isOption);
const wanted = process.argv.slice(2).filter((word) => !isOption(word));
const names = readdirSync('tools/bench')
  .filter((file) => file.endsWith('.ts') && file !== 'index.ts')
  .map((file) => file.replace('.ts', ''));

for (const name of names.filter((name) => !wanted.length || wanted.includes(name))) {
  spawnSync('node_modules/.bin/tsx', [`tools/bench/${name}.ts`, ...options], { stdio: 'inherit' });
}
