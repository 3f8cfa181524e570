/** Verified backups of the database, made at each start and every hour. */

import { execFile } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { copyFile, open, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { lockDataFolder } from './lockDataFolder';
import { StartError } from './startError';
import { DATABASE, isOpen } from './store';

const program = fileURLToPath(new URL('copyRecords.mjs', import.meta.url));
const run = promisify(execFile);

const pathsIn = (folder: string) => ({
  path: join(folder, DATABASE),
  copy: join(folder, 'records.copy.mdb'),
  /** Replaces one of the others once it is complete. */
  unfinished: join(folder, 'records.new.mdb'),
});

/** Signals from people and systems. Damage causes others. */
const FROM_OUTSIDE = ['SIGHUP', 'SIGINT', 'SIGKILL', 'SIGTERM'];

/** The library's error where the folder can't have its lock file, which it opens before the records. */
const NO_LOCKS = 'Attempting to setup locks';

/**
 * Copies the database, which may be in use. Throws, and names the last good backup, if it is
 * damaged, or missing although a backup exists. Returns whether there is a new backup.
 */
export async function backUpRecords(folder: string): Promise<boolean> {
  const { path, copy, unfinished } = pathsIn(folder);
  if (!existsSync(path) && !existsSync(copy)) return false;
  const result = await run(process.execPath, [program, path, unfinished]).catch((error) => error);
  // An error can also follow the number of records.
  const [hasBegun, count] = result.stdout.split(' ');
  const isUnchecked =
    !count &&
    (!hasBegun || FROM_OUTSIDE.includes(result.signal) || result.stderr.includes(NO_LOCKS));
  // Without the file, the server would begin a new world.
  if (isUnchecked && existsSync(path)) {
    console.warn(`No backup of ${path} could be made: ${reasonOf(result)}`);
    return false;
  }
  // An empty database must not replace what was there before.
  if (!count || (count === '0' && existsSync(copy))) {
    const advice = adviceFor(path, copy);
    throw new StartError(`${path} is damaged, empty or missing. ${advice}`, { cause: result });
  }
  if (count === '0') return false;
  return replace(copy, unfinished, () => {
    if (result instanceof Error) throw result;
  });
}

/**
 * Backs up the database before a start, and puts a copy of the backup in its place: the server
 * would crash at the first large write to a backup of an earlier version, or if the list of free
 * pages is damaged.
 */
export async function renewRecords(folder: string) {
  lockDataFolder(folder);
  if (!(await backUpRecords(folder)) || isOpen(folder)) return;
  const { path, copy, unfinished } = pathsIn(folder);
  await replace(path, unfinished, async () => {
    await copyFile(copy, unfinished);
    const file = await open(unfinished, 'r+');
    await file.sync();
    await file.close();
  });
}

/** If there is no room for the new file, the old one stays, so that players can go on. */
async function replace(path: string, unfinished: string, write: () => Promise<void> | void) {
  try {
    await write();
    await rename(unfinished, path);
    return true;
  } catch (error) {
    console.warn(`${path} stays as it is. The disk may be full: ${reasonOf(error as Error)}`);
    await rm(unfinished, { force: true }).catch(() => {});
    return false;
  }
}

/** What ended a program, or an action. */
function reasonOf({ signal, message }: Error & { signal?: string }): string {
  return /Error(?: \[\w+\])?: (.+)/.exec(message)?.[1] ?? signal ?? message;
}

function adviceFor(path: string, copy: string): string {
  if (!existsSync(copy)) return 'There is no copy yet. To begin a new world, remove it.';
  const time = statSync(copy).mtime.toLocaleString('sv');
  return `How everything was at ${time}: ${copy}. To go on from there, copy it to ${path}; to begin a new world, remove both.`;
}
