/** Who taps twice, or again because nothing happens yet, pays once: until the server speaks, a request isn't repeated. */

import { mainTimer } from '#engine';

/** After so long without a word from the server the player may ask again, in ms. */
export const LONGEST = 5000;
/** What others say and do comes unasked: chat, announcements, letters, and what friends do. */
const UNASKED = ['2.9', '2.28', '8.4', '10.9', '10.27'];

export class SecondTaps {
  private code = '';
  private last = '';
  private sentAt = 0;

  /** Whether this has just been asked; if not, it is under way from now on. */
  isOne(code: string, body?: unknown): boolean {
    const request = code + JSON.stringify(body);
    if (request === this.last && mainTimer.now - this.sentAt < LONGEST) return true;
    this.code = code;
    this.last = request;
    this.sentAt = mainTimer.now;
    return false;
  }

  /** Takes all notices; those of the server have numbers. */
  heard(notice: string) {
    const isTalk = UNASKED.includes(notice) && notice !== this.code;
    if (/^\d/.test(notice) && !isTalk) this.last = '';
  }
}
