/** Actions of the city's buttons. */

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
  btnTurnTable: () => GlobalRef.s_ZhuanPan.TurnOn(),
  btnVIPService: () => PlatformInterface.getMe().showVipPanel(),
  btnOpenGift: () =>
    GlobalRef.s_HD_OpenSvr.OpenType(ActivityDefine.AD_OpenSvr, ActPanelType.hd_xiangou),
  BtnWorShip: () => GlobalRef.s_WorShip1.TurnOn(),
  btnOpenBox: () => GlobalRef.s_OpenBox.TurnOn(),
  btnGameClub: () => GlobalRef.s_GameClub.TurnOn(),
  btnPrestige: () => GlobalRef.s_shengwang.TurnOn(),
  btnMarket: () => GlobalRef.s_TabMarket.TurnOn(),
  btnAddDesk: () => GlobalRef.s_addShortCut.TurnOn(),
  btnShare: () => PlatformInterface.getMe().shareGame(),
  BtnDiscount: () => GlobalRef.s_HD_Count.TurnOn(),
  BtnStrategy: () => GlobalRef.s_helperStrong.TurnOn(),
};
