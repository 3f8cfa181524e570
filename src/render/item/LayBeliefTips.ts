/** Uses several wishing lotuses for a constellation of belief. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { BatchUse } from './BatchUse';

/** Items of which the maximum is preselected. */
const ALL_AT_ONCE = [207068];
const BLESS = 3;

export class LayBeliefTips extends BatchUse {
  private SelIdx = 0;

  /** `room` is the maximum that the constellation can take. */
  BatchUse(item: EntityItem, index: number, room: number) {
    this.SelIdx = index;
    this.m_Max = Math.min(GlobalData.data.GetBag.GetItemCnt(item.dwBaseId), room);
    this.open(item);
  }

  protected firstCount(): number {
    return ALL_AT_ONCE.includes(this.m_Data!.dwBaseId) ? this.m_Max : 1;
  }

  protected use(count: number) {
    this.send2svr('2.150', { optype: BLESS, selidx: this.SelIdx, usenum: count });
  }
}
