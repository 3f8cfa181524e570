/** Ranking and prizes of the city championship. */

import { championshipPlace } from '#logic/entity/bots';
import { prizesOf } from '#logic/entity/championships';
import type { pbClChartSingle, pbClQueryChart } from '#netData';
import { playerName } from '#utils/playerName';
import { ownAmong, ownPowerNote } from '../windows/own';
import { powerNote, prizeBands, RankingWindow } from '../windows/RankingWindow';

/**
 * Maps the server's chart to ranking rows, looks up the player's own row, and adds prize bands
 * read from a table.
 */
export class LayGuanJunRank extends RankingWindow<pbClQueryChart> {
  protected shown() {
    // The order of the entries matters: one with rank 0 takes its position instead, so the third
    // entry gets rank 3.
    const { infos } = this.m_Data!;
    const points = (count: number) => `${count}分`;
    const rows = infos.map(championshipPlace).map((info: pbClChartSingle, at) => ({
      rank: info.rank || at + 1,
      name: playerName(info.name),
      note: powerNote(info.lev, info.fightscore),
      value: points(info.championpoint),
      head: info.headId,
      frame: info.headframeid,
      player: info.onlyid,
    }));
    // Needs the finished rows as input. The second argument has rank 0 and '--' where a row has
    // points.
    const own = ownAmong(rows, { rank: 0, note: ownPowerNote(), value: '--' });
    const bands = prizesOf('guanjunprize_cp_utf8');
    return {
      title: '冠军赛排行',
      rows,
      own,
      prizes: prizeBands(bands.map(({ index, showRwd }) => [index, showRwd])),
      when: '奖励每日21:00通过邮件发放',
    };
  }
}
