/** On a slow line a second tap doesn't pay twice: as long as an answer is under way, nothing else is asked for. */

import { type Box, mainTimer } from '#engine';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { LONGEST } from '#logic/net/SecondTaps';

export class Patience {
  private sentAt = Number.NEGATIVE_INFINITY;

  /**
   * Whether something may be asked for now; from then on it is under way. While the line is lost nothing may: it would be
   * done after the next login, though what was asked before may have been done, too.
   */
  ask(): boolean {
    if (this.isWaiting || RenderMgr.net?.isLetIn === false) return false;
    this.sentAt = mainTimer.now;
    return true;
  }
  get isWaiting(): boolean {
    return mainTimer.now - this.sentAt < LONGEST;
  }
  answered() {
    this.sentAt = Number.NEGATIVE_INFINITY;
  }
}

/** Greys a button until the answer draws its panel anew; where none comes, that happens by itself. */
export function untilAnswered(button: Box, panel: { readonly isOpen: boolean }, draw: () => void) {
  button.disabled = true;
  mainTimer.once(LONGEST, button, drawOpen, [panel, draw]);
}
function drawOpen(panel: { readonly isOpen: boolean }, draw: () => void) {
  if (panel.isOpen) draw.call(panel);
}
