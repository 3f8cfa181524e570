/** Preparation for a floor of the trial tower, with its monsters and rewards. */

import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { floorName } from '../runtime/towers/TowerFloor';
import { foesOf } from '../windows/FightWindow';
import { TowerFight } from './TowerFight';

/**
 * Offers a fight on a floor not yet won and a sweep on one already won. `isDone` makes that choice
 * for the rewards, the buttons and the action alike, so these always have to agree.
 */
const SWEEP = 100491;
const FIGHT = 100469;

export class LayTrainTower extends TowerFight<Row<'towerprize_cp'>> {
  protected override results(): Results {
    return {
      '16.27': ({ dwRet }) => {
        // Zero means success; after any other result the window stays open.
        if (!dwRet) this.TurnOff();
      },
    };
  }

  /** Floors already won can only be swept. */
  private get isDone(): boolean {
    // With `topfloor` 7, floors up to 7 are done and floor 8 is still to be fought.
    return this.m_Data!.index <= GlobalRef.m_TowerMgr.myInfo.topfloor;
  }

  protected shown() {
    const { index, insID: insid, first4Com, rwd4Com, recommandCP: power } = this.m_Data!;
    // A won floor shows `rwd4Com` without the title for a first victory.
    const { isDone } = this;
    return {
      title: floorName(index),
      insid,
      foe: { ...foesOf(insid), power },
      rewards: thingsOf(isDone ? rwd4Com : first4Com),
      ...(!isDone && { rewardsTitle: '首次通过' }),
      lineUp: this.lineUp,
    };
  }
  override Draw() {
    super.Draw();
    const { btnFormat, btnChlg } = this.uiView!;
    // Sweeping goes without a line-up, so its button disappears.
    btnFormat.visible = !this.isDone;
    btnChlg.label = LT(this.isDone ? SWEEP : FIGHT);
  }
  protected fight() {
    // The fight leaves the window open here, whereas the sweep closes it at once without waiting
    // for a result.
    if (!this.isDone) return GlobalRef.m_TowerMgr.QueryNextFight();
    GlobalRef.m_TowerMgr.sweep(this.m_Data!.index);
    this.TurnOff();
  }
}
