/** Preparation for a floor of the Tower of Babel. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { floorName } from '../runtime/towers/TowerFloor';
import { foesOf } from '../windows/FightWindow';
import { TowerFight } from './TowerFight';

/**
 * Fills the shared `TowerFight` window from a row of the prize table and leaves starting the fight
 * to `m_TowerTongTian`.
 */
export class LayTongTianView extends TowerFight<Row<'tongtianprize_cp'>> {
  protected shown() {
    // `recommandCP` becomes `power` and is written after the spread of `foesOf`, so it wins over a
    // `power` from there.
    const { index, insID: insid, rwd4Com, recommandCP: power } = this.m_Data!;
    return {
      title: floorName(index),
      insid,
      foe: { ...foesOf(insid), power },
      rewards: thingsOf(rwd4Com),
      rewardsTitle: '首次通过',
      lineUp: this.lineUp,
    };
  }
  protected fight() {
    GlobalRef.m_TowerTongTian.QueryNextFight();
  }
}
