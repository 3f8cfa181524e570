/**
 * Who taps twice, or again because nothing happens yet, pays once: a request isn't repeated until its own answer has come,
 * whatever else the server says meanwhile, and however long that takes.
 */

import { mainTimer } from '#engine';
import { endOf } from '#enmu/cmn/messages';
import type { Said } from './Missed';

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
  readonly losses: number;
  /** Counts requests from 1 on. Whoever hasn't asked yet waits for number 0, so nothing may have that. */
  readonly number: number;
  /** When it went out. */
  readonly frame: number;
  readonly time: number;
}

/** Stands among the requests where a sign of life went out. */
const SIGN = {
  what: 'sign',
  text: '',
  end: { kind: 0, answers: [], result: '' },
  number: -1,
  frame: -1,
  time: Number.POSITIVE_INFINITY,
};

export class UnderWay {
  private all: Asked[] = [];
  /** How many there have been, which is the number of the last one. */
  count = 0;

  constructor(private readonly line: Line) {}

  /** Notes a request that is about to go out. False when just this one is under way already, and must not go out again. */
  begin(code: string, body: object = {}): boolean {
    const end = endOf(code, body);
    const what = `${code}/${end.kind}`;
    const text = JSON.stringify(body);
    this.all = this.all.filter(this.isAwaited, this);
    if (this.all.findLast((one) => one.what === what)?.text === text) return false;
    const { losses } = this.line;
    const { frame, now: time } = mainTimer;
    this.all.push({ what, text, end, losses, number: ++this.count, frame, time });
    return true;
  }

  /** Whether the request of this number still waits for its answer. */
  waitsFor(number: number): boolean {
    return this.all.some((one) => one.number === number && this.isAwaited(one));
  }

  /** Whether anything that went out in this frame still waits. */
  waitsIn(frame: number): boolean {
    return this.all.some((one) => one.frame === frame && this.isAwaited(one));
  }

  /** Whether anything has waited for so many ms. */
  isLate(ms: number): boolean {
    const due = mainTimer.now - ms;
    return this.all.some((one) => one.time <= due && this.isAwaited(one));
  }

  /**
   * Of answers that the server says again those that nobody has heard before the line was lost. Requests and answers are in one
   * order, and what was heard came first.
   */
  missed(answers: readonly Said[][]): Said[] {
    const lost = this.all.filter(({ losses }) => losses === this.line.losses - 1);
    const found = [...answers].reverse().filter((answer) => {
      const at = lost.findLastIndex((one) =>
        answer.some(({ code, message }) => isAnswered(one, code, message)),
      );
      if (at >= 0) lost.splice(at);
      return at >= 0;
    });
    return found.reverse().flat();
  }

  /** Answers come in the order of their requests. */
  heard(code: string, body: object) {
    // Signs of life are still on their way: a later one must not be taken for them.
    if (code === FIGHT) this.all = this.all.filter(({ what }) => what === SIGN.what);
    const at = this.all.findIndex((one) => isAnswered(one, code, body));
    if (at >= 0) this.all.splice(at, 1);
  }

  /** The server is asked for a sign of life. */
  signAsked() {
    const { isLetIn, losses } = this.line;
    if (isLetIn) this.all.push({ ...SIGN, losses });
  }

  /** The server answers one after the other: what it has left unanswered before this sign stays so, and may be asked again. */
  signHeard() {
    this.all.splice(0, this.all.findIndex(({ what }) => what === SIGN.what) + 1);
  }

  /** What was lost with the line is never answered, but it may have been done: nobody repeats it before the next login. */
  private isAwaited({ losses }: Asked): boolean {
    return !this.line.isLetIn || losses === this.line.losses;
  }
}

function isAnswered({ end }: Asked, code: string, body: object): boolean {
  const result = code === '2.6' && 'szCmdID' in body && body.szCmdID;
  return end.answers.includes(code) || end.result === result;
}
