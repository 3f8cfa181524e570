/** Summons no longer ask before they cost something, until the game is started again. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';

export function skipSummonCost() {
  classOf('SumAniPanel').getMe().ChangeJump();
  GlobalRef.s_SummonMgr.ChangeJump();
}
