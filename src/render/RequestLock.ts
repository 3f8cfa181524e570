/**
 * Blocks further requests of a page while an answer is pending. Identical requests are already
 * dropped by the connection, which also knows when the answer has arrived, so nothing needs to be
 * reset:
 *
 *   if (this.requestLock.acquire()) this.send2svr('28.158', { code });
 *
 * Call `acquire` also before resending a request after a reconnect.
 */

import { type Box, mainTimer } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { PendingRequests } from '#logic/net/PendingRequests';

export const isConnected = () => RenderMgr.net?.isLoggedIn !== false;
const pendingRequests = (): PendingRequests | undefined => RenderMgr.net?.pending;

/** Whether requests that were sent in a frame are still pending: pages send theirs as they open. */
export const isAnswerDue = (frame: number): boolean => !!pendingRequests()?.isPendingSince(frame);

export class RequestLock {
  /** Number of the pending request. */
  private requestNumber = 0;

  /**
   * Returns whether a request may be sent now, and then waits for the answer to the next one.
   * Refuses while disconnected: the request would be processed after the next login, although the
   * previous one may have been, too.
   */
  acquire(): boolean {
    if (this.isLocked || !isConnected()) return false;
    this.lock();
    return true;
  }
  lock() {
    this.requestNumber = (pendingRequests()?.count ?? 0) + 1;
  }
  get isLocked(): boolean {
    return !!pendingRequests()?.isPending(this.requestNumber);
  }
}

/** Disables a button until the next request is answered, then redraws its panel. */
export function untilAnswered(button: Box, panel: { readonly isOpen: boolean }, draw: () => void) {
  const requestLock = new RequestLock();
  requestLock.lock();
  button.disabled = true;
  mainTimer.loopFrame(1, button, drawAfter, [button, requestLock, panel, draw]);
}
function drawAfter(
  button: Box,
  requestLock: RequestLock,
  panel: { readonly isOpen: boolean },
  draw: () => void,
) {
  if (requestLock.isLocked || !isConnected()) {
    // Other messages may have redrawn the panel and enabled the button.
    button.disabled = true;
    return;
  }
  mainTimer.clear(button, drawAfter);
  if (panel.isOpen) draw.call(panel);
}
