/**
 * A hero of a recommended line-up, grey if the player doesn't have them. A tap opens the hero's
 * entry in the codex.
 */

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
