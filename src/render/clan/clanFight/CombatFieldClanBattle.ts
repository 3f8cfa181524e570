/** The field on which players of the guild war fight each other; after it the sea comes back. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../../battle/FProcMgr';

export class CombatFieldClanBattle extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_ClanBattleMgr;
    this.playsOn(InsMapType.IMT_ClanBattle);
  }
}
