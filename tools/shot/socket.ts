/** Socket of the background process for this worktree, and version of the tool. */

import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

const HERE = 'tools/shot';

const hashOf = (...texts: string[]) =>
  createHash('sha1').update(texts.join('\n')).digest('hex').slice(0, 12);

const NAME = `shot-${hashOf(resolve('.'))}`;

/** On Windows a pipe. Elsewhere a file, whose path must be short: on a Mac, `tmpdir()` is long. */
export const SOCKET = process.platform === 'win32' ? `\\\\.\\pipe\\${NAME}` : `/tmp/${NAME}.sock`;

export const EDITION = hashOf(
  ...readdirSync(HERE).map((file) => readFileSync(join(HERE, file), 'utf8')),
);
