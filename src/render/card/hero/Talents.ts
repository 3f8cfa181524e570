/**
 * Shows a red dot on the talents tab if the hero can learn another one, or leads to the dice on
 * that page. The page itself is `MgrCardTalent`.
 */

import { CardFormatDefine } from '#enmu/card';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps } from '#logic/entity/LineUps';
import { RedDotBinder } from '../../base/RedDotBinder';
import { HeroPart } from './HeroPart';
import { isOffered } from './tabs';

const TAB = 'item7';

export class Talents extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return this.canLearn(hero) || this.leadsToDice(hero);
  }
  /** The dice light the tab by themselves. */
  override draw(hero: EntityCard) {
    RedDotBinder.STip(this, RedEm.RedEm_TianFu, this.canLearn(hero));
  }

  private canLearn(hero: EntityCard): boolean {
    return !!hero.OId && isOffered(TAB, hero) && GlobalRef.s_TianFu.GetTip(hero);
  }
  /** All heroes share the dice, so only the first in the line-up leads there. */
  private leadsToDice({ OId }: EntityCard): boolean {
    if (!GlobalRef.s_JiXingGaoZhao.getTip()) return false;
    const heroes = lineUps.idsIn(CardFormatDefine.CardFormatDefine_Normal).map(CardUtils.getCard);
    return heroes.find((hero) => hero && isOffered(TAB, hero))?.OId === OId;
  }
}
