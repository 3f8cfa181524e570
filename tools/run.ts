/**
 * Runs a tool that needs what the build makes: `tsx tools/run.ts days 14`. With `--help` nothing is
 * built.
 */

import { execSync } from 'node:child_process';
import { resolve } from 'node:path';
import { helpIfAsked } from './options';

const [, , tool = ''] = process.argv;
// As if the tool had been started directly.
process.argv.splice(1, 2, resolve('tools', tool, 'index.ts'));
helpIfAsked();
execSync('npm run -s make', { stdio: 'inherit' });
await import(`./${tool}/index.ts`);
