/** Battlefield of the fights for towns. The result arrives together with the record. */

import { InsMapType } from '#enmu/InsMapType';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbSFFightRet } from '#netData';
import { FProcMgr } from '../battle/FProcMgr';
import { JieDouListPanel } from './JieDouListPanel';

export class JieDouField extends FProcMgr {
  private result: pbSFFightRet | undefined;

  override MgrInit() {
    this.playsOn(InsMapType.IMT_JieDou);
    this.m_Lay2Open = JieDouListPanel.getMe();
  }
  protected override takes(): Takes {
    return { ...super.takes(), '31.217': this.fight };
  }

  private fight(result: pbSFFightRet) {
    this.result = result;
    GlobalRef.s_HandleFight.PlayOwn(result.result!, result.gotitems);
  }
  override OnPlayFightEnd(wasOpen: boolean) {
    super.OnPlayFightEnd(wasOpen);
    JieDouListPanel.getMe().updateCity(this.result?.city);
    this.result = undefined;
  }
  /** The map reopens with its previous data and requests an update. */
  override CloseRelativeLay(reopen = true) {
    super.CloseRelativeLay(reopen);
    GlobalRef.jieDouManager.refUIMsg();
  }
}
