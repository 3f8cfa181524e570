/** Summons of the spring festival, with a choice of featured heroes. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { ManagerFestSummon } from './ManagerFestSummon';

export class MgrDianJiang extends ManagerFestSummon {
  static override readonly page = { group: Group.AD_XinChunAc, kind: Kind.AC_DianJiang1 };

  constructor() {
    super('chooseDJ');
  }
}
