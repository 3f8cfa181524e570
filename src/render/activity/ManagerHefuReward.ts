/** The single gift for all players when two cities merge. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { OneGift } from './allAct/OneGift';

export class ManagerHefuReward extends OneGift {
  static override readonly page = { group: Group.AD_MERAGESVR, kind: Kind.AC_MERGE_REWARD };
}
