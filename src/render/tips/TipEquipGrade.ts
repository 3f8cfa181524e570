/** Breakthrough of a piece of equipment to its next form. */

import { mainTimer } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { EquipWork } from '#logic/entity/strengthening';
import { type Taps, type Views, view } from '#views';
import { askFor } from './equipWork';
import { TipsCmn } from './TipsCmn';

/** Position of the piece, with and without a next form. */
const BESIDE = 48;
const ALONE = 185;

export class TipEquipGrade extends TipsCmn<Views['zhuangbeitupo'], EntityItem> {
  constructor() {
    super(view('zhuangbeitupo'));
  }

  override Draw() {
    const piece = this.m_Data!;
    const { boxEquipSrc, boxEquipDst, boxBreak, labMax, labSet } = this.uiView!;
    // Undefined for a piece that has reached its last form. The popup then shows it alone, with
    // the label for the maximum.
    const target = piece.equipInfo?.tupoDstEquipId;
    boxEquipSrc.dataSource = piece;
    boxEquipSrc.x = target ? BESIDE : ALONE;
    boxBreak.visible = !!target;
    labMax.visible = !target;
    // The last form has no preview and no costs to draw.
    if (!target) return;
    // A local preview, filled with the state of the current piece so that breaksSet compares like
    // with like.
    const next = this.FillDstItem(new EntityItem(target));
    boxEquipDst.dataSource = next;
    labSet.visible = GlobalRef.s_CEquipMgr.breaksSet(piece, next);
    this.drawCosts();
  }

  /** The next form keeps strengthening and gems. */
  FillDstItem(target: EntityItem): EntityItem {
    const { swlev, swskillinfo, gems } = this.m_Data!;
    // The highest former level is set to the current one, so the preview carries no trace of a
    // higher level. Object.assign copies references: gems and swskillinfo are shared with the real
    // piece and must not be changed through the preview.
    Object.assign(target, { swlev, swhislev: swlev, swskillinfo, gems });
    return ItemUtils.GetItemData(target);
  }

  private drawCosts() {
    const { tupoConsumeRes: resource, tupoConsumeProp: items } = this.m_Data!.equipInfo!;
    const { boxCostRes, boxCost1, boxCost2 } = this.uiView!;
    boxCostRes.showPrice(resource?.id, resource?.cnt);
    // There is room for two items. A box without an item is hidden.
    for (const [i, box] of [boxCost1, boxCost2].entries()) {
      box.visible = !!items[i];
      box.dataSource = items[i];
    }
    // Measures the boxes one frame later, after they have received their data.
    mainTimer.onceFrame(this, this.fitCosts);
  }

  private fitCosts() {
    const { boxCost, boxCost1, boxCost2 } = this.uiView!;
    // With a single item the row ends at the first box, so the hidden second one adds no width.
    const last = boxCost2.visible ? boxCost2 : boxCost1;
    boxCost.width = last.x + last.width;
  }

  protected override taps(): Taps<'zhuangbeitupo'> {
    // The answer is handled by TipEquipInten.OnOperRet, which reopens this popup with the new
    // form.
    return { btnBreak: () => askFor(EquipWork.breakThrough, this.m_Data!) };
  }
}
