/** Actions of the city's fixed buttons. Icons open the feature that requests them. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { Taps } from '#views';

export const buttons: Taps<'zhujiemian1'> = {
  btnMail: () => GlobalRef.s_MainMgr.TurnOn(),
  btnFriend: () => GlobalRef.s_FriendMgr.TurnOn(),
  btnRank: () => GlobalRef.s_RankEntry.TurnOn(),
  btnDailyTask: () => GlobalRef.s_DayTask.TurnOn(),
  btnService: () => PlatformInterface.getMe().normalService(),
};
