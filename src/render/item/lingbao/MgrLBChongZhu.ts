/** Asks before a treasure goes back to its first level, and shows what comes back. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityItem } from '#logic/entity/EntityItem';
import { ItemTool } from '#logic/entity/ItemTool';
import { treasureSteps } from '#logic/entity/treasures';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../../tips/rewardRow';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

export class MgrLBChongZhu extends TipsCmn<Views['yibaochongzhu'], EntityItem> {
  constructor() {
    super(view('yibaochongzhu'));
  }

  protected override takes(): Takes {
    return { '3.138': ({ retCode }) => TipMsg.StrErr('3.138', retCode) };
  }

  /** Its experience comes back with the first of the goods. */
  override Draw() {
    const { dwBaseId, param1, nparm } = this.m_Data!;
    const items = ItemTool.Parse2Itm(treasureSteps(dwBaseId)[param1]?.backItem ?? '');
    if (items[0]) items[0].dwCount += nparm;
    showInMiddle(this.uiView!.listRwd, items);
    const [resource, price] = StrUtils.GetNumArr(GlobalID.getStrVal(GameValue.recastPrice));
    this.uiView!.labCost.showPrice(resource, price);
  }

  protected override taps(): Taps<'yibaochongzhu'> {
    return { btnOper: this.recast, btnCancel: this.TurnOff };
  }
  private recast() {
    const { i64Id: itemOnlyId } = this.m_Data!;
    const cardonlyId = GlobalRef.s_CEquipMgr.GetOidByEquip(itemOnlyId);
    this.TurnOff();
    this.send2svr('3.137', { itemOnlyId, ...(cardonlyId > 0 && { cardonlyId }) });
  }
}
