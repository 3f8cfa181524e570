/** Who has come highest in the trial tower; of two on the same floor, who took fewer rounds. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { playerName } from '#utils/playerName';
import { floorName } from '../runtime/towers/TowerFloor';
import { RankingWindow } from '../windows/RankingWindow';
import { ownRank } from './ownRank';

export class LayShiLianTaRank extends RankingWindow {
  protected shown() {
    const { TowerInfo, myInfo } = GlobalRef.m_TowerMgr;
    const rows = TowerInfo.map(({ name, record, round, headId: head, onlyid: player }, at) => ({
      rank: at + 1,
      name: playerName(name),
      note: `用了${round}回合`,
      value: floorName(record),
      head,
      player,
    }));
    return { title: '试炼塔排行', rows, own: ownRank(rows, myInfo.topfloor) };
  }
}
