/** Packs of the carnival that change daily. */

import { TimerOfSvr } from '#utils/TimerOfSvr';
import { PackAct } from '../allAct/PackAct';

export class MgrDayRecharge extends PackAct {
  static override readonly page = '61.166';

  protected override get endsAt(): number {
    return TimerOfSvr.GetNextDayTime(false);
  }
}
