/** Battlefield of the gem dungeon. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from '../../battle/FProcMgr';
import type { Instance } from '../../battle/MgrFightRec';

export class GemInsField extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_GemIns;
    this.playsOn(InsMapType.IMT_Gem);
  }

  protected override get victory() {
    return classOf('PanelGemInsRet').getMe();
  }

  /** After a defeat, stop today's reminder. */
  override FightRet(result: pbQueryFightResultRet, instance: Instance) {
    // An answer with a nonzero code is no defeat, so it leaves the reminder on. Setting tip stores
    // the choice and rechecks the red dots at once, before the inherited handling goes on.
    if (!result.thecode && !result.win) GlobalRef.s_GemIns.tip = false;
    super.FightRet(result, instance);
  }
}
