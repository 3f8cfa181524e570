/**
 * Shows a red dot on the talents tab if the hero can learn another one. The page itself is
 * `MgrCardTalent`.
 */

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
    RedDotBinder.STip(this, RedEm.RedEm_TianFu, this.isWaiting(hero));
  }
}
