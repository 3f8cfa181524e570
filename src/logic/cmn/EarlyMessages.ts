/**
 * Delays the messages of a login until the player's own data, the server's clock and its opening
 * day have arrived: their receivers would compute days and countdowns from the device's clock, and
 * what is unlocked from level 0.
 */

import type { AnyNotice } from '#frame/Notice';

/** Basic data of the player, and of the server. */
const NEEDED = ['2.12', '2.13'] as const;
const LOGIN_ACCEPTED = '1.5';
const LOGIN_COMPLETE = '2.47';

/** Server messages after the login itself, unlike local events. */
const isData = (name: string) => /^(?!1\.)\d+\./.test(name);

export class EarlyMessages {
  private delayed: AnyNotice[] | undefined;

  /** Returns the notices that can be delivered now that this one has arrived. */
  dueAfter(notice: AnyNotice): readonly AnyNotice[] {
    if (notice.name === LOGIN_ACCEPTED) this.delayed = [];
    if (!this.delayed || !isData(notice.name)) return [notice];
    this.delayed.push(notice);
    const names = this.delayed.map(({ name }) => name);
    // Nothing is delayed beyond the end of the login.
    const isComplete = names.includes(LOGIN_COMPLETE) || NEEDED.every((one) => names.includes(one));
    if (!isComplete) return [];
    const due = this.delayed;
    this.delayed = undefined;
    return due;
  }
}
