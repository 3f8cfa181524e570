/**
 * What a new server keeps: its people take longer to make than most tests to run, so they are made once and copied. All
 * begin with the same luck, whether they are copies or not.
 */

import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { HOUR } from '#utils/seconds';
import { Store, type Written } from '../server/core/store';
import { drawAnew } from './steady';

/** Texts by their owners and names. */
type Kept = Record<string, Record<string, string>>;

class Copy extends Store {
  constructor(readonly kept: Kept) {
    super();
  }
  override read(owner: string) {
    return { ...this.kept[owner] };
  }
  override write(records: readonly Written[]) {
    super.write(records);
    for (const { owner, name, text } of records) {
      this.kept[owner] ??= {};
      this.kept[owner][name] = text;
    }
  }
}

/** How worlds begin, by the hour and their switches: in a folder, as a run has many processes. */
const placeOf = (name: string) => join(process.env.NEW_WORLDS!, encodeURIComponent(name));

/** Starts a server with the store of a new world. */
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
    // Others may be making it, too: it appears as a whole.
    const draft = `${place}.${process.pid}`;
    writeFileSync(draft, JSON.stringify(store.kept));
    renameSync(draft, place);
  }
  drawAnew();
  return server;
}
