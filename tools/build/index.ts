/** Makes everything in `build/` from its sources, step by step, leaving out what is up to date. */

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Step } from './step';
import { steps } from './steps';

const STAMPS = 'build/stamps';

function filesIn(path: string): string[] {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesIn(join(path, name)));
}

/** Changes whenever an input's name, size or time of change does. */
function stampOf(step: Step): string {
  const hash = createHash('sha1');
  for (const file of step.inputs.flatMap(filesIn)) {
    const { size, mtimeMs } = statSync(file);
    hash.update(`${file} ${size} ${mtimeMs}\n`);
  }
  return hash.digest('hex');
}

function isDone(step: Step, stamp: string): boolean {
  const file = join(STAMPS, step.name);
  return existsSync(file) && readFileSync(file, 'utf8') === stamp && step.outputs.every(existsSync);
}

mkdirSync(STAMPS, { recursive: true });
for (const step of steps) {
  const stamp = stampOf(step);
  if (isDone(step, stamp)) continue;
  const start = performance.now();
  await step.run();
  writeFileSync(join(STAMPS, step.name), stamp);
  console.log(`${step.name}: ${Math.round(performance.now() - start)} ms`);
}
