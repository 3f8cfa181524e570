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
const unfinished = files.filter(([, result]) => !result).map(([file]) => file);
const all = (field) =>
  ended.flatMap(([file, result]) => result[field].map((test) => `${file} > ${test}`));

function list(title, lines) {
  if (lines.length) console.log([title, ...lines].join('\n  '));
}
list('passed only on the second try:', all('retried'));
list('failed:', all('failed'));
list('did not end, as a test hangs or their process has crashed:', unfinished);

const passed = ended.reduce((sum, [, result]) => sum + result.passed, 0);
// Errors outside of test files, and steps before the tests, only appear in the exit status.
const failed = all('failed').length + unfinished.length || Number(process.argv[2] !== '0');
console.log(`${passed} passed, ${failed} failed`);
