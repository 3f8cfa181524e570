/** A candidate for the hall of glory, grey if needed elsewhere. */

import { Purpose } from '#logic/entity/duties';
import { choose } from '../../choosing';
import { LayHonourCards } from '../../palace/glory/LayHonourCards';
import { TipMsg } from '../../tips/TipMsg';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

const SITS_THERE = 201114;

export class GloryHallCell extends CardGrid {
  /**
   * Asks with false and the purpose of this hall; any truthy answer turns the cell grey.
   */
  protected override isGray(hero: ShownHero): boolean {
    return !!hero.DisMiss(false, Purpose.ENSHRINE);
  }
  protected override parts(hero: ShownHero) {
    const { ID, DropId } = LayHonourCards.getMe();
    return {
      ...super.parts(hero),
      selectBox: { visible: hero.OId === ID },
      sel: { visible: hero.OId === ID || hero.OId === DropId },
    };
  }

  override onMouseClick() {
    const hero = this._card;
    const chooser = LayHonourCards.getMe();
    if (!hero) return;
    if (hero.glory?.itemid) TipMsg.messageLocal(SITS_THERE);
    // A tap on the selected hero deselects it directly. Selecting goes through choose, and selid
    // is set only when its callback runs.
    if (hero.OId === chooser.ID) chooser.selid = 0;
    else choose(chooser, hero, ({ OId }) => (chooser.selid = OId), Purpose.ENSHRINE);
  }
}
