/** Runs in the page of a new player: taps for him and records when his first hunt starts. */

import { Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { reach } from '../../shot/nodes';

const visit = {
  /** Time at which the hunt became visible; 0 until then. */
  hunting: 0,

  /** Returns false if the control can't be reached. */
  tap(target: string): boolean {
    const found = reach(target);
    if ('why' in found) return false;
    const finger = new Pointer(stage);
    finger.down(found.at.x, found.at.y);
    finger.up();
    return true;
  },
};
Object.assign(window, { visit });

stage.on('frame', visit, () => {
  const isCovered = RenderMgr.MgrShows?.getGameStage().isCovered;
  if (!visit.hunting && GlobalRef.s_Guaji?.isOpen && !isCovered) visit.hunting = Date.now();
});
