/**
 * Keeps a page from asking for anything else while an answer is under way; the same request twice is dropped by the line
 * itself. The line also knows when the answer has come, so nobody needs to say so:
 *
 *   if (this.patience.ask()) this.send2svr('28.158', { code });
 *
 * Whoever sends something again by himself after a reconnect asks here again, too.
 */

import { type Box, mainTimer } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { PendingRequests } from '#logic/net/PendingRequests';

export const isLineThere = () => RenderMgr.net?.isLoggedIn !== false;
const line = (): PendingRequests | undefined => RenderMgr.net?.pending;

/** Whether what was asked for in a frame still waits for its answer: a page asks as it opens. */
export const isAnswerDue = (frame: number): boolean => !!line()?.isPendingSince(frame);

export class Patience {
  /** The number of the request for which it waits. */
  private asked = 0;

  /**
   * Whether something may be asked for now: the next request is what it then waits for. While the line is lost nothing may:
   * it would be done after the next login, though what was asked before may have been done, too.
   */
  ask(): boolean {
    if (this.isWaiting || !isLineThere()) return false;
    this.begin();
    return true;
  }
  begin() {
    this.asked = (line()?.count ?? 0) + 1;
  }
  get isWaiting(): boolean {
    return !!line()?.isPending(this.asked);
  }
}

/** Greys a button until the next request is answered, which draws its panel anew; where nothing does, that happens by itself. */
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
  if (patience.isWaiting || !isLineThere()) {
    // Other news may have drawn the panel meanwhile.
    button.disabled = true;
    return;
  }
  mainTimer.clear(button, drawAfter);
  if (panel.isOpen) draw.call(panel);
}
