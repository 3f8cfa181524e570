/** The field on which heroes stand up to the thunder; who wins has another star, and is celebrated. */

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
  /** Templates whose reward the player has had: each star of a family pays once. */
  private rewarded: readonly number[] = [];

  protected override takes(): Takes {
    return { ...super.takes(), '3.227': ({ cardids }) => (this.rewarded = cardids) };
  }
  /** What the victory brings that leads to a template, and whether the player has had it. */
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
  // Stars are the last digits of a template.
  const tpl = card && starRule(card.CardID - 1)?.starTpl;
  if (tpl) LayGradeStarSucc.getMe().open({ tpl, card });
}
