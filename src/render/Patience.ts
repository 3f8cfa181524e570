/**
 * Blocks further requests of a page while an answer is pending. Identical requests are already
 * dropped by the connection, which also knows when the answer has arrived, so nothing needs to be
 * reset:
 *
 *   if (this.patience.ask()) this.send2svr('28.158', { code });
 *
 * Call `ask` also before resending a request after a reconnect.
 */

import { type Box, mainTimer } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { PendingRequests } from '#logic/net/PendingRequests';

export const isConnected = () => RenderMgr.net?.isLoggedIn !== false;
const pendingRequests = (): PendingRequests | undefined => RenderMgr.net?.pending;

/** Whether requests that were sent in a frame are still pending: pages send theirs as they open. */
export const isAnswerDue = (frame: number): boolean => !!pendingRequests()?.isPendingSince(frame);

export class Patience {
  /** Number of the pending request. */
  private requestNumber = 0;

  /**
   * Returns whether a request may be sent now, and then waits for the answer to the next one.
   * Refuses while disconnected: the request would be processed after the next login, although the
   * previous one may have been, too.
   */
  ask(): boolean {
    if (this.isWaiting || !isConnected()) return false;
    this.begin();
    return true;
  }
  begin() {
    this.requestNumber = (pendingRequests()?.count ?? 0) + 1;
  }
  get isWaiting(): boolean {
    return !!pendingRequests()?.isPending(this.requestNumber);
  }
}

/** Disables a button until the next request is answered, then redraws its panel. */
export function untilAnswered(button: Box, panel: { readonly isOpen: boolean }, draw: () => void) {
  const patience = new Patience();
  patience.begin();
  button.disabled = true;
  mainTimer.loopFrame(1, button, drawAfter, [button, patience, panel, draw]);
}
function drawAfter(
  button: Box,
  patience: Patience,
  panel: { readonly isOpen: boolean },
  draw: () => void,
) {
  if (patience.isWaiting || !isConnected()) {
    // Other messages may have redrawn the panel and enabled the button.
    button.disabled = true;
    return;
  }
  mainTimer.clear(button, drawAfter);
  if (panel.isOpen) draw.call(panel);
}
