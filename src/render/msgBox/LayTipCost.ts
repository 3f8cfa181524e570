/** Asks before something costs; a tick on the line below switches off further questions of the same kind. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AskBox, type Question } from './AskBox';
import { skipSummonCost } from './skipCost';

/** What is no longer asked, by `type`. */
const switches: Record<number, () => void> = {
  /** Refining an ornament whose last result isn't decided. */
  2: () => GlobalRef.s_Lingshiop.changexl(),
  /** Identifying one in the same state. */
  4: () => GlobalRef.s_Lingshiop.changejd(),
  999: skipSummonCost,
};

interface Asked extends Question {
  /** Label of the button that agrees; without one it keeps the last. */
  confirm?: string;
  /** Text of the line to tick, which only shows with it. */
  tipDesc?: string;
  type?: number;
}

export class LayTipCost extends AskBox<Asked> {
  override Draw() {
    const { btnConfirm, boxTips, checkTips, labTips } = this.uiView!;
    const { desc, confirm, tipDesc } = this.m_Data!;
    if (confirm) btnConfirm.label = confirm;
    checkTips.selected = false;
    if (tipDesc) labTips.text = tipDesc;
    boxTips.visible = !!tipDesc;
    this.showMessage(desc);
  }

  protected confirmed({ fun, type }: Asked) {
    const { isTicked } = this;
    fun?.run(isTicked);
    if (isTicked && type) switches[type]?.();
  }
}
