/**
 * Runs all game tests on a flaky network, against a server that sends no more than others do
 * (`tests/leanServer.ts`). Each request caused by a tap is refused once, left unanswered once, and
 * followed by a lost connection once. Reports requests that were never sent, those that couldn't be
 * repeated, and tests with a different result: often because they count requests or taps, sometimes
 * because something was paid twice.
 *
 *   npm run trouble
 *   npm run trouble -- src/render/maids     only these tests
 *   npm run trouble -- --unacked            loses the connection before the answer; reports what is shown wrong afterwards
 *   npm run trouble -- --order              loses nothing, but each answer arrives before all other messages of its request, then after them
 *
 * To run one file with its answers "first" or "last":
 *
 *   ANSWERS=first npx vitest run --config tools/trouble/answers.config.ts src/render/maids
 */

import { readFileSync } from 'node:fs';
import { loadFeatures } from '../../server/core/features';
import { filesIn } from '../build/files';
import { readOptions } from '../options';
import { forgetNotes, readNotes, UNACKED } from './notes';
import { failuresIn, runTests } from './runTests';

/** If a failing request ends a test early, the rest is covered in the next round. */
const ROUNDS = 4;

const { values, positionals: folders } = readOptions({
  options: { unacked: { type: 'boolean' }, order: { type: 'boolean' } },
  allowPositionals: true,
});
if (values.unacked) process.env[UNACKED] = '1';
const texts = new Map(
  filesIn('src', /\.ts$/).map((file) => [file, readFileSync(file, 'utf8')] as const),
);

const isChosen = (file: string) =>
  !folders.length || folders.some((folder) => file.startsWith(folder));
const tests = [...texts].flatMap(([file, text]) =>
  /tests\/play'/.test(text) && isChosen(file) ? file : [],
);
if (!tests.length) throw new Error(`there are no game tests in ${folders.join(', ')}`);
if (values.order) await playInAllOrders();
else await playWithFailures();
process.exit();

async function playInAllOrders() {
  for (const order of ['first', 'last']) {
    const results = await runTests(tests, 'answers.config.ts', 'answers', { ANSWERS: order });
    const failures = failuresIn(results);
    console.log(`answers ${order}: ${failures.length} failed tests`);
    for (const [test, why] of failures) console.log(`${test}\n  ${why}`);
  }
}

async function playWithFailures() {
  forgetNotes();
  /** First line of each test's error message. */
  const failures = new Map<string, string>();
  // Excludes tests that simulate network errors themselves.
  let files = tests.filter((file) => !/flakyNetwork|lostFights/.test(file));
  for (let round = 1, before = -1; round <= ROUNDS && files.length; round++) {
    const name = values.unacked ? 'unacked' : 'trouble';
    const results = await runTests(files, 'vitest.config.ts', name);
    for (const [test, why] of failuresIn(results)) failures.set(test, why);
    files = results.flatMap(({ status, name }) => (status === 'failed' ? name : []));
    const { length } = readNotes();
    console.log(`round ${round}: ${done().size} requests have had their trouble`);
    if (length === before) break;
    before = length;
  }
  await tell(failures);
}

function done() {
  return new Set(readNotes().flatMap(({ request, fault }) => (fault ? [] : request)));
}

async function tell(failures: ReadonlyMap<string, string>) {
  const { requests } = await loadFeatures();
  const came = new Set([...done()].map((name) => name.split(':')[0]!));
  const left = requests.filter((name) => !came.has(name));
  const notes = readNotes().filter(({ request }) => !done().has(request));
  const faults = new Map(notes.map(({ request, fault }) => [request, fault]));
  const isFaulty = (name: string) => [...faults.keys()].some((one) => one.split(':')[0] === name);
  const unsent = left.filter((name) => !isSent(name));
  const unplayed = left.filter((name) => !isFaulty(name) && !unsent.includes(name));
  if (!folders.length) {
    console.log(`nothing sends: ${unsent.join(' ')}`);
    console.log(`never troubled, as no test taps for them: ${unplayed.join(' ')}`);
  }
  for (const [name, fault] of faults) console.log(`${name}: ${fault}`);
  // Failed tests were waiting for lost answers.
  if (values.unacked) return;
  for (const [test, why] of failures) console.log(`otherwise: ${test}\n  ${why}`);
}

/** Whether the client contains the request's code, apart from the list of all messages. */
function isSent(name: string): boolean {
  if (name.startsWith('2.7/')) return true;
  return [...texts].some(
    ([file, text]) => !/^src\/enmu\/|\.test\.ts$/.test(file) && text.includes(`'${name}'`),
  );
}
