/** Announces the top three of a finished championship. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { chinaDate } from '#utils/chinaDate';
import { StageMgr } from '../StageMgr';
import { PanelChapionTop3 } from './PanelChapionTop3';

/** Minimum level, in the table of global values. */
const LEVEL = 1052;
const FORMAT = '比赛时间：[yy]-[momo]-[dd] [hh]:[mm]';

export class PanelChapionTop extends PanelChapionTop3 {
  protected override title = '冠军诞生';

  /** Opens immediately on the championship's page, elsewhere when no other window is open. */
  OpenLay() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Guanjunsai);
    if (!isOpen || GlobalData.MyLev() < GlobalID.getVal(LEVEL)) return;
    // Otherwise the new champions would lie above the old ones.
    PanelChapionTop3.getMe().TurnOff();
    if (GlobalRef.s_GJSMgr.isOpen) this.TurnOn();
    else StageMgr.GetMe().queue.whenCalm(this, () => this.isNews());
  }
  /** The player may have looked at the champions before there was time for this window. */
  private isNews(): boolean {
    return GlobalRef.s_GJSMgr.champions?.starttime !== PanelChapionTop3.seen;
  }
  override Draw() {
    super.Draw();
    const { starttime = 0 } = GlobalRef.s_GJSMgr.champions ?? {};
    this.uiView!.labLeft.text = chinaDate(FORMAT, starttime * 1000);
  }
}
