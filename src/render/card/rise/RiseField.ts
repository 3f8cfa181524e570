/** The field on which heroes stand up to the thunder; who wins has another star, and is celebrated. */

import { InsMapType } from '#enmu/InsMapType';
import { CardUtils } from '#logic/entity/CardUtils';
import { starRule } from '#logic/entity/starRules';
import { crossedHero } from '../../battle/crossedHero';
import { FProcMgr } from '../../battle/FProcMgr';
import { LayJieSuan2 } from '../../battle/LayJieSuan2';
import { LayGradeStarSucc } from '../LayGradeStarSucc';

export class RiseField extends FProcMgr {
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
