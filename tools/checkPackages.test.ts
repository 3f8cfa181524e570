/*
 * Runs the package check as a separate process in temporary folders with made-up package lists,
 * and judges it by what it prints to stderr.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';

/**
 * No case below installs the optional package, so "current" also shows that its absence is
 * accepted.
 */
const needed = {
  '': { version: '0.1.0' },
  'node_modules/one': { version: '8.10.2' },
  'node_modules/for-other-systems': { version: '1.0.0', optional: true },
};

// An empty object still writes an installed list, one without packages. With undefined there is no
// list at all, and the existence of node_modules is enough.
test.each([
  ['missing', {}, false],
  ['old', { 'node_modules/one': { version: '8.9.4' } }, false],
  ['current', { 'node_modules/one': { version: '8.10.2' } }, true],
  ['installed by another package manager', undefined, true],
])('packages that are %s', (_, installed, isFine) => {
  const folder = mkdtempSync(join(tmpdir(), 'packages-'));
  const write = (file: string, packages: object) =>
    writeFileSync(join(folder, file), JSON.stringify({ packages }));
  write('package-lock.json', needed);
  mkdirSync(join(folder, 'node_modules'));
  if (installed) write('node_modules/.package-lock.json', installed);
  // Made absolute here, as the child process runs in the temporary folder.
  const script = resolve('tools/checkPackages.mjs');
  const { stderr } = spawnSync(process.execPath, [script], { cwd: folder, encoding: 'utf8' });
  expect(stderr).toBe(
    isFine ? '' : 'Packages are missing or old. Run this first: npm ci --include=dev\n',
  );
});
