/** A row of large stars, for panels that show a single hero. */

import { CardStarList } from './CardStarList';

export class HeroStarList extends CardStarList {
  /** Width of a star in px. */
  cellWidth = 43;

  protected override get starLook() {
    return { side: this.cellWidth, isBig: true };
  }
}
