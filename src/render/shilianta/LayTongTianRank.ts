/** Ranking of the Tower of Babel. */

import type { Takes } from '#frame/Notice';
import { standings } from '#logic/entity/standings';
import type { stHumanRankInfo, stQueryRank_Ret } from '#netData';
import { playerName } from '#utils/playerName';
import { floorName } from '../runtime/towers/TowerFloor';
import { ownAmong } from '../windows/own';
import { RankingWindow } from '../windows/RankingWindow';

/**
 * Requests the ranking at each opening and keeps the answer in `listed`, from which `shown` builds
 * the rows. The same number marks the request and picks out the matching answer.
 */
const RANKING = 53;

export class LayTongTianRank extends RankingWindow {
  private listed: readonly stHumanRankInfo[] = [];

  protected override takes(): Takes {
    return { '16.2': this.take };
  }
  private take({ _type, info }: stQueryRank_Ret) {
    // Answers for other rankings arrive under the same message and must not replace this list.
    if (_type !== RANKING) return;
    this.listed = info;
    this.redraw();
  }
  override BeforeTurnOn() {
    super.BeforeTurnOn();
    // Emptied before the request, so that old standings don't show while the answer is on its way.
    this.listed = [];
    this.send2svr('16.1', { _type: RANKING });
  }

  protected shown() {
    const rows = this.listed.map(
      ({ szName, guid: player, dwValue, headId: head, headframeid: frame }, i) => {
        return {
          rank: i + 1,
          name: playerName(szName),
          value: floorName(Number(dwValue)),
          head,
          frame,
          player,
        };
      },
    );
    // Listed ranks start at 1, so 0 stays free for this entry.
    const own = ownAmong(rows, { rank: 0, value: floorName(standings.floors.babel) });
    return { title: '通天塔排行', rows, own };
  }
}
