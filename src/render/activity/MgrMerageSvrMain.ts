/** Window of the event for merged cities. Its icon shows the remaining time. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { view } from '#views';
import { ManagerActFrame } from './ManagerActFrame';
import { briefly } from './timeLeft';

/**
 * Extends `ManagerActFrame` with a countdown that runs independently of the window: each
 * `updateActState` restarts it from the group's end time, and `showTime` writes the remaining time
 * to the icon.
 */
export class MgrMerageSvrMain extends ManagerActFrame {
  override readonly MainID = [ActivityDefine.AD_MERAGESVR];
  override readonly ButtonID = ButtonIdDefine.BID_HeFuAC;
  override readonly RdType = RedEm.RedEm_Jineng8;

  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('Hefuzhu'));
  }

  override updateActState() {
    super.updateActState();
    // Stops the old countdown before the early return, so that none goes on when the group has no
    // end time.
    this.clock.EndRun();
    const end = activities.group(ActivityDefine.AD_MERAGESVR)?.endtime;
    if (!end) return;
    this.clock.ListenFun = handler(this, this.showTime);
    // `endtime` is in seconds and the timer takes milliseconds: an end of 1000 at server time
    // 940000 gives 60000. An end in the past gives 0 instead of a negative time.
    this.clock.StartRun(Math.max(0, end * 1000 - serverNow()));
  }
  private showTime(left: number) {
    // The label of this icon is addressed by the id of another one.
    GlobalRef.s_ActIcons.SetTimeEnd(ButtonIdDefine.BID_XinFu, briefly(left));
  }
}
