/** Battlefield for fights between players in the guild war. Returns to the map afterwards. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../../battle/FProcMgr';

export class CombatFieldClanBattle extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_ClanBattleMgr;
    this.playsOn(InsMapType.IMT_ClanBattle);
  }
}
