/** Refines a gem, which raises its attributes by a percentage. */

import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityGem } from '#logic/entity/EntityGem';
import { gemRowOf, refineCost } from '#logic/entity/gems';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

/** Position of a fully refined gem. */
const MIDDLE = 262;
/**
 * Position of the gem while its next refinement is shown beside it.
 */
const LEFT = 75;

export class TipGemDiaoKe extends TipsCmn<Views['baoshidiaozhuo'], EntityGem> {
  override readonly opensWith = FunctionID.FID_SysGem;

  constructor() {
    super(view('baoshidiaozhuo'));
  }

  /** The changed gem arrives by itself if it is in the bag, otherwise with its equipment. */
  protected override takes(): Takes {
    // The answer to the request reports its code through TipMsg, and the other two messages bring
    // the changed data. Each leads to refresh, so their order doesn't matter.
    return {
      '3.94': ({ thecode }) => {
        TipMsg.StrErr('3.94', thecode);
        this.refresh();
      },
      '3.76': this.refresh,
      equipBagRefresh: this.refresh,
    };
  }
  protected override taps(): Taps<'baoshidiaozhuo'> {
    return { btnDone: this.refine };
  }

  refresh() {
    if (!this.isOpen) return;
    const { gemonlyid } = this.m_Data!;
    const { s_GemMgr: gems, s_CEquipMgr: equipment } = GlobalRef;
    // m_Data is an old object once the server has sent a changed gem, so it is looked up again by
    // id: first in the bag, then in the piece that holds it. If neither has it, the popup closes.
    this.m_Data = gems.find(gemonlyid) ?? gems.gemIn(equipment.getGemEquipWore(gemonlyid)) ?? null;
    if (this.m_Data) this.Draw();
    else this.TurnOff();
  }

  /**
   * No cost means that there is no further step: the gem moves to the middle, the preview
   * disappears and the button is disabled. Otherwise the second cell shows the same gem with
   * ExpandLev one higher.
   */
  override Draw() {
    const gem = this.m_Data!;
    const [cost] = refineCost(gemRowOf(gem.dwBaseId)!, gem.ExpandLev);
    const { boxItem, boxItem2, boxCost, btnDone, tipFull, imgTo } = this.uiView!;
    boxItem.dataSource = gem;
    boxItem.x = cost ? LEFT : MIDDLE;
    boxItem2.visible = imgTo.visible = !!cost;
    btnDone.disabled = tipFull.visible = !cost;
    boxCost.showPrice(...(cost ?? []));
    if (cost) boxItem2.dataSource = gem.as({ ExpandLev: gem.ExpandLev + 1 });
  }

  /**
   * A set gem is addressed by its piece and wearer, a loose one by its own id. The popup stays
   * open, so refining can be repeated.
   */
  private refine() {
    const gem = this.m_Data!;
    const { cardonlyid = 0, itemOnlyId } = GlobalRef.s_GemMgr.GetAttachGem(gem);
    if (itemOnlyId) this.send2svr('3.92', { cardonlyid, equiponlyid: itemOnlyId });
    else this.send2svr('3.92', { gemonlyid: gem.gemonlyid });
  }
}
