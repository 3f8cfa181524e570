/** Locks a data folder for one server process. */

import {
  accessSync,
  constants,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { StartError } from './startError';

const READ_AND_WRITE = constants.R_OK | constants.W_OK;

/** Another folder would avoid this error. */
export class DataFolderError extends StartError {}

/**
 * Throws if the folder can't be written, or if another server uses it: each would overwrite the
 * other's players.
 */
export function lockDataFolder(folder: string) {
  const file = join(folder, 'server.pid');
  const owner = existsSync(file) ? Number(readFileSync(file, 'utf8')) : 0;
  if (owner && owner !== process.pid && isAlive(owner)) {
    throw new DataFolderError(
      `Another server keeps its players in ${folder}: end it (process ${owner}), or delete ${file} if there is none.`,
    );
  }
  try {
    mkdirSync(folder, { recursive: true });
    // Otherwise a database of another user would be reported as damaged.
    const databases = readdirSync(folder).filter((one) => one.includes('.mdb'));
    for (const one of databases) accessSync(join(folder, one), READ_AND_WRITE);
    writeFileSync(file, String(process.pid));
  } catch (cause) {
    const why = (cause as Error).message;
    throw new DataFolderError(`Players can't be stored in ${folder} (${why}).`, { cause });
  }
}

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    // The process belongs to another user.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
