/** Damage ranking of this evening's bounty hunt, with the rewards for ranks. */

import { CmnTable } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { ownAmong } from '../windows/own';
import { prizeBands, type Ranking, RankingWindow } from '../windows/RankingWindow';
import { hunt } from './hunt';

/**
 * Turns the shared `hunt` state into the plain data that `RankingWindow` shows: rows from
 * `hunt.best`, the player's own entry and prize bands from a table. It stores nothing itself, so
 * the result reflects `hunt` at the moment `shown` is called.
 */
export class TipsRewardBossRank extends RankingWindow {
  protected shown(): Ranking {
    // The rank is the position plus 1, so `hunt.best` has to be in ranking order already.
    const rows = hunt.best.map(({ simpleinfo, damage }, at) => ({
      rank: at + 1,
      name: playerName(simpleinfo!.myname),
      value: StrUtils.ShowCoinStr(damage),
      head: simpleinfo!.headId,
      frame: simpleinfo!.headframeid,
      player: simpleinfo!.onlyId,
    }));
    // A negative rank becomes 0, the value `hunt` uses for no rank.
    const own = ownAmong(rows, {
      rank: Math.max(0, hunt.rank),
      value: StrUtils.ShowCoinStr(hunt.damage),
    });
    const bands = CmnTable.GetLBList('rewardbossrank_cp');
    const prizes = prizeBands(bands.map(({ rank, prize }) => [rank, prize]));
    return { title: '伤害排行', rows, own, prizes, when: '散场后寄到信箱' };
  }
}
