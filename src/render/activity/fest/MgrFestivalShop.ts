/** Packs of the lantern festival. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { PackAct } from '../allAct/PackAct';

/**
 * Only names the page by group and kind; PackAct does the rest.
 */
export class MgrFestivalShop extends PackAct {
  static override readonly page = { group: Group.AD_FEST, kind: Kind.Festival_Shop };
}
