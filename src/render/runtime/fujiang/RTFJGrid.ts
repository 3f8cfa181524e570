/** A hero who could become a deputy; one who can't be spared is grey. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

/** Linked heroes may serve all the same. */
const LINKED = 10;

const mayServe = (hero: ShownHero) =>
  hero.OId === GlobalRef.s_FJGrid._sisOnlyId || [0, LINKED].includes(hero.DisMiss(false, 5));

export class RTFJGrid extends CardGrid {
  protected override isGray(hero: ShownHero): boolean {
    return !mayServe(hero);
  }
  protected override parts(hero: ShownHero) {
    const isChosen = hero.OId === GlobalRef.s_FJGrid._onlyId;
    return {
      ...super.parts(hero),
      imask: { visible: isChosen },
      selectBox: { visible: isChosen },
      imgLocked: { visible: hero.locked },
    };
  }

  override onMouseClick() {
    const hero = this._card;
    const chooser = GlobalRef.s_FJGrid;
    if (!hero) return;
    if (!mayServe(hero)) return void hero.DisMiss(true);
    if (hero.OId !== chooser._onlyId) return chooser.renderfujiangCard(hero);
    chooser._onlyId = 0;
    chooser.UpdataInfo();
  }
}
