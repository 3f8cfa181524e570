/**
 * Field of bosses that many players attack. Every attack counts as a success, whether or not the
 * boss falls.
 */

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
