/** A candidate for linking with a hero of the highest aptitude. */

import { classOf } from '#classes';
import { LT } from '#utils/StrUtils';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

const GRADE = 200561;

export class LinkCardGrid extends CardGrid {
  /**
   * The two entries come after the spread, so they replace entries of the same name from the base
   * grid.
   */
  protected override parts(hero: ShownHero) {
    const { SelOid } = classOf('LayChooseLinkCard').getMe();
    return {
      ...super.parts(hero),
      level: hero.GLev + LT(GRADE),
      selectBox: { visible: hero.OId === SelOid },
    };
  }

  override onMouseClick() {
    // Only hands the id to the panel. The frame follows the panel's SelOid when the parts are next
    // built.
    if (this._card) classOf('LayChooseLinkCard').getMe().ID = this._card.OId;
  }
}
