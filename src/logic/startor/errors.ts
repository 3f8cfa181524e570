/** Error reporting of the running game: to the log, and to the error service or else the screen. */

import { browser, onError } from '#engine';
import { gameArgs } from '#utils/gameArgs';
import { Logger } from '#utils/log/Logger';
import { PlatformInterface } from '../plat/PlatformInterface';

/** Errors already reported, as some occur in every frame. */
const reported = new Set<string>();
/** Time in ms after which a page that should be left has stayed after all, as for a download. */
const LEAVING_MS = 5000;
let leavingSince = Number.NEGATIVE_INFINITY;

export function watchErrors() {
  onError(caught);
  globalThis.addEventListener?.('error', ({ error, message }) => uncaught(error ?? message));
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => uncaught(reason));
  globalThis.addEventListener?.('beforeunload', () => {
    leavingSince = performance.now();
  });
}

/** An error in a handler, which had no further effect. */
function caught(error: unknown, where: string) {
  Logger.getMe().error(`[${where}] ${textOf(error)}`);
  if (gameArgs.get('errorLogURL')) ErrHandler(error);
}

function uncaught(error: unknown) {
  Logger.getMe().error(textOf(error));
  if (gameArgs.get('errorLogURL')) ErrHandler(error);
  else browser.alert(textOf(error));
}

function ErrHandler(error: unknown) {
  // Firefox fails everything that a page still loads when the player leaves or reloads it.
  if (performance.now() - leavingSince < LEAVING_MS) return;
  // Two errors with the same message may come from different places.
  const text = textOf(error);
  if (reported.has(text)) return;
  reported.add(text);
  PlatformInterface.getMe().recordError(String(error), (error as Error)?.stack);
}

const textOf = (error: unknown) => (error as Error)?.stack ?? String(error);
