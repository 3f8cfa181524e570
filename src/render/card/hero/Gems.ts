/**
 * Shows a red dot on the gems tab if the bag has a better gem for the hero. The page itself is
 * `MgrGem`.
 */

import { RedEm } from '#enmu/RedEm';
import type { EntityCard } from '#logic/entity/EntityCard';
import { RedDotBinder } from '../../base/RedDotBinder';
import { MgrGem } from '../MgrGem';
import { HeroPart } from './HeroPart';

export class Gems extends HeroPart {
  override isWaiting(hero: EntityCard): boolean {
    return !!hero.OId && MgrGem.getMe().ChkGemRD(hero);
  }
  override draw(hero: EntityCard) {
    RedDotBinder.STip(this, RedEm.RedEm_Baoshi10, this.isWaiting(hero));
  }
}
