/** Battlefield of ranked matches. The result arrives with the fight and is shown afterwards. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { stReturnDuanweiBattleResult } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import { LayCFFRet } from './LayCFFRet';

export class FLayChaoFan extends FProcMgr {
  private result: stReturnDuanweiBattleResult | undefined;

  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_KingRoad;
    this.playsOn(InsMapType.IMT_WuDaoHui);
  }

  /**
   * The result is stored before playback starts, because `FightRet` needs it once the fight is
   * over. The fight record must be part of it.
   */
  fight(result: stReturnDuanweiBattleResult) {
    this.result = result;
    GlobalRef.s_HandleFight.PlayOwn(result.fightresult!, result.prizes);
  }

  protected override endScreen() {
    return LayCFFRet.getMe();
  }
  override FightRet() {
    this.CloseRelativeLay(false);
    if (this.result) LayCFFRet.getMe().showRet(this.result);
    // Forgotten once shown, so a later `FightRet` without a new `fight` doesn't bring up the old
    // result.
    this.result = undefined;
  }
}
