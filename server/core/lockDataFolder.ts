/** Locks a data folder for one server process. */

import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { StartError } from './startError';

/** Throws if another server uses the folder: each would overwrite the other's players. */
export function lockDataFolder(folder: string) {
  const file = join(folder, 'server.pid');
  const owner = existsSync(file) ? Number(readFileSync(file, 'utf8')) : 0;
  if (owner && owner !== process.pid && isAlive(owner)) {
    throw new StartError(
      `Another server keeps its players in ${folder}: end it (process ${owner}) or name another folder with --data. If there is none, delete ${file}.`,
    );
  }
  mkdirSync(folder, { recursive: true });
  writeFileSync(file, String(process.pid));
}

function isAlive(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    // The process belongs to another user.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
