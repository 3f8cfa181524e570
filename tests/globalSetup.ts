/** Makes what tests read from `build/`, as all commands do, and a folder for all that they write. */

import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

export default (project: TestProject) => {
  // The whole run has a project without a name; the others are its parts.
  if (project.name) return;
  execFileSync('node_modules/.bin/tsx', ['tools/build/index.ts'], { stdio: 'inherit' });
  // For every test this is the system's folder for temporary files, so none has to tidy up.
  const folder = mkdtempSync(join(tmpdir(), 'tests-'));
  process.env.TMPDIR = folder;
  process.env.NEW_WORLDS = join(folder, 'worlds');
  const begin = () => {
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(process.env.NEW_WORLDS!, { recursive: true });
  };
  begin();
  // The server may have changed meanwhile.
  project.onTestsRerun(begin);
  // Also when the run is broken off.
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
};
