import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, test } from 'vitest';

test.each([
  ['missing', undefined, false],
  ['old', '8.9.4', false],
  ['as named', '8.10.2', true],
  ['newer', '8.11.0', true],
])('a package that is %s', (_, version, isFine) => {
  const folder = mkdtempSync(join(tmpdir(), 'packages-'));
  const write = (file: string, content: object) =>
    writeFileSync(join(folder, file), JSON.stringify(content));
  write('package.json', { dependencies: { '@some/one': '^8.10.2' } });
  mkdirSync(join(folder, 'node_modules/@some/one'), { recursive: true });
  if (version) write('node_modules/@some/one/package.json', { version });
  const script = resolve('tools/checkPackages.mjs');
  const { stderr } = spawnSync(process.execPath, [script], { cwd: folder, encoding: 'utf8' });
  expect(stderr).toBe(
    isFine ? '' : 'Packages are missing or old. Run this first: npm ci --include=dev\n',
  );
});
