/** Damage ranking and prizes of a guild boss. */

import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stClanBossDamageDB_rank } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import type { Ranked } from '../runtime/runtime/RankRow';
import { ownAmong } from '../windows/own';
import { prizeBands, type Ranking, RankingWindow } from '../windows/RankingWindow';

/**
 * `infos` must already be in ranking order, because ranks are taken from positions and nothing
 * here sorts by damage.
 */
interface BossRanking {
  boss: Row<'banghuiboss_cp'>;
  infos: readonly stClanBossDamageDB_rank[];
}

/**
 * Supplies only the contents; `RankingWindow` does the displaying. The player's own entry is
 * picked from the finished rows, with rank 0 and value 0 passed for when he isn't among them.
 */
export class TipsClanBossRank extends RankingWindow<BossRanking> {
  protected shown(): Ranking {
    const { infos, boss } = this.m_Data!;
    const rows = infos.map(rankedOf);
    const bands = GetLB('banghuibossrank_cp').where({ bossID: boss.id });
    return {
      title: '伤害排行',
      rows,
      own: ownAmong(rows, { rank: 0, value: 0 }),
      prizes: prizeBands(bands.map(({ rank, rwds }) => [rank, rwds])),
      when: '打倒他以后发放',
    };
  }
}

/**
 * Positions count from 0 and ranks from 1, so the entry at position 0 gets rank 1. For the killer,
 * the note about the last blow replaces the level.
 */
function rankedOf(info: stClanBossDamageDB_rank, at: number): Ranked {
  return {
    rank: at + 1,
    name: playerName(info.szname),
    note: info.killer ? '最后一击' : StrUtils.ToLev(info.lev),
    value: StrUtils.ShowCoinStr(info.damage),
    head: info.headId,
    player: info.ownerId,
  };
}
