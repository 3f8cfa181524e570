/**
 * Shows a red dot on the fates tab if the hero can wear or upgrade a fate. The page itself is
 * `MgrMingGeEquip`.
 */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { RedDotBinder } from '../../base/RedDotBinder';
import { HeroPart } from './HeroPart';
import { isOffered } from './tabs';

const TAB = 'item3';

export class Fates extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return !hero.isTryUse && isOffered(TAB, hero) && GlobalRef.s_MingGe.GetMGTip(hero);
  }
  override draw(hero: EntityCard) {
    const isWaiting = this.isWaiting(hero);
    for (const dot of [RedEm.RedEm_Yunshi12, RedEm.RedEm_Yunshi13]) {
      RedDotBinder.STip(this, dot, isWaiting);
    }
  }
}
