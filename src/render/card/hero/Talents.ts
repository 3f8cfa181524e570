/** Says on the tab for talents that the hero can have another one, or that the dice beside them wait. The page itself is `MgrCardTalent`. */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { RedDotBinder } from '../../base/RedDotBinder';
import { HeroPart } from './HeroPart';
import { isOffered } from './tabs';

const TAB = 'item7';

export class Talents extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return !!hero.OId && isOffered(TAB, hero) && GlobalRef.s_TianFu.GetTip(hero);
  }
  override draw(hero: EntityCard) {
    const canThrow = isOffered(TAB, hero) && GlobalRef.s_JiXingGaoZhao.getTip();
    RedDotBinder.STip(this, RedEm.RedEm_TianFu, canThrow || this.isWaiting(hero));
  }
}
