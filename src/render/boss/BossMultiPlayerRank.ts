/** Damage ranking of a boss, with rewards if the boss has any for ranks. */

import { BossForAll } from '#logic/entity/bosses';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbReturnBossDamageRank } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { ownAmong } from '../windows/own';
import { prizeBands, type Ranking, RankingWindow } from '../windows/RankingWindow';

const TITLE = '伤害排行';

export class BossMultiPlayerRank extends RankingWindow<pbReturnBossDamageRank> {
  protected shown(): Ranking {
    const { bosstype, bossindex, mydamage, cellinfos } = this.m_Data!;
    // Ranks come from the position in the list, so cellinfos must already be in ranking order;
    // index 0 becomes rank 1.
    const rows = cellinfos.map((info, at) => ({
      rank: at + 1,
      name: playerName(info.playername),
      value: StrUtils.ShowCoinStr(info.damageval),
      head: info.headid,
      frame: info.frameid,
      player: info.playeronlyid,
    }));
    // The player's own damage arrives separately as mydamage. It is passed with rank 0, which no
    // listed row can have.
    const own = ownAmong(rows, { rank: 0, value: StrUtils.ShowCoinStr(mydamage) });
    // Other boss types end here with a plain ranking; prize bands are looked up for the
    // multiplayer boss alone.
    if (bosstype !== BossForAll.MANY) return { title: TITLE, rows, own };
    const bands = GetLB('mbossrank_cp').where({ bossIndex: bossindex });
    const prizes = prizeBands(bands.map(({ rank, rwds }) => [rank, rwds]));
    return { title: TITLE, rows, own, prizes, when: '打倒他后寄到信箱' };
  }
}
