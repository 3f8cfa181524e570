/** The field of a boss whom many fight: whoever attacks him has done something for all, whether he falls or not. */

import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from './FProcMgr';
import type { Instance } from './MgrFightRec';

export abstract class BossField extends FProcMgr {
  protected override endScreen() {
    return this.victory;
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    super.FightRet({ ...result, win: true }, instance);
  }
}
