/** Keeps records as texts: in a folder's database or, without one, only as long as the server runs. */

import { chmodSync, existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { open, type RootDatabase } from 'lmdb';
import { lockDataFolder } from './lockDataFolder';
import { StartError } from './startError';

/** A record of somebody's, as it is written. */
export interface Written {
  owner: string;
  name: string;
  text: string;
  /** To be called when it couldn't be written: it is as it was before. */
  lose?(): void;
}

/** The store's file, in the folder of all that is kept. */
export const DATABASE = 'records.mdb';

/** Comes after all names. */
const END = '\uffff';

export class Store {
  /**
   * When all that was written so far stands, even if the power fails in the next moment: then players may hear of it. It fails
   * if that can't be written.
   */
  saved: Promise<void> = Promise.resolve();

  private readonly database: RootDatabase<string, [owner: string, name: string]> | undefined;
  /** What goes to the disk together, once all before it stands. */
  private readonly next = new Map<string, Written>();

  constructor(folder?: string) {
    if (!folder) return;
    lockDataFolder(folder);
    const path = join(folder, DATABASE);
    // Without batches of the library's own, as nobody hears when one of those fails, and that ends the server.
    const options = { overlappingSync: false, eventTurnBatching: false };
    this.database = open({ path, encoding: 'string', ...options });
    chmodSync(path, 0o600);
    if (!this.database.getKeysCount({ limit: 1 })) this.takeOver(folder);
  }

  /** All records of an owner, by their names. */
  read(owner: string): Record<string, string> {
    const all = this.database?.getRange({ start: [owner, ''], end: [owner, END] }) ?? [];
    return Object.fromEntries([...all].map(({ key: [, name], value }) => [name, value]));
  }

  /**
   * Writes all of them or, if that fails, none: whoever they belong to, and whenever the server ends. The disk takes some
   * milliseconds, in which others are served; what they change goes out together.
   */
  write(records: readonly Written[]) {
    if (!this.database || !records.length) return;
    if (!this.next.size) {
      this.saved = this.saved.then(() => this.save());
      // Whoever waits for it hears of the fault as well.
      this.saved.catch(() => {});
    }
    for (const record of records) this.next.set(keyOf(record), record);
  }

  private async save() {
    const records = this.takeNext();
    try {
      await this.database!.childTransaction(() => this.put(records));
    } catch (error) {
      // What was done since builds on it.
      for (const record of [...records, ...this.takeNext()]) record.lose?.();
      this.saved = Promise.resolve();
      const { message, commitError } = error as Error & { commitError?: Promise<never> };
      commitError?.catch((cause) => console.error(`nothing can be saved: ${cause.message}`));
      if (!commitError) console.error(`nothing can be saved: ${message}`);
      throw error;
    }
  }
  private takeNext(): Written[] {
    const records = [...this.next.values()];
    this.next.clear();
    return records;
  }
  protected put(records: readonly Written[]) {
    for (const { owner, name, text } of records) this.database!.put([owner, name], text);
  }

  private takeOver(folder: string) {
    const records = recordsInFiles(folder);
    this.database!.transactionSync(() => this.put(records));
  }

  async close() {
    await this.saved.catch(() => {});
    await this.database?.close();
  }
}

const keyOf = ({ owner, name }: Written) => `${owner}/${name}`;

/**
 * Folders from before there was a database have a file for the world and for each player. They stay as they are. Who has a
 * damaged one keeps nobody else out.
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
