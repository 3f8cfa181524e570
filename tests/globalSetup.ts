/**
 * Makes what tests read from `build/`, as all commands do, and a folder for all that they write.
 */

import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { nodeCommand } from '../tools/nodeCommand';

export default (project: TestProject) => {
  // The whole run has a project without a name; the others are its parts.
  if (project.name) return;
  execFileSync(...nodeCommand('tools/build/index.ts'), { stdio: 'inherit' });
  // Used as the system's folder for temporary files in all tests, so that none of them has to clean
  // up. Windows calls it TEMP.
  const folder = mkdtempSync(join(tmpdir(), 'tests-'));
  process.env.TMPDIR = folder;
  process.env.TEMP = folder;
  process.env.NEW_WORLDS = join(folder, 'worlds');
  const begin = () => {
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(process.env.NEW_WORLDS!, { recursive: true });
  };
  begin();
  // The server may have changed since the last run.
  project.onTestsRerun(begin);
  // Also if the run is cancelled.
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
};
