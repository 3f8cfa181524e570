/** An ornament that a hero wears. */

import type { pbLSEquip } from '#netData';
import { GetLB } from '../tables/CmnTable';
import type { EntityItem } from './EntityItem';
import { makeItem } from './ItemTool';

export class CardLingShi {
  baseid: number;
  onlyid: number;
  intenlv: number;
  MaxIntenLv: number;
  /** Number of times it was refined. */
  XLCount: number;
  /** Tempering level. */
  cllev: number;
  /** Active attributes. */
  attrs: pbLSEquip['attr'];
  /** Results of refining and identifying that the player hasn't accepted yet. */
  unsavexl: pbLSEquip['unsavexl'];
  unsavejd: pbLSEquip['unsavejd'];
  /** Slot that it fits. */
  pos: number;
  data: EntityItem;

  constructor(worn: Partial<pbLSEquip>) {
    this.baseid = worn.baseid ?? 0;
    this.onlyid = worn.onlyid ?? 0;
    this.intenlv = worn.intenlv ?? 0;
    this.MaxIntenLv = worn.MaxIntenLv ?? 0;
    this.XLCount = worn.XLCount ?? 0;
    this.cllev = worn.cuilianlv ?? 0;
    this.attrs = worn.attr ?? null;
    this.unsavexl = worn.unsavexl ?? null;
    this.unsavejd = worn.unsavejd ?? null;
    this.pos = GetLB('lingshi_cp').getDetail(this.baseid)?.pos ?? 0;
    this.data = makeItem(this.baseid);
  }

  get attr() {
    return this.attrs;
  }
  set attr(attributes) {
    this.attrs = attributes;
  }
}
