/** Where the background process of this work tree is reached. */

import { createHash } from 'node:crypto';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const tree = createHash('sha1').update(resolve('.')).digest('hex').slice(0, 12);

export const SOCKET = join(tmpdir(), `shot-${tree}.sock`);
