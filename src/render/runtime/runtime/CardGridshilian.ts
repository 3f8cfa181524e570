/** The best hero of a lantern, in its full size and at level 1. */

import { CardCampType } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LHelp } from '#utils/LHelp';
import { CardGrid, type ShownHero } from './CardGrid';

export class CardGridshilian extends CardGrid {
  protected override parts(hero: ShownHero) {
    return {
      ...super.parts(hero),
      icon: `ui/portraits/${hero.Sign}.png`,
      level: `${LHelp.s_Lv}1`,
      team: CardCampType.pictureOf(hero.FakeCamp),
    };
  }

  override onMouseClick() {
    if (this._card) GlobalRef.s_CardTujianMgr.OpenTJ(this._card.CardID);
  }
}
