/**
 * Battlefield for fights in the guild war, against players and guards. Returns to the map
 * afterwards.
 */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../../battle/FProcMgr';
import type { FightRecord } from '../../battle/fightRecord';

export class CombatFieldClanBattle extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_ClanBattleMgr;
    this.playsOn(InsMapType.IMT_ClanBattle);
  }

  /** Automatic attacks on guards are skipped: the player stays on the map, where they go on. */
  override SetFight(...fight: Parameters<FProcMgr['SetFight']>) {
    this.SkipFight = isAgainstGuards(fight[0]) && GlobalRef.s_ClanBattleMgr.attacksGuards;
    super.SetFight(...fight);
  }
  override FightRet(...result: Parameters<FProcMgr['FightRet']>) {
    if (!this.SkipFight) super.FightRet(...result);
  }
  override GTarName(record = this.m_Info): string {
    return record && isAgainstGuards(record) ? '守卫' : super.GTarName(record);
  }
}

const isAgainstGuards = ({ rightside }: FightRecord) => !rightside?.onlyid;
