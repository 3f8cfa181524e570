/** The page of the palace on which heroes go back to fewer stars; it has two pages of its own. */

import { FunctionID } from '#enmu/FunctionID';
import { LimitHuiTuiDef } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { rollbackOf } from '#logic/entity/rollback';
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
  /** Opens the way back that is there for a hero: the limited one in the server's first weeks. */
  openWay(hero: EntityCard) {
    const { s_NewSvrCardRecovery: limited, s_CardRecovery: plain } = GlobalRef;
    const isLimited = limited.isThere && rollbackOf(hero.Data.record, LimitHuiTuiDef.LHTD_LIMIT);
    (isLimited ? limited : plain).openWith(hero);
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
