/** Heroes of legend: the player says whom he wants to meet, and calls until he comes. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import { serverNow } from '#utils/player';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Views, view } from '#views';
import { MgrSingleActBase } from '../../activity/MgrSingleActBase';
import { GetTimeShowMod } from '../../activity/timeLeft';
import { SummonBoard } from './SummonBoard';

const GOALS = 140;

export class MgrLegendSummon extends MgrSingleActBase<Views['zhaohuan61']> {
  override readonly MainID = [ActivityDefine.AD_LegendSummon];
  override readonly ButtonID = ButtonIdDefine.BID_LegendSummon;
  override readonly RdType = RedEm.RedEm_LegendSummon;

  private readonly board = new SummonBoard(
    this,
    () => GOALS,
    { rules: 201177, gifts: 201180, nobody: 201182 },
    'legendSummonChs',
  );
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true);

  constructor() {
    super(view('zhaohuan61'));
  }
  protected override listeners() {
    return [this.board];
  }

  override CanOpen(): boolean {
    return this.actIsOpen && super.CanOpen();
  }
  override Opened() {
    super.Opened();
    this.board.open();
  }
  override Closed() {
    super.Closed();
    this.clock.EndRun();
  }
  DrawUI() {
    this.board.draw();
    const { begintime, duretime } = this.m_Info;
    if (!begintime) return;
    this.clock.ListenFun = handler(this, this.showTime);
    this.clock.StartRun(Math.max(0, (begintime + duretime * DAY) * 1000 - serverNow()));
  }
  private showTime(left: number) {
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(this.uiView!.labTickAct, { text: str, state: !isShort });
  }
}
