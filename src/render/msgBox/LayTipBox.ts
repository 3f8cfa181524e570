/** Confirmation that also returns whether the checkbox was ticked. */

import { LT } from '#utils/StrUtils';
import { AskBox, type Question } from './AskBox';

interface Asked extends Question {
  /** Label of the confirm button. */
  confirm?: string;
  /** Label of the checkbox. */
  tipDesc?: string;
  /** Shows the checkbox with its default label. */
  needCheckBox?: boolean | 1;
}

export class LayTipBox extends AskBox<Asked> {
  override Draw() {
    const { btnConfirm, boxTips, checkTips, labTips } = this.uiView!;
    const { desc, confirm, tipDesc, needCheckBox } = this.m_Data!;
    btnConfirm.label = confirm ?? LT(100366);
    checkTips.selected = false;
    labTips.text = tipDesc ?? LT(200956);
    boxTips.visible = !!(tipDesc || needCheckBox);
    this.showMessage(desc);
  }

  protected confirmed({ fun }: Asked) {
    fun?.run(this.isTicked);
  }
}
