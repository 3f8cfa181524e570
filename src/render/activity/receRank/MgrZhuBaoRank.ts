/** The race for jewels. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { JewelRace } from './JewelRace';

/**
 * Supplies the activity, button, dot and title for one of the two races, and inherits all of its
 * behaviour from JewelRace.
 */
export class MgrZhuBaoRank extends JewelRace {
  override readonly MainID = [ActivityDefine.AD_ZHUBAORANK];
  override readonly ButtonID = ButtonIdDefine.BID_ShenShiCostRank;
  protected override readonly giftDot = RedEm.RedEm_Rank11;
  protected override readonly giftTitle = 100310;
}
