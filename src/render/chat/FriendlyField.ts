/** Battlefield of friendly fights. They have no result screen: a message names the winner. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { FProcMgr } from '../battle/FProcMgr';
import { TipMsg } from '../tips/TipMsg';

const HAS_WON = 101223;

export class FriendlyField extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_QieCuo);
  }

  /** Players who challenge a friend from their list return to it. */
  override SetFight(...fight: Parameters<FProcMgr['SetFight']>) {
    const { s_FriendMgr } = GlobalRef;
    this.Lay2OpenOnEnd = s_FriendMgr.isOpen ? s_FriendMgr : undefined;
    super.SetFight(...fight);
  }

  override OnPlayFightEnd(wasOpen: boolean) {
    const winner = this.m_Info?.win ? this.GAttName() : this.GTarName();
    super.OnPlayFightEnd(wasOpen);
    if (wasOpen) TipMsg.message(winner + LT(HAS_WON));
  }
}
