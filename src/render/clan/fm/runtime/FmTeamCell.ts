/** A sealing in the list of those the player can help with. */

import { Box, type Button, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CIRCLE, timeLeft } from '#logic/entity/guildSealing';
import type { pbGuildFengMoCell, pbGuildFengMoGroup } from '#netData';
import { serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { TipsFmRwds } from '../TipsFmRwds';

export interface ShownCircle {
  ins: pbGuildFengMoGroup;
  leader: pbGuildFengMoCell;
  /** The player's place in it. */
  self: pbGuildFengMoCell | undefined;
  /** Whether it has ended, or its reward was claimed, since the list was opened. */
  isGone: boolean;
}

const [RUNS, DONE] = ['#cb192b', '#29794f'];

export class FmTeamCell extends Box {
  created() {
    const buttons = { ast: this.join, got: this.claim, detail: this.explain };
    const box = this.getChildByName('boxBtn')!;
    // The keys are the names of the buttons in `boxBtn`. The handlers are set once and read
    // `circle` at the tap, so they fit whichever sealing the row shows then.
    for (const [name, act] of Object.entries(buttons)) {
      box.getChildByName<Button>(name)!.clickHandler = handler(this, act);
    }
  }

  private get circle(): ShownCircle {
    return this.dataSource;
  }
  private join() {
    GlobalRef.s_fm.reqJoin(this.circle.leader.onlyid);
  }
  private claim() {
    GlobalRef.s_fm.reqRwd(this.circle.leader.onlyid);
  }
  private explain() {
    TipsFmRwds.getMe().open(this.circle);
  }

  protected override showData(circle: ShownCircle | null) {
    if (!circle) return;
    const { ins, leader, self, isGone } = circle;
    const { headid: headId, headframe: frameId, level, playername, combatscore } = leader.showinfo!;
    // Someone who isn't in the sealing counts, too, or he would have no button to join. With 3
    // rewarded helps, a player whose cell says 4 sees `asted` instead of the buttons.
    const counts = !self || self.dailyassisttimes <= GlobalRef.s_fm.timeAstDay;
    this.fillChildren({
      person: { dataSource: { id: leader.onlyid, headId, frameId, level } },
      name: playerName(playername),
      might: LT(100303) + StrUtils.ToPower(combatscore),
      count: isGone ? '' : `${ins.cellinfos.length}/${CIRCLE}`,
      ex: { visible: !!self && counts },
      asted: { visible: !counts },
      boxBtn: { visible: counts && !isGone },
    });
    // The clock and the choice of buttons are left to `loop`, so a new row is complete at once and
    // not after the next second.
    this.loop();
  }

  /** Updates everything that depends on the time. */
  loop() {
    const { ins, self, isGone } = this.circle;
    // A row that is gone is treated as ended, whatever time its last known data would leave.
    const left = isGone ? 0 : timeLeft(ins, serverSeconds());
    const clock = TimerOfSvr.FmtDateMs('[hh]:[mm]:[ss]', left * 1000, true);
    this.fillChildren({
      time: {
        text: isGone ? '已经结束' : clock,
        color: left ? RUNS : DONE,
      },
    });
    const box = this.getChildByName('boxBtn')!;
    const [ast, detail, got] = ['ast', 'detail', 'got'].map((name) => {
      return box.getChildByName<Button>(name)!;
    });
    // At most one of the three shows. With 40 seconds left it is `ast` for a stranger and `detail`
    // for a helper. At 0 the helper gets `got` without any message from the server, and the
    // stranger gets none.
    ast!.visible = !self && left > 0;
    detail!.visible = !!self && left > 0;
    got!.visible = !!self && !left;
    got!.disabled = !!self?.isawardgot;
  }
}
