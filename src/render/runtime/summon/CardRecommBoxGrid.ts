/** A hero of a recommended line-up; one whom the player hasn't got yet is grey. A tap tells of him. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { codexEntryOf } from '#logic/entity/codex';
import { CardGrid, type ShownHero } from '../runtime/CardGrid';

export class CardRecommBoxGrid extends CardGrid {
  protected override isGray({ Sign }: ShownHero): boolean {
    return !CardUtils.getCardsBySign(Sign).length;
  }
  protected override parts(hero: ShownHero) {
    return { ...super.parts(hero), level: '' };
  }
  override onMouseClick() {
    const entry = this._card && codexEntryOf(this._card.CardID);
    if (entry) GlobalRef.s_CardTujianMgr.OpenTJ(entry.id);
  }
}
