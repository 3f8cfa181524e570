/** A method with its owner and leading arguments, for properties such as a list's `renderHandler`. */

import { callSafely, type Method } from './errors';

export class Handler<Args extends unknown[] = any[]> {
  constructor(
    readonly owner: unknown,
    readonly method: Method,
    readonly args: readonly unknown[] = [],
  ) {}

  /** Calls the method with the handler's own arguments first, then the given ones. */
  run(...extra: Args): unknown {
    return callSafely(this.owner, this.method, this.args.length ? [...this.args, ...extra] : extra);
  }
}

/** What is left to give when the first arguments are known. */
type After<Bound extends unknown[], Args extends unknown[]> = Bound extends [unknown, ...infer More]
  ? Args extends [unknown?, ...infer Left]
    ? After<More, Left>
    : []
  : Args;

/** `list.renderHandler = handler(this, this.renderHero)`; `args` go before what the handler is run with. */
export function handler<Args extends unknown[]>(
  owner: unknown,
  method: (...args: Args) => unknown,
): Handler<Args>;
export function handler<Args extends unknown[], Bound extends Partial<Args>>(
  owner: unknown,
  method: (...args: Args) => unknown,
  args: readonly [...Bound] | undefined,
): Handler<After<Bound, Args>>;
export function handler(owner: unknown, method: Method, args?: readonly unknown[]) {
  return new Handler(owner, method, args);
}
