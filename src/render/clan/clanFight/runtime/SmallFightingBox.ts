/** A fight at the selected island with its remaining time. */

import { Box, handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Duel } from '../War';

export class SmallFightingBox extends Box {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[mm]:[ss]');

  created() {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  protected override showData(duel: Duel | null) {
    // Has to come before the null check, or the countdown of the last duel would go on writing its
    // time into an emptied box.
    this.timer.EndRun();
    if (!duel) return;
    // Each side gets just a headId, without the player's id, name or strength.
    this.fillChildren({
      headLeft: { dataSource: { headId: duel.fightPlayer.headid } },
      headRight: { dataSource: { headId: duel.defense.headid } },
    });
    this.timer.StartRun(GlobalRef.s_ClanBattleMgr.getPlayerLeftTime(duel.fightPlayer).leftTime);
  }
  /**
   * The milliseconds aren't needed, as the timer passes the finished text along.
   */
  private drawTime(_ms: number, text: string) {
    this.fillChildren({ time: text });
  }
}
