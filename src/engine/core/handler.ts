/**
 * A method bound to its owner and leading arguments, for properties such as a list's
 * `renderHandler`.
 */

import { callSafely, type Method } from './errors';

export class Handler<Args extends unknown[] = any[]> {
  constructor(
    readonly owner: unknown,
    readonly method: Method,
    readonly args: readonly unknown[] = [],
  ) {}

  /** Calls the method with the bound arguments first. */
  run(...extra: Args): unknown {
    return callSafely(this.owner, this.method, this.args.length ? [...this.args, ...extra] : extra);
  }
}

/** The remaining arguments after the bound ones. */
type After<Bound extends unknown[], Args extends unknown[]> = Bound extends [unknown, ...infer More]
  ? Args extends [unknown?, ...infer Left]
    ? After<More, Left>
    : []
  : Args;

/**
 * `list.renderHandler = handler(this, this.renderHero)`; `args` are passed before the arguments of
 * `run`.
 */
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
