/** A candidate for a deputy slot, grey if needed elsewhere. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Purpose } from '#logic/entity/duties';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

export class RTFJGrid extends CardGrid {
  protected override isGray(hero: ShownHero): boolean {
    // The hero with this id is exempt, as the duty that would turn the cell grey is the one in
    // this very slot.
    const servesHere = hero.OId === GlobalRef.s_FJGrid._sisOnlyId;
    return !servesHere && !!hero.DisMiss(false, Purpose.SERVE);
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
    // A second tap on the chosen hero clears the choice, where 0 stands for nobody. Any other hero
    // is handed to the chooser, including grey ones.
    if (hero.OId === chooser._onlyId) {
      chooser._onlyId = 0;
      chooser.UpdataInfo();
    } else chooser.renderfujiangCard(hero);
  }
}
