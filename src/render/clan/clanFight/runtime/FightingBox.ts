/** A fight at an island with its remaining time. */

import { Box, handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Duel } from '../War';

export class FightingBox extends Box {
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  created() {
    this.timer.ListenFun = handler(this, this.drawTime);
  }

  protected override showData(duel: Duel | null) {
    // Ends the previous duel's countdown even when the new data is null, since the box can be
    // given other duels.
    this.timer.EndRun();
    if (!duel) return;
    const { fightPlayer, defense } = duel;
    this.fillChildren({
      boxLeft: { dataSource: fightPlayer },
      boxRight: { dataSource: defense },
    });
    // The time is taken from fightPlayer alone and stands for both sides. It starts after the
    // sides are filled in.
    this.timer.StartRun(GlobalRef.s_ClanBattleMgr.getPlayerLeftTime(fightPlayer).leftTime);
  }
  private drawTime(_ms: number, text: string) {
    this.fillChildren({ time: text });
  }
}
