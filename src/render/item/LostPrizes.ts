/**
 * Shows what a game of luck has brought when its answer was lost with the line. A page has it among its listeners, and says
 * when it asks and when it has heard:
 *
 *   private readonly lost = new LostPrizes();
 *   this.lost.asks();
 *   this.lost.heard();
 */

import type { Takes } from '#frame/Notice';
import { thingsOf } from '#logic/entity/ItemTool';
import { gained, possessions } from './gained';
import { LayGotEasy } from './LayGotEasy';

export class LostPrizes {
  /** What the player had when he asked. */
  private had: ReadonlyMap<number, number> | undefined;

  takes(): Takes {
    return { '2.47': this.comeBack, GoResetLogin: this.heard };
  }
  asks() {
    this.had = possessions();
  }
  heard() {
    this.had = undefined;
  }
  private comeBack() {
    const won = this.had ? gained(this.had, possessions()) : [];
    this.heard();
    if (won.length) LayGotEasy.getMe().OpenLay(thingsOf(won));
  }
}
