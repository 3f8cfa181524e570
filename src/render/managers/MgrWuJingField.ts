/** Battlefield of the endless trial, which continues with the next wave after a victory. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import { type Instance, SETTLED_SILENTLY } from '../battle/MgrFightRec';

export class MgrWuJingField extends FProcMgr {
  /**
   * The player has abandoned the fight. Its result isn't shown, and no wave follows, even if it
   * would have been won.
   */
  private hasAbandoned = false;

  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_WuJingMgr;
    this.playsOn(InsMapType.IMT_WuJing);
  }
  override EndFightPlay(keepStage = false) {
    this.hasAbandoned = GlobalRef.s_Combat.disContinue;
    super.EndFightPlay(keepStage);
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    const { thecode, win } = result;
    if (thecode && !(win && SETTLED_SILENTLY.includes(thecode))) return;
    if (this.hasAbandoned) this.CloseRelativeLay();
    else if (win) GlobalRef.s_WuJingMgr.waveWon();
    else super.FightRet(result, instance);
  }
}
