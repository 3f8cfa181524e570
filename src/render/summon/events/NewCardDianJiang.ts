/** Summons with the newest hero. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { ManagerFestSummon } from './ManagerFestSummon';

/**
 * Inherits the whole page; without a storage key, its board features the first hero on offer.
 */
export class NewCardDianJiang extends ManagerFestSummon {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.AC_NewCard_DianJiang };
}
