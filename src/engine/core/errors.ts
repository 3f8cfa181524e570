/** Where errors of handlers, timers and callbacks go, so that one of them never stops the next. */

type Report = (error: unknown, where: string) => void;

let report: Report = (error, where) => console.error(`[${where}]`, error);

/** Sends caught errors to the program's own log. */
export function onError(handler: Report): void {
  report = handler;
}

export function reportError(error: unknown, where: string): void {
  report(error, where);
}

/** Calls a method on its owner; an exception is reported and yields nothing. */
export function callSafely(owner: unknown, method: Method, args: readonly unknown[]): unknown {
  try {
    return method.apply(owner, args as unknown[]);
  } catch (error) {
    report(error, method.name || 'callback');
    return undefined;
  }
}

/** Any method that can be handed over together with its owner. */
export type Method = (...args: any[]) => unknown;
