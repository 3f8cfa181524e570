/** Preparation for a fight in the peach orchard. */

import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Row } from '#logic/tables/CmnTable';
import { TowerFight } from '../shilianta/TowerFight';
import { foesOf } from '../windows/FightWindow';

/**
 * Works on the row of one peach, which `MgrArmyFlag.pick` passes to `OpenLay`.
 */
export class LayArmyFlagFight extends TowerFight<Row<'pantao_cp'>> {
  protected override readonly lineUp = CardFormatDefine.CardFormatDefine_Normal;
  protected override get editor() {
    return GlobalRef.s_FormationMgr;
  }

  protected shown() {
    const { order, insId: insid, rwd, recommandCP: power } = this.m_Data!;
    return {
      title: `第${order}颗桃`,
      insid,
      foe: { ...foesOf(insid), power },
      rewards: thingsOf(rwd),
      lineUp: this.lineUp,
    };
  }
  protected fight() {
    // The request counts peaches from 1, as `order` does, whereas the `peachindex` that
    // `MgrArmyFlag` receives is a place counted from 0. The first peach is thus requested as 1 but
    // stored as 0.
    const { treeIndex: treeindex, order: peachindex } = this.m_Data!;
    this.send2svr('7.24', { treeindex, peachindex });
  }
}
