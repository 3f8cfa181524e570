/** Builds everything in `build/`, skipping steps that are up to date. */

import { existsSync, mkdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readOptions } from '../options';
import { filesIn, hashOf } from './files';
import type { Step } from './step';
import { steps } from './steps';

const STAMPS = 'build/stamps';

/** Changes whenever the name, size or modification time of an input does. */
function stampOf(step: Step): string {
  const lines = step.inputs
    .flatMap((input) => filesIn(input))
    .map((file) => {
      const { size, mtimeMs } = statSync(file);
      return `${file} ${size} ${mtimeMs}\n`;
    });
  return hashOf(...lines);
}

function isDone(step: Step, stamp: string): boolean {
  const file = join(STAMPS, step.name);
  return existsSync(file) && readFileSync(file, 'utf8') === stamp && step.outputs.every(existsSync);
}

readOptions({});
mkdirSync(STAMPS, { recursive: true });
for (const step of steps) {
  const stamp = stampOf(step);
  if (isDone(step, stamp)) continue;
  const start = performance.now();
  try {
    await step.run();
  } catch (error) {
    // Errors in the sources are shown without a stack trace, errors in the build with one.
    const isTold = (error as Error).constructor === Error;
    console.error(isTold ? (error as Error).message : error);
    process.exit(1);
  }
  writeFileSync(join(STAMPS, step.name), stamp);
  console.log(`${step.name}: ${Math.round(performance.now() - start)} ms`);
}
