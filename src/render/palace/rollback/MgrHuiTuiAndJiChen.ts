/** The palace page for rollbacks, with a tab for each type. */

import { FunctionID } from '#enmu/FunctionID';
import { LimitHuiTuiDef } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { rollbackOf } from '#logic/entity/rollback';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { RTNav } from '../../runtime/runtime/RTNav';

const PAGE = 2;
/** Indices of the tabs. */
const [LIMITED, NORMAL] = [0, 1];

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
  /** Opens the best rollback available for a hero: the limited one in the player's first weeks. */
  openWay(hero: EntityCard) {
    const { s_NewSvrCardRecovery: limited, s_CardRecovery: plain } = GlobalRef;
    const isLimited = limited.isThere && rollbackOf(hero.Data.record, LimitHuiTuiDef.LHTD_LIMIT);
    (isLimited ? limited : plain).openWith(hero);
  }

  /** Once the limited rollback has ended, there is nothing to choose. */
  override drawLocks() {
    this.uiView!.tabHuiTuiJiChen.visible = GlobalRef.s_NewSvrCardRecovery.isThere;
  }
  override Opened() {
    const { tabHuiTuiJiChen } = this.uiView!;
    const first = GlobalRef.s_NewSvrCardRecovery.isThere ? LIMITED : NORMAL;
    if (tabHuiTuiJiChen.selectedIndex < 0) tabHuiTuiJiChen.selectedIndex = first;
  }
  override Closed() {
    this.uiView!.tabHuiTuiJiChen.selectedIndex = -1;
  }
}
