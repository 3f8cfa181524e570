/** The battlefield of the last trial for a star beyond ten. A victory gives the star. */

import { InsMapType } from '#enmu/InsMapType';
import type { Takes } from '#frame/Notice';
import { CardUtils } from '#logic/entity/CardUtils';
import { starRule } from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { crossedHero } from '../../battle/crossedHero';
import { FProcMgr } from '../../battle/FProcMgr';
import { LayJieSuan2 } from '../../battle/LayJieSuan2';
import { LayGradeStarSucc } from '../LayGradeStarSucc';

export class RiseField extends FProcMgr {
  /** Templates whose reward the player has received. Each star of a family gives a reward once. */
  private rewarded: readonly number[] = [];

  protected override takes(): Takes {
    return { ...super.takes(), '3.227': ({ cardids }) => (this.rewarded = cardids) };
  }
  /** Reward for reaching a template, and whether the player has received it. */
  rewardOf(template: number) {
    const { riseRwd = '' } = GetLB('cards_cp').find(template) ?? {};
    return { goods: riseRwd, isHad: this.rewarded.includes(template) };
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
