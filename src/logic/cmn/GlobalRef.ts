/**
 * Registry of all managers, through which features reach each other, and the functions for
 * publishing events and sending requests.
 */

import { type InstanceOf, ifThere } from '#classes';
import type { Handler } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import type { BodyOf, ExactBody, Reply, RequestCode, Sent } from '#frame/Notice';
import { managers } from './managers';

type Managers = { [Field in keyof typeof managers]: InstanceOf<(typeof managers)[Field]> };

class Registry {
  private post: (name: string, body?: unknown) => void = () => {};
  private request: (code: RequestCode, body?: BodyOf<RequestCode>, onAnswer?: Handler) => void =
    () => {};

  /** Publishes a local event to all managers and leaders that subscribe to it. */
  RpcTo<Event extends keyof LocalEvents>(event: Event, ...[body]: Sent<Event>) {
    this.post(event, body);
  }

  /**
   * Sends a request to the game server, unless the player decides to keep what it would use up.
   * `onAnswer` receives the answer to this request only.
   */
  send2svr<Code extends RequestCode, const Body extends BodyOf<Code>>(
    code: Code,
    body: ExactBody<Code, Body>,
    onAnswer: Handler<[answer: Reply<Code, Body>]>,
  ): void;
  send2svr<Code extends RequestCode>(code: Code, body?: BodyOf<Code>, onAnswer?: Handler<[]>): void;
  send2svr(code: RequestCode, body?: object, onAnswer?: Handler<[answer?: any]>) {
    this.request(code, body, onAnswer);
  }

  /** Sets how events and requests are sent. */
  connect(way: { post?: Registry['post']; request?: Registry['request'] }) {
    Object.assign(this, way);
  }

  /** Creates all missing managers. */
  init(make: (className: string) => unknown) {
    for (const _ of this.making(make));
  }

  /** The same, one manager per step. */
  *making(make: (className: string) => unknown) {
    for (const [field, className] of Object.entries(managers)) {
      const known = this as unknown as Record<string, unknown>;
      known[field] = ifThere(known[field]) ?? make(className);
      yield;
    }
  }
}

export const GlobalRef = new Registry() as Registry & Managers;
