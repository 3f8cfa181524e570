/**
 * Tracks pending requests and drops duplicates until the answer arrives, so that a double tap never
 * pays twice. All callers receive that answer, however late it comes. If it never does, the request
 * may be repeated after some seconds.
 */

import { type Handler, mainTimer } from '#engine';
import { endOf } from '#enmu/cmn/messages';
import type { DecodedMessage } from './ReplayedAnswers';

/**
 * Start of a fight. It replaces all pages, and may be the only answer to the request that caused
 * it.
 */
const FIGHT = '7.11';

/** Time in ms after which a request may be repeated although its answer is missing. */
const ANSWER_TIMEOUT_MS = 10_000;
/** The same for requests that not every server answers: only a double tap is faster. */
const DOUBLE_TAP_MS = 1000;
/** The time of a request that may be repeated immediately, although its result can still follow. */
const REPEATABLE = Number.NEGATIVE_INFINITY;

interface Connection {
  /** Number of lost connections. */
  readonly losses: number;
  /** Whether requests are sent; otherwise they are queued until the next login. */
  readonly isLoggedIn: boolean;
}

/** Receives the answer to a request. */
export type AnswerHandler = Handler<[answer: any]>;

interface Request {
  /**
   * Code and kind of the request. Only the latest of each are compared, so that something can be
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
  /** The frame in which its change has arrived. */
  readonly changed?: number;
}

export class PendingRequests {
  private all: Request[] = [];
  /** Total number of requests, and the number of the latest one. */
  count = 0;

  constructor(private readonly connection: Connection) {}

  /**
   * Registers a request before it is sent. Returns false if an identical one is pending, so that it
   * must not be sent again. With `isNews` an earlier answer would be outdated, so only requests of
   * this frame count.
   */
  begin(code: string, body: object = {}, onAnswer?: AnswerHandler, isNews = false): boolean {
    const end = endOf(code, body);
    const what = `${code}/${end.kind}`;
    const text = JSON.stringify(body);
    const same = this.pendingSame(what, text, isNews);
    const callbacks = same?.callbacks ?? new Map<unknown, AnswerHandler>();
    if (onAnswer) callbacks.set(onAnswer.owner, onAnswer);
    if (same) return false;
    const { losses } = this.connection;
    const { frame, now: time } = mainTimer;
    const request = { what, code, text, end, callbacks, losses, frame, time };
    const needed = this.all.filter(
      (one) => one.callbacks.size || one.changed === frame || !this.isOver(one),
    );
    this.all = [...needed, { ...request, number: ++this.count }];
    return true;
  }
  /**
   * Compares only the latest requests of their kind, which were sent in one frame. With `isNews`,
   * only those of this frame.
   */
  private pendingSame(what: string, text: string, isNews: boolean): Request | undefined {
    const ofKind = this.all.filter((one) => one.what === what && !this.isOver(one));
    const frame = isNews ? mainTimer.frame : ofKind.at(-1)?.frame;
    return ofKind.find((one) => one.frame === frame && one.text === text);
  }

  isPending(number: number): boolean {
    return this.all.some((one) => one.number === number && !this.isOver(one));
  }

  /** Whether any request sent in this frame is pending. */
  isPendingSince(frame: number): boolean {
    return this.all.some((one) => one.frame === frame && !this.isOver(one));
  }

  /** Whether a request may be repeated although no answer has arrived. */
  private isOver({ time, losses, end }: Request): boolean {
    const { connection } = this;
    const isSent = connection.isLoggedIn && losses === connection.losses;
    const timeout = end.isUnanswered ? DOUBLE_TAP_MS : ANSWER_TIMEOUT_MS;
    return isSent && mainTimer.now - time >= timeout;
  }

  /** Whether a request sent after `since` has been pending for at least `ms`. */
  isLate(since: number, ms: number): boolean {
    const due = mainTimer.now - ms;
    return this.all.some(({ time }) => time > since && time <= due);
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
   * Removes and returns the request that a message answers, with the callbacks that take it.
   * Answers arrive in the order of the requests, but some may never come.
   */
  answered(code: string, body: object): Pick<Request, 'code' | 'callbacks'> | undefined {
    if (code === FIGHT) this.fightBegins();
    const possible = this.all.filter((one) => isAnswered(one, code, body));
    const request =
      possible.find(({ changed }) => changed === mainTimer.frame) ??
      possible.find((one) => !this.isOver(one)) ??
      possible[0];
    if (!request) return this.changedBy(code);
    this.all.splice(this.all.indexOf(request), 1);
    const { answers } = request.end;
    const isReply = !answers.length || answers.includes(code);
    return isReply ? request : { ...request, callbacks: new Map() };
  }

  /**
   * A request whose change has arrived may be repeated. If the server also reports the result, it
   * follows at once, and must not end the next request with the same result code.
   */
  private changedBy(code: string): Pick<Request, 'code' | 'callbacks'> | undefined {
    const at = this.all.findIndex((one) => one.end.changes.includes(code) && !this.isOver(one));
    const request = this.all[at];
    if (!request) return undefined;
    this.all[at] = { ...request, time: REPEATABLE, changed: mainTimer.frame };
    return { ...request, callbacks: new Map() };
  }

  /** Everything may be repeated, but callbacks still wait for their answers. */
  private fightBegins() {
    const waiting = this.all.filter(({ callbacks }) => callbacks.size);
    this.all = waiting.map((one) => ({ ...one, time: REPEATABLE }));
  }
}

/** Whether a message ends a request. */
export function isAnswered(request: Pick<Request, 'code' | 'end'>, code: string, body: object) {
  const { answers, refused, result } = request.end;
  if (code === '2.6' && 'szCmdID' in body)
    return body.szCmdID === result || body.szCmdID === request.code;
  return answers.includes(code) || refused === code;
}
