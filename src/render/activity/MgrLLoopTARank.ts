/** Ranking of the recurring expedition event. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { AllAct } from './allAct/AllAct';

export class MgrLLoopTARank extends AllAct {
  static override readonly page = { group: Group.AD_LIMIT, kind: Kind.AC_XunlongRank };
}
