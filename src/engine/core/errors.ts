/** Reports errors of handlers, timers and callbacks, so that one of them can't stop the others. */

type Report = (error: unknown, where: string) => void;

let report: Report = (error, where) => console.error(`[${where}]`, error);

/** Sends caught errors to the application's log. */
export function onError(handler: Report): void {
  report = handler;
}

export function reportError(error: unknown, where: string): void {
  report(error, where);
}

/** Calls a method on its owner. Exceptions are reported, and undefined is returned. */
export function callSafely(owner: unknown, method: Method, args: readonly unknown[]): unknown {
  try {
    return method.apply(owner, args as unknown[]);
  } catch (error) {
    report(error, method.name || 'callback');
    return undefined;
  }
}

export type Method = (...args: any[]) => unknown;
