/** Ranking and prizes of the cross-server championship. */

import { faceOf, ladderBot } from '#logic/entity/bots';
import { prizesOf } from '#logic/entity/championships';
import type { stReturnCrsChampionRank } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { ownAmong, ownPowerNote } from '../../windows/own';
import { prizeBands, RankingWindow } from '../../windows/RankingWindow';

/**
 * Filled in two ways by MgrKFGuanjunRace: its button opens the window with a ranking, and each new
 * state of the championship updates it while it is open.
 */
export class MgrKFGuanjunRank extends RankingWindow<stReturnCrsChampionRank> {
  protected shown() {
    const { rankInfos: infos } = this.m_Data!;
    const points = (count: number) => `${count}分`;
    // A rank of 0 is replaced by the place in the list: the fourth row, i = 3, gets 4. Name, power
    // and face of a bot come from the ladder's table where it has them, and its player id is 0.
    const rows = infos.map(
      ({ robot, ullOnlyId: id, szName, headId, headframeid, scoreVal, nVal, rank }, i) => {
        const bot = robot ? ladderBot(id) : undefined;
        return {
          rank: rank || i + 1,
          name: bot?.name ?? playerName(szName),
          note: `战力 ${StrUtils.ToPower(bot?.cp ?? scoreVal)}`,
          value: points(nVal),
          head: bot ? faceOf(bot) : headId,
          frame: headframeid,
          player: bot ? 0 : id,
        };
      },
    );
    const own = ownAmong(rows, { rank: 0, note: ownPowerNote(), value: '--' });
    const bands = prizesOf('kuafuguanjunprize_cp_utf8');
    // The bands need pairs of index and prize, so each row of the prize table is reduced to these
    // two.
    const prizes = prizeBands(bands.map(({ index, showRwd }) => [index, showRwd]));
    return { title: '跨服冠军赛排行', rows, own, prizes, when: '每周日21:00通过邮件发放' };
  }
}
