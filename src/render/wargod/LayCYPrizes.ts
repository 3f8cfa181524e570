/** Winners of the last war god season, and the prizes. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { prizeBands, type Ranking, RankingWindow } from '../windows/RankingWindow';
import { groupName } from './warGodMatches';

/**
 * Ranks the supreme champions of the last season by score and passes them, with the prize table,
 * to the shared ranking window.
 */
export class LayCYPrizes extends RankingWindow {
  protected shown(): Ranking {
    // A group without a champion yields an empty list, which flatMap drops, so there are 0 to 3
    // rows.
    const champions = [0, 1, 2].flatMap((group) => GlobalRef.s_KF_GodFight.championOf(group) ?? []);
    // Has to come before the rows are built, because the rank is the position in this order plus
    // 1.
    champions.sort((a, b) => b.scoreval - a.scoreval);
    const rows = champions.map(
      ({ name, belongtype, headid: head, headframe: frame, scoreval }, at) => ({
        rank: at + 1,
        name: playerName(name),
        note: groupName(belongtype),
        head,
        frame,
        value: StrUtils.ToPower(scoreval),
      }),
    );
    const prizes = CmnTable.GetLBList('godfightprize_cp_utf8').map(
      ({ place, rwd }): [number, string] => [place, rwd],
    );
    return {
      title: '武神坛排行',
      rows,
      prizes: prizeBands(prizes),
      when: '赛季结束后寄到信箱',
    };
  }
}
