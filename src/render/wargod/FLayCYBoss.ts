/** Battlefield of the war god's boss. */

import { InsMapType } from '#enmu/InsMapType';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import type { Instance } from '../battle/MgrFightRec';
import { LayCYBoss } from './LayCYBoss';
import { LayCYFail } from './LayCYFail';

export class FLayCYBoss extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = LayCYBoss.getMe();
    this.playsOn(InsMapType.IMT_ChiYou);
  }

  /**
   * Chooses the screen after the fight; the one for a defeat is also opened directly by
   * `FightRet`.
   */
  protected override endScreen(hasWon: boolean) {
    return hasWon ? this.victory : LayCYFail.getMe();
  }
  /** Even a defeat gives rewards. */
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    const { thecode, win, res, items } = result;
    // Only a defeat with `thecode` 0 opens the screen here, with `res` listed before `items`. A
    // win or any other code takes the usual way.
    if (thecode || win) super.FightRet(result, instance);
    else LayCYFail.getMe().Open([...res, ...items], instance.id);
  }
}
