/** A row of large stars, for panels that show a single hero. */

import { CardStarList } from './CardStarList';

export class HeroStarList extends CardStarList {
  /** Room that a star takes. */
  cellWidth = 43;

  protected override get starLook() {
    return { side: this.cellWidth, isBig: true };
  }
}
