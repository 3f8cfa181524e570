/**
 * Delays the messages of a login that arrive before the server's clock and opening day: their
 * receivers would compute days and countdowns from the device's clock.
 */

import type { AnyNotice } from '#frame/Notice';

/** Server messages after the login itself, unlike local events. */
const isData = (name: string) => /^(?!1\.)\d+\./.test(name);

export class EarlyMessages {
  private delayed: AnyNotice[] | undefined;
  private hasClock = false;
  private hasOpeningDay = false;

  /** Returns the notices that can be delivered now that this one has arrived. */
  dueAfter(notice: AnyNotice): readonly AnyNotice[] {
    if (notice.name === '1.5') {
      this.delayed = [];
      this.hasClock = this.hasOpeningDay = false;
    }
    if (!this.delayed || !isData(notice.name)) return [notice];
    this.delayed.push(notice);
    if (!this.isComplete(notice)) return [];
    const due = this.delayed;
    this.delayed = undefined;
    return due;
  }

  /** Nothing is delayed beyond the end of the login. */
  private isComplete({ name, body }: AnyNotice): boolean {
    if (name === '2.12') this.hasClock ||= body.dwSvrTime > 0;
    if (name === '2.13') {
      this.hasClock ||= body.dwSystemTime > 0;
      this.hasOpeningDay = true;
    }
    return (this.hasClock && this.hasOpeningDay) || name === '2.47';
  }
}
