/** Socket of the background process for this worktree, and version of the tool. */

import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const HERE = 'tools/shot';

const hashOf = (...texts: string[]) =>
  createHash('sha1').update(texts.join('\n')).digest('hex').slice(0, 12);

export const SOCKET = join(tmpdir(), `shot-${hashOf(resolve('.'))}.sock`);

export const EDITION = hashOf(
  ...readdirSync(HERE).map((file) => readFileSync(join(HERE, file), 'utf8')),
);
