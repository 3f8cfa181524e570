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

const STAMPS = 'build/stamps';
/**
 * The drawing libraries return memory to the system so soon that fetching it again would take a
 * third of the time. Much later, they would hold half a gigabyte more. In ms.
 */
const DRAWING = { MIMALLOC_PURGE_DELAY: '100' };

/**
 * Changes whenever the name, size or modification time of an input does. The first word stands for
 * the tools among them.
 */
function stampOf({ inputs }: Step): string {
  const tools = inputs.filter((input) => input.startsWith('tools/'));
  const others = inputs.filter((input) => !tools.includes(input));
  return `${hashOfAll(tools)} ${hashOfAll(others)}`;
}

function hashOfAll(inputs: string[]): string {
  const lines = inputs
    .flatMap((input) => filesIn(input))
    .map((file) => {
      const { size, mtimeMs } = statSync(file);
      return `${file} ${size} ${mtimeMs}\n`;
    });
  return hashOf(...lines);
}

function lastStampOf({ name }: Step): string {
  const file = join(STAMPS, name);
  return existsSync(file) ? readFileSync(file, 'utf8') : '';
}

endWithStarter();
const { positionals } = readOptions({ allowPositionals: true });
try {
  const folder = process.cwd();
  if (folder.includes('#'))
    throw Error(`Vite can't build in ${folder}: rename the folder with "#".`);
  const steps = await loadSteps();
  const [name] = positionals;
  await (name ? stepOf(name, steps).run() : buildAll(steps));
} catch (error) {
  // Errors in the sources are shown without a stack trace, errors in the build with one.
  const isTold = (error as Error).constructor === Error;
  console.error(isTold ? (error as Error).message : error);
  process.exit(1);
}

async function loadSteps(): Promise<Step[][]> {
  try {
    return (await import('./steps')).steps;
  } catch (cause) {
    const [missing] = /package '.+?'/.exec((cause as Error).message) ?? [];
    if (!missing) throw cause;
    throw Error(`The ${missing} is missing: run \`npm install --include=dev\`.`, { cause });
  }
}

function stepOf(wanted: string, steps: Step[][]): Step {
  const all = steps.flat();
  const found = all.find(({ name }) => name === wanted);
  if (found) return found;
  throw Error(`no step is named "${wanted}", only ${all.map(({ name }) => name).join(', ')}`);
}

async function buildAll(steps: Step[][]) {
  mkdirSync(STAMPS, { recursive: true });
  for (const row of steps) {
    const outdated = row
      .map((step) => ({ step, stamp: stampOf(step), last: lastStampOf(step) }))
      .filter(({ step, stamp, last }) => stamp !== last || !step.outputs.every(existsSync));
    // New tools make everything anew. Other changes take less time than starting processes.
    const long = outdated.filter(({ stamp, last }) => stamp.split(' ')[0] !== last.split(' ')[0]);
    await Promise.all(
      outdated.map(async ({ step, stamp }) => {
        const start = performance.now();
        // An interrupted step counts as not done, also if its inputs are changed back.
        rmSync(join(STAMPS, step.name), { force: true });
        await (long.length > 1 ? runApart(step) : step.run());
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
