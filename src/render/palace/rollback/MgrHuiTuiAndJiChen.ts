/** The page of the palace on which heroes go back to fewer stars; it has two pages of its own. */

import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { RTNav } from '../../runtime/runtime/RTNav';

const PAGE = 2;
/** The page's own tabs. */
const [LIMITED, PLAIN] = [0, 1];

export class MgrHuiTuiAndJiChen extends MgrCmn<Views['HuiTuiJiChen']> {
  override readonly opensWith = FunctionID.FID_Huitui;
  constructor() {
    super(view('HuiTuiJiChen'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardOper', PAGE, this, 'boxContent', GlobalRef.s_ShenDian);
  }
  get ui() {
    return this.uiView;
  }
  /** Opens the way back that is there: the limited one in the server's first weeks. */
  openWay() {
    const { s_NewSvrCardRecovery: limited, s_CardRecovery: plain } = GlobalRef;
    (limited.isThere ? limited : plain).TurnOn();
  }

  override Opened() {
    const { tabHuiTuiJiChen } = this.uiView!;
    const first = GlobalRef.s_NewSvrCardRecovery.isThere ? LIMITED : PLAIN;
    if (tabHuiTuiJiChen.selectedIndex < 0) tabHuiTuiJiChen.selectedIndex = first;
  }
  override Closed() {
    this.uiView!.tabHuiTuiJiChen.selectedIndex = -1;
  }
}
