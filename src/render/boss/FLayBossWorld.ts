/** The field of the world bosses. Whoever attacks one has done something for the city, whether he falls or not. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import type { Instance } from '../battle/MgrFightRec';

export class FLayBossWorld extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_WBoss;
    this.playsOn(InsMapType.IMT_WordBoss);
  }

  protected override endScreen() {
    return this.victory;
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    super.FightRet({ ...result, win: true }, instance);
  }
}
