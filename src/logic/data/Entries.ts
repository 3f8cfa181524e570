/**
 * State that the server sends entry by entry: a message may contain only what has changed, so each
 * entry replaces the one with the same key.
 */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { OnlyId } from '../net/onlyId';

export class Entries<Entry extends object> {
  private readonly known = new Map<string, Entry>();
  private readonly fields: readonly (keyof Entry)[];
  /** The player to whom they belong, and the login that has sent them. */
  private owner: OnlyId = 0;
  private login = 0;
  private version = 0;

  /** Takes the fields that identify an entry: `new Entries<pbFundsInfo>('type', 'step')`. */
  constructor(...fields: (keyof Entry)[]) {
    this.fields = fields;
  }

  /**
   * The first message after a login replaces everything, as the server then sends it all. So does
   * the first one of a new version, when an event starts over.
   */
  update(entries: Iterable<Entry>, version = this.version) {
    const { s_Logins: login, s_LoginOnlyID: owner } = LoginDefine;
    if (login !== this.login || version !== this.version || !this.isOwn) this.known.clear();
    Object.assign(this, { login, owner, version });
    for (const entry of entries) {
      this.known.set(this.fields.map((field) => entry[field]).join(), entry);
    }
  }
  delete(...key: readonly (number | string)[]) {
    this.known.delete(key.join());
  }
  clear() {
    this.known.clear();
  }

  /** Takes the values of the fields in the constructor's order. */
  get(...key: readonly (number | string)[]): Entry | undefined {
    return this.isOwn ? this.known.get(key.join()) : undefined;
  }
  get all(): readonly Entry[] {
    return this.isOwn ? [...this.known.values()] : [];
  }

  /** Another player may have logged in on the same page. */
  private get isOwn(): boolean {
    return this.owner === LoginDefine.s_LoginOnlyID;
  }
}
