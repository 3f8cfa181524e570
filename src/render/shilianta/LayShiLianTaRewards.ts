/** Goals and rewards of the trial tower. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TowerAct } from '#logic/entity/towers';
import { CmnTable } from '#logic/tables/CmnTable';
import { TowerTargets } from './TowerTargets';

/**
 * Gives `TowerTargets` the goal table, the player's progress and the request that claims a reward.
 */
export class LayShiLianTaRewards extends TowerTargets {
  protected get targets() {
    return CmnTable.GetLBList('towertarget_cp');
  }
  protected get reached() {
    // `index` counts as `taken` here, not as a floor; the floor reached is `topfloor`.
    const { topfloor, index: taken } = GlobalRef.m_TowerMgr.myInfo;
    return { topfloor, taken };
  }
  protected take() {
    this.send2svr('16.24', { querytype: TowerAct.target });
  }
}
