/** Runs tests with a configuration of this folder. */

import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import { promisify } from 'node:util';
import { withSlashes } from '../build/files';
import { nodeCommand } from '../nodeCommand';

const VITEST = 'node_modules/vitest/vitest.mjs';

interface TestFile {
  name: string;
  status: string;
  assertionResults: { fullName: string; failureMessages?: string[] }[];
}

/** The detailed results are written to `build/<name>.json`. */
export async function runTests(
  files: readonly string[],
  config: string,
  name: string,
  env: NodeJS.ProcessEnv = {},
): Promise<TestFile[]> {
  const results = `build/${name}.json`;
  const options = ['--config', `tools/trouble/${config}`, '--reporter', 'json'];
  const play = promisify(execFile)(
    ...nodeCommand(VITEST, 'run', ...options, '--outputFile', results, ...files),
    { maxBuffer: Number.POSITIVE_INFINITY, env: { ...process.env, ...env } },
  );
  // Fails if any test fails, which is expected.
  await play.catch(() => {});
  return JSON.parse(readFileSync(results, 'utf8')).testResults;
}

/** The first line of each failed test's error message. */
export function failuresIn(files: readonly TestFile[]): [test: string, why: string][] {
  return files.flatMap(({ name, assertionResults }) =>
    assertionResults.flatMap(({ fullName, failureMessages: [why] = [] }) =>
      why ? [[`${withSlashes(relative('.', name))} > ${fullName}`, why.split('\n')[0]!]] : [],
    ),
  );
}
