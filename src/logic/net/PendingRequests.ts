/**
 * Tracks pending requests and drops duplicates until the answer arrives, so that a double tap never
 * pays twice. All callers receive that answer.
 */

import { type Handler, mainTimer } from '#engine';
import { endOf } from '#enmu/cmn/messages';
import type { DecodedMessage } from './ReplayedAnswers';

/**
 * Start of a fight. It replaces all pages, and may be the only answer to the request that caused
 * it.
 */
const FIGHT = '7.11';

interface Connection {
  /** Number of lost connections. */
  readonly losses: number;
}

/** Receives the answer to a request. */
export type AnswerHandler = Handler<[answer: any]>;

interface Request {
  /**
   * Code and kind of the request. Only the latest of each is compared, so that something can be
   * changed and changed back.
   */
  readonly what: string;
  readonly text: string;
  readonly end: ReturnType<typeof endOf>;
  /** By owner, so that a double tap gets only one answer. */
  readonly callbacks: Map<unknown, AnswerHandler>;
  readonly losses: number;
  /** Sequence number, starting at 1. 0 stands for "no request yet" and must remain unused. */
  readonly number: number;
  /** When the request was sent. */
  readonly frame: number;
  readonly time: number;
}

/** Marks the position of a ping among the requests. */
const PING = {
  what: 'sign',
  text: '',
  end: { kind: 0, answers: [], refused: '', result: '' },
  callbacks: new Map(),
  number: -1,
  frame: -1,
  time: Number.POSITIVE_INFINITY,
};

export class PendingRequests {
  private all: Request[] = [];
  /** Total number of requests, and the number of the latest one. */
  count = 0;

  constructor(private readonly connection: Connection) {}

  /**
   * Registers a request before it is sent. Returns false if an identical one is pending, so that it
   * must not be sent again. With `isNews` it is always sent, as the pending answer may be outdated.
   */
  begin(code: string, body: object = {}, onAnswer?: AnswerHandler, isNews = false): boolean {
    const end = endOf(code, body);
    const kind = `${code}/${end.kind}`;
    const text = JSON.stringify(body);
    const last = this.all.findLast((one) => one.what === kind);
    const isNew = isNews || last?.text !== text;
    const callbacks = isNew ? new Map<unknown, AnswerHandler>() : last!.callbacks;
    if (onAnswer) callbacks.set(onAnswer.owner, onAnswer);
    if (!isNew) return false;
    const { losses } = this.connection;
    const { frame, now: time } = mainTimer;
    this.all.push({ what: kind, text, end, callbacks, losses, number: ++this.count, frame, time });
    return true;
  }

  get size(): number {
    return this.all.length;
  }

  isPending(number: number): boolean {
    return this.all.some((one) => one.number === number);
  }

  /** Whether any request sent in this frame is pending. */
  isPendingSince(frame: number): boolean {
    return this.all.some((one) => one.frame === frame);
  }

  /** Whether any request has been pending for at least `ms`. */
  isLate(ms: number): boolean {
    const due = mainTimer.now - ms;
    return this.all.some(({ time }) => time <= due);
  }

  /**
   * Called after a reconnect. Of the answers that the server has sent again, returns those that the
   * client hasn't received yet. Both are in order, and received ones come first. All other requests
   * sent before the connection was lost will never be answered. They may have been processed, which
   * is why they couldn't be repeated until now.
   */
  resume(answers: readonly DecodedMessage[][]): DecodedMessage[] {
    const isLost = ({ losses }: Request) => losses < this.connection.losses;
    const lost = this.all.filter(isLost);
    const answered: Request[] = [];
    const found = [...answers].reverse().filter((answer) => {
      const index = lost.findLastIndex((one) =>
        answer.some(({ code, message }) => isAnswered(one, code, message)),
      );
      if (index >= 0) answered.unshift(lost.splice(index)[0]!);
      return index >= 0;
    });
    this.all = [...answered, ...this.all.filter((one) => !isLost(one))];
    return found.reverse().flat();
  }

  clear() {
    this.all = [];
  }

  /**
   * Removes the request that a message answers, and returns its callbacks. Answers arrive in the
   * order of the requests.
   */
  answered(code: string, body: object): Iterable<AnswerHandler> {
    if (code === FIGHT) this.fightBegins();
    const index = this.all.findIndex((one) => isAnswered(one, code, body));
    if (index < 0) return [];
    const [{ callbacks, end }] = this.all.splice(index, 1) as [Request];
    const isReply = !end.answers.length || end.answers.includes(code);
    return isReply ? callbacks.values() : [];
  }

  /** Keeps pings, as later ones must not be mistaken for them, and requests with callbacks. */
  private fightBegins() {
    this.all = this.all.filter(({ what, callbacks }) => what === PING.what || callbacks.size);
  }

  /** A ping was sent. */
  pingSent() {
    this.all.push({ ...PING, losses: this.connection.losses });
  }

  /**
   * The server answers in order, so requests sent before this ping will not be answered and may be
   * repeated.
   */
  pongReceived() {
    this.all.splice(0, this.all.findIndex(({ what }) => what === PING.what) + 1);
  }
}

/** Whether a message ends a request. */
export function isAnswered({ end }: Pick<Request, 'end'>, code: string, body: object): boolean {
  const result = code === '2.6' && 'szCmdID' in body && body.szCmdID;
  return end.answers.includes(code) || end.refused === code || end.result === result;
}
