/**
 * Delays the messages of a login that arrive before the server's clock and opening day: their
 * receivers would compute days and countdowns from the device's clock.
 */

import type { AnyNotice } from '#frame/Notice';

const LOGIN_ACCEPTED = '1.5';
/** The server's clock, and the end of the login for servers that don't send it. */
const RELEASES = ['2.13', '2.47'];
/** Server messages after the login itself, unlike local events. */
const isData = (name: string) => /^(?!1\.)\d+\./.test(name);

export class EarlyMessages {
  private delayed: AnyNotice[] | undefined;

  /** Returns the notices that can be delivered now that this one has arrived. */
  dueAfter(notice: AnyNotice): readonly AnyNotice[] {
    if (notice.name === LOGIN_ACCEPTED) this.delayed = [];
    if (!this.delayed || !isData(notice.name)) return [notice];
    this.delayed.push(notice);
    if (!RELEASES.includes(notice.name)) return [];
    const due = this.delayed;
    this.delayed = undefined;
    return due;
  }
}
