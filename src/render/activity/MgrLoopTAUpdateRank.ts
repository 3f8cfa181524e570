/** Ranking of the recurring adventure event. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { AllAct } from './allAct/AllAct';

export class MgrLoopTAUpdateRank extends AllAct {
  static override readonly page = { group: Group.AD_LIMIT, kind: Kind.AC_LoopMaoxianrank };
}
