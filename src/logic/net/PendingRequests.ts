/**
 * Tracks pending requests and drops duplicates until the answer arrives, so that a double tap never
 * pays twice. All callers receive that answer. Without an answer, a request may be repeated after a
 * second, or as soon as the server has then replied to a later ping, if it replies to pings at all.
 */

import { type Handler, mainTimer } from '#engine';
import { endOf } from '#enmu/cmn/messages';
import type { DecodedMessage } from './ReplayedAnswers';

/**
 * Start of a fight. It replaces all pages, and may be the only answer to the request that caused
 * it.
 */
const FIGHT = '7.11';

/** Time in ms within which a repeated request is always a double tap. */
const DOUBLE_TAP_MS = 1000;

interface Connection {
  /** Number of lost connections. */
  readonly losses: number;
  /** Whether the server answers pings; true while the player isn't logged in. */
  readonly answersPings: boolean;
}

/** Receives the answer to a request. */
export type AnswerHandler = Handler<[answer: any]>;

interface Request {
  /**
   * Code and kind of the request. Only the latest of each is compared, so that something can be
   * changed and changed back.
   */
  readonly what: string;
  readonly code: string;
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
  /** The server has replied to a later ping, so the answer should have arrived. */
  readonly isOverdue: boolean;
}

/** Marks the position of a ping among the requests. */
const PING = {
  what: 'ping',
  code: '',
  text: '',
  end: { kind: 0, answers: [], refused: '', result: '' },
  callbacks: new Map(),
  number: -1,
  frame: -1,
  time: Number.POSITIVE_INFINITY,
  isOverdue: false,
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
    const isNew = isNews || !last || last.text !== text || this.isOver(last);
    const callbacks = isNew ? new Map<unknown, AnswerHandler>() : last.callbacks;
    if (onAnswer) callbacks.set(onAnswer.owner, onAnswer);
    if (!isNew) return false;
    const { losses } = this.connection;
    const { frame, now: time } = mainTimer;
    const request = { what: kind, code, text, end, callbacks, losses, frame, time };
    this.all.push({ ...request, number: ++this.count, isOverdue: false });
    return true;
  }

  get size(): number {
    return this.all.length;
  }

  isPending(number: number): boolean {
    return this.all.some((one) => one.number === number && !this.isOver(one));
  }

  /** Whether any request sent in this frame is pending. */
  isPendingSince(frame: number): boolean {
    return this.all.some((one) => one.frame === frame && !this.isOver(one));
  }

  /** Whether a request may be repeated although no answer has arrived. */
  private isOver({ isOverdue, time, losses }: Request): boolean {
    const { connection } = this;
    const mayBeRepeated = isOverdue || !connection.answersPings;
    const isLost = losses < connection.losses;
    return mayBeRepeated && !isLost && mainTimer.now - time >= DOUBLE_TAP_MS;
  }

  /** Whether any request has been pending for at least `ms`. */
  isLate(ms: number): boolean {
    const due = mainTimer.now - ms;
    return this.all.some(({ time, isOverdue }) => time <= due && !isOverdue);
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
    // The others are only sent now.
    const time = mainTimer.now;
    const queued = this.all.flatMap((one) => (isLost(one) ? [] : { ...one, time }));
    this.all = [...answered, ...queued];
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
    const possible = this.all.filter((one) => isAnswered(one, code, body));
    const request = possible.find((one) => !one.isOverdue) ?? possible[0];
    if (!request) return [];
    this.all.splice(this.all.indexOf(request), 1);
    const { callbacks, end } = request;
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
   * The server has replied to the first pending ping, or never will. Answers to earlier requests are
   * overdue, but may still come until the next ping ends.
   */
  pingEnded() {
    const earlier = this.all.splice(0, this.all.findIndex(({ what }) => what === PING.what) + 1);
    const waiting = earlier.filter(({ what, isOverdue }) => what !== PING.what && !isOverdue);
    this.all.unshift(...waiting.map((one) => ({ ...one, isOverdue: true })));
  }
}

/** Whether a message ends a request. */
export function isAnswered(request: Pick<Request, 'code' | 'end'>, code: string, body: object) {
  const { answers, refused, result } = request.end;
  if (code === '2.6' && 'szCmdID' in body)
    return body.szCmdID === result || body.szCmdID === request.code;
  return answers.includes(code) || refused === code;
}
