/** The limited pass: tasks of the day and the week lead from level to level. */

import { ActivityDefine } from '#enmu/hddef';
import { Pass } from '#enmu/Pass';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { type Taps, type Views, view } from '#views';
import { ActivityPass } from './ActivityPass';

/** Its row among the activities. */
const ACTIVITY = 58;

export class MgrLimitTimeZL extends ActivityPass<Views['zhanling2']> {
  override readonly MainID = [ActivityDefine.AD_LIMITZL];
  protected readonly pass = Pass.LIMITED;
  protected readonly tab = 'limited';

  constructor() {
    super(view('zhanling2'), false);
  }

  /** Whether its activity runs. */
  openCheck(): boolean {
    const since = GlobalRef.s_ActMainMgr.getOATime(ACTIVITY);
    const { stayTime } = GetLB('hdmain_cp_utf8').getDetail(ACTIVITY)!;
    return since > 0 && since < stayTime * DAY * 1000;
  }
  protected override taps(): Taps<'zhanling2'> {
    return { btnAdd: this.OnClickBuyPoints };
  }
}
