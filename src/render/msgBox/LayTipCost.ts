/**
 * Confirmation before a payment. Ticking the checkbox skips further confirmations of the same kind.
 */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AskBox, type Question } from './AskBox';

/** The usual label of the confirm button. */
export const CONFIRM = 100366;

/** Skips further confirmations, by `type`. */
const optOuts: Record<number, (price?: number) => void> = {
  /** Refining an ornament while its last result is undecided. */
  2: () => GlobalRef.s_Lingshiop.changexl(),
  /** Identifying an ornament while its last result is undecided. */
  4: () => GlobalRef.s_Lingshiop.changejd(),
  /** Summons. */
  999: (price) => GlobalRef.s_SummonMgr.ChangeJump(price),
};

interface Asked extends Question {
  /** Label of the confirm button. Callers from outside may leave it out to keep the last one. */
  confirm: string;
  /** Label of the checkbox, which is hidden without it. */
  tipDesc?: string;
  type?: number;
  /** The price, if it matters for `type`. */
  num?: number;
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

  protected confirmed({ fun, type, num }: Asked) {
    const { isTicked } = this;
    fun?.run(isTicked);
    if (isTicked && type) optOuts[type]?.(num);
  }
}
