/** Summons of legendary heroes, with a choice of the featured hero. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { activities } from '#logic/entity/activities';
import { type Views, view } from '#views';
import { EventClock } from '../../activity/EventClock';
import { MgrSingleActBase } from '../../activity/MgrSingleActBase';
import { SummonBoard } from './SummonBoard';

/**
 * Hosts a `SummonBoard` on a page of its own and adds a countdown. The board takes its goals from
 * this fixed activity, whereas the countdown ends with the activity in `m_MainLB`. Each redraw
 * fills the board and starts the clock again, and closing the page stops it.
 */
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
  private readonly clock = new EventClock();

  constructor() {
    super(view('zhaohuan61'));
  }
  protected override listeners() {
    return [this.board];
  }

  protected override get followed() {
    return this.board.followed;
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
  }
  DrawUI() {
    this.board.draw();
    // Without a row in `m_MainLB`, the end of activity 0 is looked up.
    this.clock.start(this.uiView!.labTickAct, activities.endOf(this.m_MainLB?.mainID ?? 0));
  }
}
