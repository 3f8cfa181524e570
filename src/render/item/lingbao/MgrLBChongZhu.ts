/** Resets a treasure to level 1 after showing the refund. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { treasureSteps } from '#logic/entity/treasures';
import { StrUtils } from '#utils/StrUtils';
import { TipMsg } from '../../tips/TipMsg';
import { type Refund, RefundWindow } from '../../windows/RefundWindow';

export class MgrLBChongZhu extends RefundWindow<EntityItem> {
  protected override takes(): Takes {
    return { '3.138': ({ retCode }) => TipMsg.StrErr('3.138', retCode) };
  }

  /** Remaining experience is added to the first refunded item. */
  protected shown(): Refund {
    const { dwBaseId, param1, nparm } = this.m_Data!;
    // The row of the current level holds the whole refund, so nothing is summed over the lower
    // levels.
    const items = thingsOf(treasureSteps(dwBaseId)[param1]?.backItem ?? '');
    // An item counted 4 with 30 experience left becomes 34. Without refunded items the remainder
    // is not shown. The count is changed in place, which requires new items from thingsOf on each
    // call.
    if (items[0]) items[0].dwCount += nparm;
    const [resource, price] = StrUtils.GetNumArr(GlobalID.getStrVal(GameValue.recastPrice));
    return {
      title: '异宝重铸',
      text: '等级归零，返还以下材料',
      items,
      sure: '重铸',
      price: [resource, price],
    };
  }

  protected goOn() {
    const { i64Id: itemOnlyId } = this.m_Data!;
    const cardonlyId = GlobalRef.s_CEquipMgr.GetOidByEquip(itemOnlyId);
    // The hero's id is sent only if the treasure is worn; for an unworn one the spread of false
    // adds no field.
    this.send2svr('3.137', { itemOnlyId, ...(cardonlyId > 0 && { cardonlyId }) });
  }
}
