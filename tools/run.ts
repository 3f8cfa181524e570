/**
 * Runs a tool that needs what the build makes: `tsx tools/run.ts days 14`. With `--help` nothing is
 * built.
 */

import { resolve } from 'node:path';
import { runNode } from './nodeCommand';
import { helpIfAsked } from './options';

const [, , tool = ''] = process.argv;
// As if the tool had been started directly.
process.argv.splice(1, 2, resolve('tools', tool, 'index.ts'));
helpIfAsked();
await runNode('tools/build/index.ts');
await import(`./${tool}/index.ts`);
