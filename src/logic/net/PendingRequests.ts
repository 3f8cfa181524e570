/**
 * Who taps twice, or again because nothing happens yet, pays once: a request isn't repeated until its own answer has come,
 * whatever else the server says meanwhile, and however long that takes. Then whoever has asked hears that answer.
 */

import { type Handler, mainTimer } from '#engine';
import { endOf } from '#enmu/cmn/messages';
import type { DecodedMessage } from './ReplayedAnswers';

/** A fight takes the place of all pages, and may be the only answer to what began it. */
const FIGHT = '7.11';

interface Line {
  /** How often it was lost. */
  readonly losses: number;
}

/** Hears the answer to his own request. */
export type AnswerHandler = Handler<[answer: any]>;

interface Asked {
  /** Code and kind: the last of them counts, so that something can be changed and changed back. */
  readonly what: string;
  readonly text: string;
  readonly end: ReturnType<typeof endOf>;
  /** By their owners, as a double tap is one question. */
  readonly askers: Map<unknown, AnswerHandler>;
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
  end: { kind: 0, answers: [], refused: '', result: '' },
  askers: new Map(),
  number: -1,
  frame: -1,
  time: Number.POSITIVE_INFINITY,
};

export class PendingRequests {
  private all: Asked[] = [];
  /** How many there have been, which is the number of the last one. */
  count = 0;

  constructor(private readonly line: Line) {}

  /**
   * Notes a request that is about to go out. False when just this one is under way already, and must not go out again, unless
   * there is news: the answer under way may be older.
   */
  begin(code: string, body: object = {}, asker?: AnswerHandler, isNews = false): boolean {
    const end = endOf(code, body);
    const what = `${code}/${end.kind}`;
    const text = JSON.stringify(body);
    const last = this.all.findLast((one) => one.what === what);
    const isNew = isNews || last?.text !== text;
    const askers = isNew ? new Map<unknown, AnswerHandler>() : last!.askers;
    if (asker) askers.set(asker.owner, asker);
    if (!isNew) return false;
    const { losses } = this.line;
    const { frame, now: time } = mainTimer;
    this.all.push({ what, text, end, askers, losses, number: ++this.count, frame, time });
    return true;
  }

  /** Whether the request of this number still waits for its answer. */
  waitsFor(number: number): boolean {
    return this.all.some((one) => one.number === number);
  }

  /** Whether anything that went out in this frame still waits. */
  waitsIn(frame: number): boolean {
    return this.all.some((one) => one.frame === frame);
  }

  /** Whether anything has waited for so many ms. */
  isLate(ms: number): boolean {
    const due = mainTimer.now - ms;
    return this.all.some(({ time }) => time <= due);
  }

  /**
   * The line is back. Of answers that the server says again it gives those that nobody has heard before; requests and answers
   * are in one order, and what was heard came first. All else that was lost with the line is never answered: it may have been
   * done, so nobody could repeat it until now.
   */
  resume(answers: readonly DecodedMessage[][]): DecodedMessage[] {
    const isLost = ({ losses }: Asked) => losses < this.line.losses;
    const lost = this.all.filter(isLost);
    const answered: Asked[] = [];
    const found = [...answers].reverse().filter((answer) => {
      const at = lost.findLastIndex((one) =>
        answer.some(({ code, message }) => isAnswered(one, code, message)),
      );
      if (at >= 0) answered.unshift(lost.splice(at)[0]!);
      return at >= 0;
    });
    this.all = [...answered, ...this.all.filter((one) => !isLost(one))];
    return found.reverse().flat();
  }

  /** Nobody waits any more. */
  forget() {
    this.all = [];
  }

  /** Answers come in the order of their requests. Gives those who have asked for this one. */
  heard(code: string, body: object): Iterable<AnswerHandler> {
    if (code === FIGHT) this.fightBegins();
    const at = this.all.findIndex((one) => isAnswered(one, code, body));
    if (at < 0) return [];
    const [{ askers, end }] = this.all.splice(at, 1) as [Asked];
    const isReply = !end.answers.length || end.answers.includes(code);
    return isReply ? askers.values() : [];
  }

  /** Signs of life are still on their way, as a later one must not be taken for them, and so is what somebody wants to hear. */
  private fightBegins() {
    this.all = this.all.filter(({ what, askers }) => what === SIGN.what || askers.size);
  }

  /** The server is asked for a sign of life. */
  signAsked() {
    this.all.push({ ...SIGN, losses: this.line.losses });
  }

  /** The server answers one after the other: what it has left unanswered before this sign stays so, and may be asked again. */
  signHeard() {
    this.all.splice(0, this.all.findIndex(({ what }) => what === SIGN.what) + 1);
  }
}

function isAnswered({ end }: Asked, code: string, body: object): boolean {
  const result = code === '2.6' && 'szCmdID' in body && body.szCmdID;
  return end.answers.includes(code) || end.refused === code || end.result === result;
}
