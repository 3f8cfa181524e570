/** Ranking of the trial tower by floor, then by number of rounds. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { playerName } from '#utils/playerName';
import { floorName } from '../runtime/towers/TowerFloor';
import { ownAmong } from '../windows/own';
import { RankingWindow } from '../windows/RankingWindow';

/** Type of this tower's achievements in `paihangchengjiu_cp`. */
const ACHIEVEMENTS = 2;

/**
 * The order of `TowerInfo` is taken as the ranking: ranks are positions counted from 1, and
 * nothing is sorted here.
 */
export class LayShiLianTaRank extends RankingWindow {
  protected shown() {
    const { TowerInfo, myInfo } = GlobalRef.m_TowerMgr;
    const rows = TowerInfo.map(
      ({ name, record, round, headId: head, headframe: frame, onlyid: player }, at) => ({
        rank: at + 1,
        name: playerName(name),
        note: `用了${round}回合`,
        value: floorName(record),
        head,
        frame,
        player,
      }),
    );
    // Rank 0 can't be mistaken for a listed place, and the floor comes from the player's own
    // progress rather than from the list.
    const own = ownAmong(rows, { rank: 0, value: floorName(myInfo.topfloor) });
    // Wrapped in a function so that the achievements open only when it is called.
    const firsts = () => GlobalRef.s_RankRwdMgr.openWithType(ACHIEVEMENTS);
    return { title: '试炼塔排行', rows, own, firsts };
  }
}
