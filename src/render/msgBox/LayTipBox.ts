/** Asks whether to go on, and tells the asker whether the line below the message was ticked. */

import { LT } from '#utils/StrUtils';
import { AskBox, type Question } from './AskBox';

interface Asked extends Question {
  /** Label of the button that agrees. */
  confirm?: string;
  /** Text of the line to tick. */
  tipDesc?: string;
  /** Shows the line with its usual text. */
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
