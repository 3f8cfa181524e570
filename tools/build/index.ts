/**
 * Builds everything in `build/`, skipping steps that are up to date. With the name of a step, only
 * runs this one.
 */

import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { endWithStarter, runNode } from '../nodeCommand';
import { readOptions } from '../options';
import { filesIn, hashOf } from './files';
import type { Step } from './step';
import { steps } from './steps';

const STAMPS = 'build/stamps';
/**
 * The drawing libraries return memory to the system so soon that fetching it again would take a
 * third of the time. Much later, they would hold half a gigabyte more. In ms.
 */
const DRAWING = { MIMALLOC_PURGE_DELAY: '100' };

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

endWithStarter();
const { positionals } = readOptions({ allowPositionals: true });
try {
  const [name] = positionals;
  await (name ? stepOf(name).run() : buildAll());
} catch (error) {
  // Errors in the sources are shown without a stack trace, errors in the build with one.
  const isTold = (error as Error).constructor === Error;
  console.error(isTold ? (error as Error).message : error);
  process.exit(1);
}

function stepOf(wanted: string): Step {
  const all = steps.flat();
  const found = all.find(({ name }) => name === wanted);
  if (found) return found;
  throw Error(`no step is named "${wanted}", only ${all.map(({ name }) => name).join(', ')}`);
}

async function buildAll() {
  mkdirSync(STAMPS, { recursive: true });
  for (const row of steps) {
    const outdated = row
      .map((step) => ({ step, stamp: stampOf(step) }))
      .filter(({ step, stamp }) => !isDone(step, stamp));
    // Most changes concern a single step, and take less time than starting a process.
    const run = outdated.length > 1 ? runApart : (step: Step) => step.run();
    await Promise.all(
      outdated.map(async ({ step, stamp }) => {
        const start = performance.now();
        // An interrupted step counts as not done, also if its inputs are changed back.
        rmSync(join(STAMPS, step.name), { force: true });
        await run(step);
        writeFileSync(join(STAMPS, step.name), stamp);
        console.log(`${step.name}: ${Math.round(performance.now() - start)} ms`);
      }),
    );
  }
}

/** Runs a step in a process of its own. */
function runApart({ name }: Step) {
  return runNode('tools/build/index.ts', [name], { ...process.env, ...DRAWING });
}
