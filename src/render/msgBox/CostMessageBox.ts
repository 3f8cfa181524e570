/** Confirmation before a payment. The checkbox keeps its last state. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AskBox, type Question } from './AskBox';
import { skipSummonCost } from './skipCost';

/** Features that store themselves whether to ask again. */
const askers = { OptionFanPai: 's_ChoseFanPai', MgrNewYearFP: 's_HD_XinChunQingDian' } as const;

interface Asked extends Question {
  /** Style of the message. Only applied together, and kept for later messages. */
  color?: string;
  fontsize?: number;
  /** Shows the checkbox, whose state is passed to the feature `funDesc`. */
  isTips?: boolean;
  funDesc?: keyof typeof askers;
  /** Shows the checkbox without `isTips`: it then applies to the cost of summons. */
  hideTip?: boolean | 1;
}

export class CostMessageBox extends AskBox<Asked> {
  override InitLay() {
    this.uiView!.htmlDesc.lineHeight = 26;
  }

  override Draw() {
    const { htmlDesc, boxTips } = this.uiView!;
    const { desc, color, fontsize, isTips, hideTip } = this.m_Data!;
    if (color && fontsize) Object.assign(htmlDesc, { color, fontSize: fontsize });
    boxTips.visible = !!(isTips || hideTip);
    this.showMessage(desc, 10);
  }

  protected confirmed({ fun, isTips, funDesc }: Asked) {
    const { isTicked } = this;
    fun?.run(isTicked);
    if (!isTips) {
      if (isTicked) skipSummonCost();
    } else if (funDesc) GlobalRef[askers[funDesc]].IsTips = isTicked ? 1 : 0;
  }
}
