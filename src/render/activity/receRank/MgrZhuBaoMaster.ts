/** Race for divinations, whose winners are called masters of jewels. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { JewelRace } from './JewelRace';

export class MgrZhuBaoMaster extends JewelRace {
  override readonly MainID = [ActivityDefine.AD_ZBRANK];
  override readonly ButtonID = ButtonIdDefine.BID_KF_LieMingRank;
  protected override readonly giftDot = RedEm.RedEm_YunshiRun2;
  protected override readonly giftTitle = 100271;
}
