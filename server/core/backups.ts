/** Verified backups of the database, made at each start and every hour. */

import { execFile } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { StartError } from './startError';
import { DATABASE } from './store';

const COPY = 'records.copy.mdb';
const program = fileURLToPath(new URL('copyRecords.mjs', import.meta.url));
const run = promisify(execFile);

/**
 * Throws, and names the last good backup, if the folder's database is damaged, or missing although
 * a backup exists.
 */
export async function backUpRecords(folder: string): Promise<void> {
  const [path, copy] = [join(folder, DATABASE), join(folder, COPY)];
  if (!existsSync(path) && !existsSync(copy)) return;
  try {
    const { stderr } = await run(process.execPath, [program, path, copy]);
    if (stderr) console.warn(stderr);
  } catch (cause) {
    throw new StartError(`${path} is damaged, empty or missing. ${adviceFor(path, copy)}`, {
      cause,
    });
  }
}

function adviceFor(path: string, copy: string): string {
  if (!existsSync(copy)) return 'There is no copy yet. To begin a new world, remove it.';
  const time = statSync(copy).mtime.toLocaleString('sv');
  return `How everything was at ${time}: ${copy}. To go on from there, copy it to ${path}; to begin a new world, remove both.`;
}
