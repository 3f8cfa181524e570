/** The field of the guild's boss. Whoever attacks him has done something for his guild, whether he falls or not. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import type { Instance } from '../battle/MgrFightRec';

export class FLayClanBoss extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_ClanBoss;
    this.playsOn(InsMapType.IMT_ClanBoss);
  }

  protected override endScreen() {
    return this.victory;
  }
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    super.FightRet({ ...result, win: true }, instance);
  }
}
