/**
 * Says how many tests of both runs have passed and failed, and what else is worth knowing:
 *
 *   node .ci/summary.mjs <exit status>
 */

import { existsSync, readFileSync } from 'node:fs';

const files = ['build/tests.json', 'build/leanTests.json']
  .filter(existsSync)
  .flatMap((path) => Object.entries(JSON.parse(readFileSync(path, 'utf8'))));
const ended = files.filter(([, result]) => result);
const sum = (field) => ended.reduce((total, [, result]) => total + result[field], 0);

function list(title, lines) {
  if (lines.length) console.log([title, ...lines].join('\n  '));
}
const unfinished = files.filter(([, result]) => !result).map(([file]) => file);
list('did not end, as a test hangs or their process has crashed:', unfinished);
list(
  'passed only on the second try:',
  ended.flatMap(([file, { retried }]) => retried.map((test) => `${file} > ${test}`)),
);
// Errors outside of tests, and steps before them, only appear in the exit status.
const failed = sum('failed') + unfinished.length || Number(process.argv[2] !== '0');
console.log(`${sum('passed')} passed, ${failed} failed`);
