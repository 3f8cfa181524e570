/** Battlefield of friendly fights. They have no result screen: a message names the winner. */

import { InsMapType } from '#enmu/InsMapType';
import { LT } from '#utils/StrUtils';
import { FProcMgr } from '../battle/FProcMgr';
import { TipMsg } from '../tips/TipMsg';

const HAS_WON = 101223;

export class FriendlyField extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_QieCuo);
  }

  override OnPlayFightEnd(wasOpen: boolean) {
    const winner = this.m_Info?.win ? this.GAttName() : this.GTarName();
    super.OnPlayFightEnd(wasOpen);
    if (wasOpen) TipMsg.message(winner + LT(HAS_WON));
  }
}
