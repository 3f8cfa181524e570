/** A stage on the map of the gem dungeon: won (with stars), current, or locked. */

import { Box } from '#engine';
import type { Stage } from '#logic/entity/gemDungeon';
import { TipMsg } from '../../tips/TipMsg';
import { LayGemChallenge } from './LayGemChallenge';

/**
 * What MgrGemIns hands to each of its six map cells as dataSource. A stage that is neither next
 * nor locked counts as won.
 */
export interface StageState {
  tpl: Stage;
  /** Index within the chapter. */
  at: number;
  stars: number;
  isNext: boolean;
  isLocked: boolean;
}

const LOCKED = 101018;

export class GemCell extends Box {
  created() {
    this.on('click', this, this.enter);
  }

  protected override showData(state: StageState | null) {
    if (!state) return;
    const { tpl, at: index, stars, isNext, isLocked } = state;
    // Only won stages show stars. With 2 stars, star0 and star1 are bright, while star2 needs 3
    // and turns gray.
    const star = (needed: number) => ({ visible: !isLocked && !isNext, gray: stars < needed });
    this.fillChildren({
      imgsel: { visible: isNext },
      stone: `ui/dungeons/${isLocked ? 'rock' : `stone${index}`}.png`,
      lock: { visible: isLocked },
      lablev: tpl.pass,
      cart: { visible: isNext },
    });
    // Found by its content: the child that holds star0.
    const row = this.children.find((child) => child.getChildByName('star0')) as Box;
    row.dataSource = { star0: star(1), star1: star(2), star2: star(3) };
  }

  private enter() {
    // Read at the tap, so the cell opens whichever stage was last given to it.
    const { tpl, isLocked } = this.dataSource as StageState;
    if (isLocked) TipMsg.messageLocal(LOCKED);
    else LayGemChallenge.getMe().open(tpl);
  }
}
