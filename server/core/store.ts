/** Stores records as JSON texts: in a folder's database or, without a folder, only in memory. */

import { chmodSync, existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { join, resolve } from 'node:path';
import { open, type RootDatabase } from 'lmdb';
import { DataFolderError, lockDataFolder } from './lockDataFolder';
import { safely } from './safely';
import { StartError } from './startError';

/** A record as it is written. */
export interface Written {
  owner: string;
  name: string;
  text: string;
  /** Called if the write failed and the record must be reloaded. */
  reload?(): void;
}

/** The database file in the data folder. */
export const DATABASE = 'records.mdb';

/**
 * The open databases of this process, for all instances of this module: the development server
 * loads a new one at each restart, and opens the next game before it closes the last.
 */
const openStores: Set<Store> = (globalThis as any).openStores ?? new Set();
(globalThis as any).openStores = openStores;

/** Whether this process has a folder's database open, so that its file must not be replaced. */
export const isOpen = (folder: string) =>
  [...openStores].some((store) => resolve(store.folder!) === resolve(folder));

/** Sorts after all names. */
const END = '\uffff';

export class Store {
  /**
   * Resolves when everything written so far is on disk and survives a power failure; only then are
   * players told. Rejects if the write fails.
   */
  saved: Promise<void> = Promise.resolve();

  private readonly database: RootDatabase<string, [owner: string, name: string]> | undefined;
  /** Records of the next write transaction, which starts when the current one is on disk. */
  private readonly nextTransaction = new Map<string, Written>();

  constructor(readonly folder?: string) {
    if (!folder) return;
    lockDataFolder(folder);
    const path = join(folder, DATABASE);
    this.database = openDatabase(path);
    openStores.add(this);
    chmodSync(path, 0o600);
    const [first] = this.database.getRange({ limit: 1 });
    if (!first) this.importFiles(folder);
  }

  /** All records of an owner, by name. */
  read(owner: string): Record<string, string> {
    const all = this.database?.getRange({ start: [owner, ''], end: [owner, END] }) ?? [];
    return Object.fromEntries([...all].map(({ key: [, name], value }) => [name, value]));
  }

  /**
   * Writes all records in one transaction, or none if it fails. The disk takes some milliseconds;
   * changes made meanwhile go into the next transaction.
   */
  write(records: readonly Written[]) {
    if (!this.database || !records.length) return;
    if (!this.nextTransaction.size) {
      this.saved = this.saved.then(() => this.save());
      // Prevents an unhandled rejection; callers that await `saved` still get the error.
      this.saved.catch(() => {});
    }
    for (const record of records) this.nextTransaction.set(keyOf(record), record);
  }

  private async save() {
    const records = this.takeNextTransaction();
    try {
      await this.database!.childTransaction(() => this.put(records));
    } catch (error) {
      this.saved = Promise.resolve();
      // Later changes build on the lost ones, so drop them too.
      for (const record of [...records, ...this.takeNextTransaction()])
        safely(() => record.reload?.());
      const { message, commitError } = error as Error & { commitError?: Promise<never> };
      commitError?.catch((cause) => console.error(`nothing can be saved: ${cause.message}`));
      if (!commitError) console.error(`nothing can be saved: ${message}`);
      throw error;
    }
  }
  private takeNextTransaction(): Written[] {
    const records = [...this.nextTransaction.values()];
    this.nextTransaction.clear();
    return records;
  }
  protected put(records: readonly Written[]) {
    for (const { owner, name, text } of records) this.database!.put([owner, name], text);
  }

  private importFiles(folder: string) {
    const records = recordsInFiles(folder);
    this.database!.transactionSync(() => this.put(records));
  }

  async close() {
    await this.saved.catch(() => {});
    await this.database?.close();
    openStores.delete(this);
  }
}

/**
 * Fails where files can't be mapped into memory, such as in folders that are shared with a virtual
 * machine and on some network drives.
 */
function openDatabase(path: string): RootDatabase<string, [owner: string, name: string]> {
  const isNew = !existsSync(path);
  try {
    // Disable the library's own batching: errors of its batches can't be caught and would end the
    // process.
    const options = { overlappingSync: false, eventTurnBatching: false };
    return open({ path, encoding: 'string', ...options });
  } catch (cause) {
    // Otherwise the next start would call the new file damaged.
    if (isNew) for (const file of [path, `${path}-lock`]) rmSync(file, { force: true });
    const why = (cause as Error).message;
    const fault = `${path} can't be opened (${why}). Its folder must be on a local disk.`;
    const instead = join(homedir(), 'players');
    throw Object.assign(new DataFolderError(fault, { cause }), { instead });
  }
}

const keyOf = ({ owner, name }: Written) => `${owner}/${name}`;

/**
 * Imports folders from before the database, with one JSON file for the world and one per player.
 * The files stay unchanged. A damaged player file doesn't affect other players.
 */
function recordsInFiles(folder: string): Written[] {
  const players = join(folder, 'players');
  const files = existsSync(players) ? readdirSync(players).map((file) => `players/${file}`) : [];
  const owners = ['world.json', ...files].flatMap((file) => /^(.+)\.json$/.exec(file)?.[1] ?? []);
  return owners.flatMap((owner) => {
    const records = Object.entries(readJson(join(folder, `${owner}.json`), owner !== 'world'));
    return records.map(([name, state]) => ({ owner, name, text: JSON.stringify(state) }));
  });
}

function readJson(file: string, isPlayer: boolean): object {
  if (!existsSync(file)) return {};
  try {
    const records = JSON.parse(readFileSync(file, 'utf8'));
    if (typeof records !== 'object' || !records) throw new Error('there are no records in it');
    return records;
  } catch (cause) {
    const last = `${file}.last`;
    const fault = `${file} is damaged.`;
    if (!isPlayer)
      throw new StartError(`${fault} How it was before its last change: ${last}`, { cause });
    const isKept = existsSync(last);
    console.error(`${fault} ${isKept ? 'Its player is as he was before' : 'Its player is lost'}`);
    return isKept ? readJson(last, isPlayer) : {};
  }
}
