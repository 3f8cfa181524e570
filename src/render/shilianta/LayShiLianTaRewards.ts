/** The targets of the trial tower. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { TowerTargets } from './TowerTargets';

const TAKE = 5;

export class LayShiLianTaRewards extends TowerTargets {
  protected get targets() {
    return CmnTable.GetLBList('towertarget_cp');
  }
  protected get reached() {
    const { topfloor, index: taken } = GlobalRef.m_TowerMgr.myInfo;
    return { topfloor, taken };
  }
  protected take() {
    this.send2svr('16.24', { querytype: TAKE });
  }
}
