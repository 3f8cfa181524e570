/** Confirmation before the strengthening of a piece of equipment is reset, with the refund. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { EquipWork } from '#logic/entity/strengthening';
import { GetLB } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../runtime/showInMiddle';
import { askFor } from '../tips/equipWork';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Asks whether the strengthening of a piece of equipment should be undone and lists what the
 * player gets back. InitLay writes the question, which is the same for every item, and Draw reads
 * the item in m_Data for the refund. Confirming sends EquipWork.reset for that same item.
 */
const QUESTION = 102000;

export class LayEquipRedo extends TipsCmn<Views['chongzhiqueren'], EntityItem> {
  constructor() {
    super(view('chongzhiqueren'));
  }

  static get me(): LayEquipRedo {
    return LayEquipRedo.getMe();
  }

  override InitLay() {
    const lay = this.uiView!;
    Object.assign(lay.labTip, { lineHeight: 30, align: 'center' });
    lay.labTip.innerHTML = StrUtils.FmtHtm(LT(QUESTION), CommonColor.CC_Brown_L, 24);
  }

  override Draw() {
    const { equipInfo, swlev } = this.m_Data!;
    // The current level is the index into the entry's steps, so level 3 reads steps[3]. A missing
    // equipInfo, table entry or step ends in an empty string for thingsOf instead of an exception.
    const steps = equipInfo && GetLB('baseinten_cp').find(equipInfo.index);
    showInMiddle(this.uiView!.listItems, thingsOf(steps?.[swlev]?.backItem ?? ''));
  }

  protected override taps(): Taps<'chongzhiqueren'> {
    return {
      ...this.closingAfter({ btnSell: () => askFor(EquipWork.reset, this.m_Data!) }),
      btnCancel: this.TurnOff,
    };
  }
}
