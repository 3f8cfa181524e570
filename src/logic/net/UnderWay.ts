/**
 * Who taps twice, or again because nothing happens yet, pays once: a request isn't repeated until its own answer has come,
 * whatever else the server says meanwhile.
 */

import { mainTimer } from '#engine';
import { endOf } from '#enmu/cmn/messages';

/** After so long without an answer the player may ask again, in ms. */
export const LONGEST = 5000;
/** A fight takes the place of all pages, and may be the only answer to what began it. */
const FIGHT = '7.11';

interface Line {
  readonly isLetIn: boolean;
  /** How often it was lost. */
  readonly losses: number;
}

interface Asked {
  /** Code and kind: the last of them counts, so that something can be changed and changed back. */
  readonly what: string;
  readonly text: string;
  readonly end: ReturnType<typeof endOf>;
  readonly sentAt: number;
  readonly losses: number;
}

export class UnderWay {
  private all: Asked[] = [];

  constructor(private readonly line: Line) {}

  /** Whether just this has been asked for; if not, it is under way from now on. */
  has(code: string, body: object = {}): boolean {
    const end = endOf(code, body);
    const what = `${code}/${end.kind}`;
    const text = JSON.stringify(body);
    this.all = this.all.filter(this.isAwaited, this);
    if (this.all.findLast((one) => one.what === what)?.text === text) return true;
    this.all.push({ what, text, end, sentAt: mainTimer.now, losses: this.line.losses });
    return false;
  }

  /** Answers come in the order of their requests. */
  heard(code: string, body: object) {
    if (code === FIGHT) this.all = [];
    const result = code === '2.6' && 'szCmdID' in body && body.szCmdID;
    const at = this.all.findIndex(({ end }) => end.answers.includes(code) || end.result === result);
    if (at >= 0) this.all.splice(at, 1);
  }

  /** What was lost with the line is never answered, but it may have been done: nobody repeats it before the next login. */
  private isAwaited({ sentAt, losses }: Asked): boolean {
    const { line } = this;
    return !line.isLetIn || (losses === line.losses && mainTimer.now - sentAt < LONGEST);
  }
}
