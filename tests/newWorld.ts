/**
 * Caches the state of a new server: creating its residents takes longer than most tests, so it is
 * done once and then copied. All copies start with the same random numbers.
 */

import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { HOUR } from '#utils/seconds';
import { Store, type Written } from '../server/core/store';
import { seedRandom } from './steady';

/** JSON by owner and name. */
type Records = Record<string, Record<string, string>>;

class Copy extends Store {
  constructor(readonly records: Records) {
    super();
  }
  override read(owner: string) {
    return { ...this.records[owner] };
  }
  override write(records: readonly Written[]) {
    super.write(records);
    for (const { owner, name, text } of records) {
      this.records[owner] ??= {};
      this.records[owner][name] = text;
    }
  }
}

/** Cached by hour and switches, in a folder shared by all test processes. */
const placeOf = (name: string) => join(process.env.NEW_WORLDS!, encodeURIComponent(name));

/** Starts a server with the data of a new world. */
export async function inNewWorld<Server>(
  switches: object | undefined,
  begin: (store: Store) => Promise<Server>,
): Promise<Server> {
  const hour = Math.floor(Date.now() / 1000 / HOUR);
  const place = placeOf(JSON.stringify([hour, switches]));
  const isMade = existsSync(place);
  const store = new Copy(isMade ? JSON.parse(readFileSync(place, 'utf8')) : {});
  const server = await begin(store);
  if (!isMade) {
    // Written atomically, as other processes may do the same.
    const draft = `${place}.${process.pid}`;
    writeFileSync(draft, JSON.stringify(store.records));
    renameSync(draft, place);
  }
  seedRandom();
  return server;
}
