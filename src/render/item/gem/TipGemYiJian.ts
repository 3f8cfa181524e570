/** Combines all gems in the bag, after a preview from the server. */

import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { gemRowOf } from '#logic/entity/gems';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbPreviewBatchGemMerage } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Values of querytype in 3.91: this one asks for the preview, the next one has the gems combined.
 */
const PREVIEW = 1;
const ALL = 2;
const REALLY = 200933;

/** Cell width and gap. */
const STEP = 144;
/**
 * Left out after the last cell: one gem is 144 - 20 = 124 wide, four or more 3.5 * 144 - 20 = 484.
 */
const GAP = 20;
const MOST = 3.5;

export class TipGemYiJian extends TipsCmn<Views['baoShiYiJian'], pbPreviewBatchGemMerage> {
  override readonly opensWith = FunctionID.FID_SysGem;
  constructor() {
    super(view('baoShiYiJian'));
  }

  protected override takes(): Takes {
    return { '3.203': (preview) => this.open(preview) };
  }
  /**
   * Only sends the question. The popup opens when 3.203 arrives, with that message as its data.
   */
  openByQuery() {
    if (this.CanOpen()) this.send2svr('3.91', { querytype: PREVIEW });
  }

  protected override taps(): Taps<'baoShiYiJian'> {
    return {
      btnUp: this.autoGemUp,
      btnCancel: this.TurnOff,
    };
  }

  /**
   * An empty newget means that nothing can be combined, so a hint replaces the list and the button
   * is disabled.
   */
  override Draw() {
    const { costs, newget } = this.m_Data!;
    const { listBag, tiplab, tipNull, btnUp } = this.uiView!;
    const isNone = !newget.length;
    tipNull.visible = btnUp.disabled = isNone;
    listBag.visible = tiplab.visible = !isNone;
    listBag.width = Math.min(newget.length, MOST) * STEP - GAP;
    listBag.array = thingsOf(newget);
    const names = costs.flatMap(({ itemid, itemcount }) => {
      // Costs that are no gems have no row and are left out of the sentence.
      const gem = gemRowOf(itemid);
      return gem ? `${StrUtils.ToLev(gem.lev)}${gem.name}x${itemcount}` : [];
    });
    tiplab.innerHTML = LT(REALLY, [names.join('，')]);
  }

  /**
   * Sends no gem ids, so the choice is up to the server. The popup closes without waiting for the
   * result.
   */
  private autoGemUp() {
    this.send2svr('3.91', { querytype: ALL });
    this.TurnOff();
  }
}
