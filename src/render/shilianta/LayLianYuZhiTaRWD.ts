/** Goals and rewards of the purgatory tower. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TowerAct } from '#logic/entity/towers';
import { CmnTable } from '#logic/tables/CmnTable';
import { TowerTargets } from './TowerTargets';

/**
 * Gives `TowerTargets` the goal table, the player's progress and the request that claims a reward.
 */
export class LayLianYuZhiTaRWD extends TowerTargets {
  protected get targets() {
    return CmnTable.GetLBList('shiliantaHtarget_cp');
  }
  protected get reached() {
    // `targetindex` becomes `taken`, the name that the trial tower's page uses for its own
    // `index`.
    const { topfloor, targetindex: taken } = GlobalRef.m_TowerLianYu.myInfo;
    return { topfloor, taken };
  }
  protected take() {
    this.send2svr('16.63', { querytype: TowerAct.target });
  }
}
