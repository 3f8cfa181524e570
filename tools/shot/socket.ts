/** Where the background process of this work tree is reached, and which edition of the tool it runs. */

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
