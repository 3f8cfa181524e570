/**
 * Keeps a page from asking for anything else while an answer is under way; the same request twice is dropped by the line
 * itself. A page needs to free it only when the answer has come: a lost line does so by itself. Whoever sends something again
 * by himself after a reconnect asks here again, too.
 */

import { type Box, mainTimer } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { LONGEST } from '#logic/net/UnderWay';

/** How often a grey button looks whether it must still wait. */
const LOOK_MS = 250;

const isLineThere = () => RenderMgr.net?.isLetIn !== false;
const losses = () => RenderMgr.net?.losses;

export class Patience {
  private sentAt = Number.NEGATIVE_INFINITY;
  /** What went out on a line that was lost since has no answer any more. */
  private losses: number | undefined;

  /**
   * Whether something may be asked for now; from then on it is under way. While the line is lost nothing may: it would be
   * done after the next login, though what was asked before may have been done, too.
   */
  ask(): boolean {
    if (this.isWaiting || !isLineThere()) return false;
    this.begin();
    return true;
  }
  begin() {
    this.sentAt = mainTimer.now;
    this.losses = losses();
  }
  get isWaiting(): boolean {
    return mainTimer.now - this.sentAt < LONGEST && this.losses === losses();
  }
  answered() {
    this.sentAt = Number.NEGATIVE_INFINITY;
  }
}

/** Greys a button until the answer draws its panel anew; where none comes, that happens by itself. */
export function untilAnswered(button: Box, panel: { readonly isOpen: boolean }, draw: () => void) {
  const patience = new Patience();
  patience.begin();
  button.disabled = true;
  mainTimer.loop(LOOK_MS, button, drawAfter, [button, patience, panel, draw]);
}
function drawAfter(
  button: Box,
  patience: Patience,
  panel: { readonly isOpen: boolean },
  draw: () => void,
) {
  if (patience.isWaiting || !isLineThere()) return;
  mainTimer.clear(button, drawAfter);
  if (panel.isOpen) draw.call(panel);
}
