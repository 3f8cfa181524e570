/** State that the server sends as lists, in which each entry has a key. */

import type { OnlyId } from '../net/onlyId';

export class Entries<Entry extends object> {
  private static readonly instances: Entries<object>[] = [];
  private static owner: OnlyId = 0;

  private readonly known = new Map<string, Entry>();
  private readonly fields: readonly (keyof Entry)[];
  private version = 0;
  /** A login has begun since the last message. */
  private isOutdated = false;

  /** Takes the fields that identify an entry: `new Entries<pbFundsInfo>('type', 'step')`. */
  constructor(...fields: (keyof Entry)[]) {
    this.fields = fields;
    Entries.instances.push(this as unknown as Entries<object>);
  }

  /**
   * A login sends everything again, so the next message replaces all entries, even if it calls
   * `update`. Until then the player still sees the old ones, unless they belong to somebody else.
   */
  static beginLogin(player: OnlyId) {
    for (const entries of Entries.instances) {
      entries.isOutdated = true;
      if (player !== Entries.owner) entries.clear();
    }
    Entries.owner = player;
  }

  /** Takes a message that always contains the whole list: other entries no longer exist. */
  replace(entries: Iterable<Entry>) {
    this.clear();
    this.update(entries);
  }
  /**
   * Takes a message that may contain only what has changed. In a new version, with which an event
   * starts over, nothing of the old one remains.
   */
  update(entries: Iterable<Entry>, version = this.version) {
    if (this.isOutdated || version !== this.version) this.clear();
    this.isOutdated = false;
    this.version = version;
    for (const entry of entries) {
      this.known.set(this.fields.map((field) => entry[field]).join(), entry);
    }
  }
  clear() {
    this.known.clear();
  }

  /** Takes the values of the fields in the constructor's order. */
  get(...key: readonly (number | string)[]): Entry | undefined {
    return this.known.get(key.join());
  }
  get all(): readonly Entry[] {
    return [...this.known.values()];
  }
}
