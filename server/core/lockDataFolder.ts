/** Locks a data folder for one server process. */

import { spawnSync } from 'node:child_process';
import {
  accessSync,
  constants,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { StartError } from './startError';

/** Linux has another one after each reboot. */
const BOOT_ID = '/proc/sys/kernel/random/boot_id';
const boot = existsSync(BOOT_ID) ? readFileSync(BOOT_ID, 'utf8').trim() : '';
const ZOMBIE = 'Z';
const READ_AND_WRITE = constants.R_OK | constants.W_OK;

/** Another folder would avoid this error. */
export class DataFolderError extends StartError {
  /** The folder to suggest, if not just any would do. */
  instead = '';
}

/** Another server uses the folder. `remedy` says what ends that. */
export class FolderInUseError extends StartError {
  constructor(
    folder: string,
    readonly remedy: string,
  ) {
    super(`Another server keeps its players in ${folder}: ${remedy}`);
  }
}

/**
 * Throws if the folder can't be written, or if another server uses it: each would overwrite the
 * other's players. `builds` says whether this start also builds the game.
 */
export function lockDataFolder(folder: string, builds = false) {
  const file = join(folder, 'server.pid');
  const [pid, ...itsTimes] = existsSync(file) ? readFileSync(file, 'utf8').split(' ') : [];
  const owner = Number(pid);
  if (owner && owner !== process.pid && isServer(owner, ...itsTimes)) {
    throw new FolderInUseError(folder, `end process ${owner}, or delete ${file} if there is none.`);
  }
  try {
    mkdirSync(folder, { recursive: true });
    // Otherwise a database of another user would be reported as damaged.
    const databases = readdirSync(folder).filter((one) => one.includes('.mdb'));
    for (const one of databases) accessSync(join(folder, one), READ_AND_WRITE);
    writeFileSync(file, `${process.pid} ${boot} ${startOf(process.pid)}`.trim());
  } catch (cause) {
    const { code, message: why, path } = cause as NodeJS.ErrnoException;
    // What was built with sudo belongs to root, too.
    const game = builds ? ['.'] : [];
    // A folder without players may be the system's, such as /var/lib.
    const owned = [path!, ...game].find((one) => one !== folder && existsSync(one));
    if (code === 'EACCES' && isRoots(owned)) {
      // The log of a service may be read by another user, in another folder.
      const user = process.env.USER ?? process.getuid!();
      const isWithin = !relative('.', folder).startsWith('..');
      const folders = builds && isWithin ? game : [...game, folder];
      const names = folders.map((one) => `"${resolve(one)}"`).join(' ');
      throw new StartError(
        `The files in ${folder} belong to another user, as after a start with sudo. To get them back: sudo chown -R ${user} ${names}`,
        { cause },
      );
    }
    throw new DataFolderError(`Players can't be stored in ${folder} (${why}).`, { cause });
  }
}

/** Files of other people stay theirs. On Windows, all files seem to belong to root. */
const isRoots = (path?: string) =>
  !!path && process.platform !== 'win32' && statSync(path).uid === 0;

/**
 * The number of an ended server may belong to another program by now, above all after a reboot, or
 * in a new container, where it may even be a thread of this server. Earlier versions stored no start.
 */
function isServer(pid: number, itsBoot?: string, itsStart = startOf(pid)): boolean {
  if (!isAlive(pid)) return false;
  return itsBoot ? itsBoot === boot && itsStart === startOf(pid) : mayBeServer(pid);
}

/** When a process has started, on Linux. */
const startOf = (pid: number): string => statusOf(pid)[19] ?? '';

/** What only Linux tells about a process, beginning with the third field: its state. */
function statusOf(pid: number): string[] {
  const file = `/proc/${pid}/stat`;
  if (!existsSync(file)) return [];
  // The second field is a name in brackets, which may contain spaces.
  return readFileSync(file, 'utf8').split(') ').at(-1)!.split(' ');
}

function isAlive(pid: number): boolean {
  // In containers, an ended process may stay in the list.
  if (statusOf(pid)[0] === ZOMBIE) return false;
  try {
    return process.kill(pid, 0);
  } catch (error) {
    // The process belongs to another user.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

/** Asks the system what the process is. Without an answer, it may be a server. */
function mayBeServer(pid: number): boolean {
  const [command, ...options] =
    process.platform === 'win32'
      ? ['tasklist', '/nh', '/fi', `pid eq ${pid}`]
      : ['ps', '-p', `${pid}`, '-o', 'ucomm=', '-o', 'args='];
  const { stdout } = spawnSync(command!, options, { encoding: 'utf8' });
  return !stdout || /node/i.test(stdout);
}
