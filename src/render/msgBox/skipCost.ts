/** Skips the confirmation of summon costs until the game is restarted. */

import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';

export function skipSummonCost() {
  classOf('SumAniPanel').getMe().ChangeJump();
  GlobalRef.s_SummonMgr.ChangeJump();
}
