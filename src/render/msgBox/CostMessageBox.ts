/** Asks before something costs; the tick on the line below stays as it was left the last time. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AskBox, type Question } from './AskBox';
import { skipSummonCost } from './skipCost';

/** The features that keep for themselves whether to ask again. */
const askers = { OptionFanPai: 's_ChoseFanPai', MgrNewYearFP: 's_HD_XinChunQingDian' } as const;

interface Asked extends Question {
  /** Look of the message; both are needed, and they stay for later messages. */
  color?: string;
  fontsize?: number;
  /** Shows the line to tick, whose answer goes to the feature that `funDesc` names. */
  isTips?: boolean;
  funDesc?: keyof typeof askers;
  /** Shows the line all the same; it then stands for the costs of summons. */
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
