/**
 * Confirmation before a payment. Players who tick the checkbox and agree aren't asked
 * about the same deed again until the next login, unless it costs more.
 */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AskBox, type Question } from './AskBox';

interface Asked extends Question {
  /** Style of the message. Only applied together, and kept for later messages. */
  color?: string;
  fontsize?: number;
  /** What is paid for, and its price. Without a deed there is no checkbox. */
  deed?: string;
  price?: number;
  /** Hides the checkbox, although an earlier tick still counts. */
  hidesTick?: boolean;

  // Callers from outside describe the deed in another way, and ask only if it is needed.
  /** Shows the checkbox for a card game. */
  isTips?: boolean;
  funDesc?: keyof typeof games;
  /** Shows the checkbox for summons, whose price is `num`. */
  hideTip?: boolean | 1;
  num?: number;
}

const games = {
  OptionFanPai: () => GlobalRef.s_ChoseFanPai,
  MgrNewYearFP: () => GlobalRef.s_HD_XinChunQingDian,
} as const;

export class CostMessageBox extends AskBox<Asked> {
  /** The highest price that the player has agreed to, by deed. */
  private readonly agreed = new Map<string, number>();

  protected override takes(): Takes {
    return { GoResetLogin: () => this.agreed.clear() };
  }

  hasAgreed(deed: string, price: number): boolean {
    return price <= (this.agreed.get(deed) ?? -1);
  }
  /** Ends the questions about a deed, up to a price. */
  agree(deed: string, price: number) {
    if (!this.hasAgreed(deed, price)) this.agreed.set(deed, price);
  }
  askAgain(deed: string) {
    this.agreed.delete(deed);
  }

  /** Agrees immediately if the player has already agreed to such a price. */
  override open(asked: Asked) {
    const { deed = '', price = 0, fun } = asked;
    if (this.hasAgreed(deed, price)) fun?.run(true);
    else super.open(asked);
  }

  override InitLay() {
    this.uiView!.htmlDesc.lineHeight = 26;
  }

  override Draw() {
    const { htmlDesc, boxTips, checkTips } = this.uiView!;
    const { desc, color, fontsize, deed, hidesTick, isTips, hideTip } = this.m_Data!;
    if (color && fontsize) Object.assign(htmlDesc, { color, fontSize: fontsize });
    boxTips.visible = (!!deed && !hidesTick) || !!isTips || !!hideTip;
    checkTips.selected = false;
    this.showMessage(desc, 10);
  }

  protected confirmed({ fun, deed, price = 0, isTips, funDesc, num }: Asked) {
    const { isTicked } = this;
    if (isTips) {
      if (funDesc) games[funDesc]().IsTips = Number(isTicked);
    } else if (isTicked) {
      if (deed) this.agree(deed, price);
      else GlobalRef.s_SummonMgr.ChangeJump(num);
    }
    fun?.run(isTicked);
  }
}
