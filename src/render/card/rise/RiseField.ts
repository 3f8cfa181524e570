/** The battlefield of the last trial for a star beyond ten. A victory gives the star. */

import { InsMapType } from '#enmu/InsMapType';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { crossedHero } from '../../battle/crossedHero';
import { FProcMgr } from '../../battle/FProcMgr';
import { LayJieSuan2 } from '../../battle/LayJieSuan2';
import { LayGradeStarSucc } from '../LayGradeStarSucc';

export class RiseField extends FProcMgr {
  /**
   * Reward for reaching a template. Each star of a family gives it once, to the first hero who gets
   * there.
   */
  rewardOf(template: number) {
    const { riseRwd = '', sign, star = 0 } = GetLB('cards_cp').find(template) ?? {};
    const { Cards: heroes } = EntityCardMgr.getMe();
    const isHad = heroes.some((hero) => hero.Sign === sign && hero.Star >= star);
    return { goods: riseRwd, isHad };
  }

  override MgrInit() {
    this.playsOn(InsMapType.IMT_JieShu);
    LayJieSuan2.follow(InsMapType.IMT_JieShu, { closed: celebrate });
  }
}

function celebrate() {
  const card = CardUtils.getCard(crossedHero());
  // The last digits of a template id are its stars.
  const tpl = card && starRule(card.CardID - 1)?.starTpl;
  if (tpl) LayGradeStarSucc.getMe().open({ tpl, card });
}
