/** Everyone who has reached a goal, in order. */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { FirstsAsk } from '#logic/entity/firsts';
import type { pbChartAchPlayerInfo } from '#netData';
import { playerName } from '#utils/playerName';
import { StrUtils } from '#utils/StrUtils';
import { timeAgo } from '#utils/timeAgo';
import type { Ranked } from '../runtime/runtime/RankRow';
import { ownRow } from '../windows/own';
import { type Ranking, RankingWindow } from '../windows/RankingWindow';

interface Achievement {
  id: number;
  title: string;
}

export class PanelAchievers extends RankingWindow<Achievement> {
  private achievers: readonly pbChartAchPlayerInfo[] = [];

  protected override takes(): Takes {
    return {
      '28.3': ({ chartachindex, playerinfos }) => {
        // A reply may belong to a goal whose window was open before this one; its list must not
        // appear under the current title.
        if (chartachindex !== this.m_Data?.id) return;
        this.achievers = playerinfos;
        this.redraw();
      },
    };
  }
  override BeforeTurnOn() {
    // The same window serves all goals, so the list of the last one is dropped before the first
    // drawing.
    this.achievers = [];
    super.BeforeTurnOn();
  }
  override Opened() {
    super.Opened();
    this.send2svr('28.1', { opttype: FirstsAsk.achievers, chartachindex: this.m_Data!.id });
  }

  protected shown(): Ranking {
    const rows = this.achievers.map(rowOf);
    // The player's row is taken from the list if he is on it. Otherwise he gets one with rank 0,
    // his current level and no time.
    const own = rows.find(({ player }) => player === LoginDefine.s_LoginOnlyID);
    const unlisted = ownRow({ rank: 0, note: StrUtils.ToLev(GlobalData.MyLev()), value: '' });
    return { title: this.m_Data!.title, rows, own: own ?? unlisted };
  }
}

/**
 * Ranks aren't sent: the order of the list decides them, so the entry at index 0 gets rank 1. The
 * function is passed straight to map, which supplies the index.
 */
function rowOf(one: pbChartAchPlayerInfo, at: number): Ranked {
  const { playername, playerlevel, timetick, headid, playeronlyid } = one;
  return {
    rank: at + 1,
    name: playerName(playername),
    note: StrUtils.ToLev(playerlevel),
    value: timeAgo(timetick),
    head: headid,
    player: playeronlyid,
  };
}
