/** Stands in the page of a newcomer: taps for him, and notes when his first hunt has begun. */

import { Pointer, stage } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { reach } from '../../shot/nodes';

const visit = {
  /** When the hunt could be seen, as the clock says; 0 until then. */
  hunting: 0,

  /** Whether a finger could reach it. */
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
