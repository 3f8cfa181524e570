/**
 * Confirmation before a payment. Players who tick the checkbox and agree aren't asked
 * about the same deed again until the next login, unless it costs more.
 */

import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { AskBox, type Question } from './AskBox';

/** Premium summons. */
const SUMMONS = 'summon3';

interface Asked extends Question {
  /** Style of the message. Only applied together, and kept for later messages. */
  color?: string;
  fontsize?: number;
  /** What is paid for, and its price. Without a deed there is no checkbox. */
  deed?: string;
  price?: number;
  /** Hides the checkbox, although an earlier tick still counts. */
  hidesTick?: boolean;

  // Callers from outside name the deed in another way.
  /** The next card of a game. */
  isTips?: boolean;
  funDesc?: keyof typeof games;
  /** Summons, whose price is `num`. */
  hideTip?: boolean | 1;
  num?: number;
}

const games = {
  OptionFanPai: () => GlobalRef.s_ChoseFanPai,
  MgrNewYearFP: () => GlobalRef.s_HD_XinChunQingDian,
} as const;

function named(asked: Asked): Asked {
  const { isTips, funDesc, hideTip, num } = asked;
  if (isTips && funDesc) return { ...asked, ...games[funDesc]().board.nextCard };
  return hideTip ? { ...asked, deed: SUMMONS, price: num } : asked;
}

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
  override open(question: Asked) {
    const asked = named(question);
    const { deed = '', price = 0, fun } = asked;
    if (this.hasAgreed(deed, price)) fun?.run(true);
    else super.open(asked);
  }

  override InitLay() {
    this.uiView!.htmlDesc.lineHeight = 26;
  }

  override Draw() {
    const { htmlDesc, boxTips, checkTips } = this.uiView!;
    const { desc, color, fontsize, deed, hidesTick } = this.m_Data!;
    if (color && fontsize) Object.assign(htmlDesc, { color, fontSize: fontsize });
    boxTips.visible = !!deed && !hidesTick;
    checkTips.selected = false;
    this.showMessage(desc, 10);
  }

  protected confirmed({ fun, deed, price = 0, hideTip, num }: Asked) {
    const { isTicked } = this;
    // One tick counts for all kinds of summons.
    if (isTicked && hideTip) GlobalRef.s_SummonMgr.ChangeJump(num);
    else if (isTicked && deed) this.agree(deed, price);
    fun?.run(isTicked);
  }
}
