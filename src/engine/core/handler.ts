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

/** `list.renderHandler = handler(this, this.renderHero)` */
export function handler<Args extends unknown[] = any[]>(
  owner: unknown,
  method: (...args: any[]) => unknown,
  args?: readonly unknown[],
): Handler<Args> {
  return new Handler<Args>(owner, method, args);
}
