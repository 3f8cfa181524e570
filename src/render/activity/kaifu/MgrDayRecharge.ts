/** Packs of the carnival that change daily. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { PackAct } from '../allAct/PackAct';

/**
 * Offers packs as PackAct does, but replaces their end with the time that GetNextDayTime gives,
 * since they change daily.
 */
export class MgrDayRecharge extends PackAct {
  static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.hd_zhigou };

  protected override get endsAt(): number {
    return TimerOfSvr.GetNextDayTime(false);
  }
}
