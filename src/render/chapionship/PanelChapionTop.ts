/** A championship has ended: its best three, and when it was. */

import { mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { StageMgr } from '../StageMgr';
import { PanelChapionTop3 } from './PanelChapionTop3';

/** The level from which on a player sees it. */
const LEVEL = 1052;
const FORMAT = '比赛时间：[yy]-[momo]-[dd] [hh]:[mm]';

export class PanelChapionTop extends PanelChapionTop3 {
  protected override title = '冠军诞生';

  protected override takes(): Takes {
    return { GoResetLogin: () => mainTimer.clear(this, this.OpenLay) };
  }

  /** At once on the championship's page, elsewhere as soon as he looks at nothing else. */
  OpenLay() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Guanjunsai);
    if (!isOpen || GlobalData.MyLev() < GlobalID.getVal(LEVEL)) return;
    if (GlobalRef.s_GJSMgr.isOpen || StageMgr.GetMe().isCalm) this.TurnOn();
    else mainTimer.once(SECOND, this, this.OpenLay);
  }
  override Draw() {
    super.Draw();
    const { starttime = 0 } = GlobalRef.s_GJSMgr.champions ?? {};
    this.uiView!.labLeft.text = chinaDate(FORMAT, starttime * 1000);
  }
}
