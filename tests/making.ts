/** Makes what tests read from `build/`, as all commands do, and a place for the worlds in which they begin. */

import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

export default (project: TestProject) => {
  // The whole run has a project without a name; the others are its parts.
  if (project.name) return;
  execFileSync('node_modules/.bin/tsx', ['tools/build/index.ts'], { stdio: 'inherit' });
  const begin = () => {
    process.env.NEW_WORLDS = mkdtempSync(join(tmpdir(), 'worlds-'));
  };
  const end = () => rmSync(process.env.NEW_WORLDS!, { recursive: true });
  begin();
  // The server may have changed meanwhile.
  project.onTestsRerun(() => {
    end();
    begin();
  });
  return end;
};
