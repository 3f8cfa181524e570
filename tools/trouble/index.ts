/**
 * Runs all game tests on a flaky network: each request caused by a tap is refused once, left
 * unanswered once, and followed by a lost connection once. Reports requests that were never sent,
 * those that couldn't be repeated, and tests with a different result: often because they count
 * requests or taps, sometimes because something was paid twice.
 *
 *   npm run trouble
 *   npm run trouble -- src/render/maids     only these tests
 *   npm run trouble -- --unacked            loses the connection before the answer; reports what is shown wrong afterwards
 */

import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import { parseArgs, promisify } from 'node:util';
import { loadFeatures } from '../../server/core/features';
import { filesIn } from '../build/files';
import { forgetNotes, readNotes, UNACKED } from './notes';

/** If a failing request ends a test early, the rest is covered in the next round. */
const ROUNDS = 4;

const { values, positionals: folders } = parseArgs({
  options: { unacked: { type: 'boolean' } },
  allowPositionals: true,
});
if (values.unacked) process.env[UNACKED] = '1';
const RESULTS = `build/${values.unacked ? 'unacked' : 'trouble'}.json`;
const texts = new Map(
  filesIn('src', /\.ts$/).map((file) => [file, readFileSync(file, 'utf8')] as const),
);

forgetNotes();
/** First line of each test's error message. */
const failures = new Map<string, string>();
let files = [...texts].flatMap(([file, text]) =>
  // Excludes tests that simulate network errors themselves.
  /tests\/play'/.test(text) && !/flakyNetwork|lostFights/.test(file) ? file : [],
);
if (folders.length) files = files.filter((file) => folders.some((one) => file.startsWith(one)));
for (let round = 1, before = -1; round <= ROUNDS && files.length; round++) {
  await playAll();
  files = failed();
  const { length } = readNotes();
  console.log(`round ${round}: ${done().size} requests have had their trouble`);
  if (length === before) break;
  before = length;
}
await tell();
process.exit();

async function playAll() {
  const options = ['run', '--config', 'tools/trouble/vitest.config.ts', '--reporter', 'json'];
  const play = promisify(execFile)(
    'node_modules/.bin/vitest',
    [...options, '--outputFile', RESULTS, ...files],
    { maxBuffer: Number.POSITIVE_INFINITY },
  );
  // Fails if any test fails, which is expected.
  await play.catch(() => {});
}

interface Played {
  name: string;
  status: string;
  assertionResults: { fullName: string; failureMessages?: string[] }[];
}

/** Returns the files with failed tests, and stores the reasons. */
function failed(): string[] {
  const { testResults }: { testResults: Played[] } = JSON.parse(readFileSync(RESULTS, 'utf8'));
  for (const { name, assertionResults } of testResults) {
    for (const { fullName, failureMessages: [why] = [] } of assertionResults) {
      if (why) failures.set(`${relative('.', name)} > ${fullName}`, why.split('\n')[0]!);
    }
  }
  return testResults.flatMap(({ status, name }) => (status === 'failed' ? name : []));
}

function done() {
  return new Set(readNotes().flatMap(({ request, fault }) => (fault ? [] : request)));
}

async function tell() {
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
