/** Actions of the city's buttons. Other icons open the feature that requests them. */

import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Taps } from '#views';

export const buttons: Taps<'zhujiemian1'> = {
  btnMail: () => GlobalRef.s_MainMgr.TurnOn(),
  btnFriend: () => GlobalRef.s_FriendMgr.TurnOn(),
  btnRank: () => GlobalRef.s_RankEntry.TurnOn(),
  btnDailyTask: () => GlobalRef.s_DayTask.TurnOn(),
  btnService: () => PlatformInterface.getMe().normalService(),

  btnHitRwd: () => GlobalRef.s_QiYu.OpenByOnce(0),
  btnVIPService: () => PlatformInterface.getMe().showVipPanel(),
  btnOpenGift: () =>
    GlobalRef.s_HD_OpenSvr.OpenType(ActivityDefine.AD_OpenSvr, ActPanelType.hd_xiangou),
  btnShare: () => PlatformInterface.getMe().shareGame(),
};
