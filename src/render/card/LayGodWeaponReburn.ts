/**
 * Asks the player to confirm before an artifact is reset to its first level, and shows the refund.
 */

import { ResTypeEm } from '#enmu/item/ResTypeEm';
import type { EntityItem } from '#logic/entity/EntityItem';
import { artifactStep } from '#logic/entity/gearAttrs';
import { CommonColor } from '#utils/CommonColor';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../runtime/showInMiddle';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { ArtifactWork, requestWork } from './artifactWork';

const QUESTION = 100187;
const TOO_EXPENSIVE = 101273;

export class LayGodWeaponReburn extends TipsCmn<Views['chongzhiqueren'], EntityItem> {
  constructor() {
    super(view('chongzhiqueren'), false);
  }

  override InitLay() {
    Object.assign(this.uiView!.labTip, { lineHeight: 30, align: 'center' });
  }

  /**
   * Looked up anew at each use, so it follows the artifact in `m_Data`. It is undefined if the
   * level has no step.
   */
  private get step() {
    return artifactStep(this.m_Data!.dwBaseId, this.m_Data!.param1);
  }

  override Draw() {
    const { labTip, listItems } = this.uiView!;
    // `recastCost` is a pair of resource and price, and the question quotes only the price.
    const question = LT(QUESTION, [this.step?.recastCost[1]]);
    labTip.innerHTML = StrUtils.FmtHtm(question, CommonColor.CC_Brown_L, 24);
    showInMiddle(listItems, this.step?.recastItems ?? []);
  }

  protected override taps(): Taps<'chongzhiqueren'> {
    return { btnSell: this.recast, btnCancel: this.TurnOff };
  }
  /**
   * Closes the window whether or not the player can pay. `m_Data` is still read afterwards for the
   * request, so `TurnOff` must leave it in place.
   */
  private recast() {
    const [resource = 0, price = 0] = this.step?.recastCost ?? [];
    this.TurnOff();
    // Owning exactly the price is enough: with a price of 50, 50 passes and 49 only brings the
    // message.
    if (ResTypeEm.GetOwnResNum(resource) >= price) requestWork(ArtifactWork.recast, this.m_Data!);
    else TipMsg.messageLocal(TOO_EXPENSIVE);
  }
}
