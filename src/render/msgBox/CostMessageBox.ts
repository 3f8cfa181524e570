/**
 * Confirmation before a payment. Players who tick the checkbox and agree aren't asked
 * about the same deed again until the next login, unless it costs more.
 */

import type { Takes } from '#frame/Notice';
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
}

export class CostMessageBox extends AskBox<Asked> {
  /** The highest price that the player has agreed to, by deed. */
  private readonly agreed = new Map<string, number>();

  protected override takes(): Takes {
    return { GoResetLogin: () => this.agreed.clear() };
  }

  /** Agrees immediately if the player has already agreed to such a price. */
  override open(asked: Asked) {
    const { deed = '', price = 0, fun } = asked;
    if (price <= (this.agreed.get(deed) ?? -1)) fun?.run(true);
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

  protected confirmed({ fun, deed, price = 0 }: Asked) {
    const { isTicked } = this;
    if (isTicked) this.agreed.set(deed!, price);
    fun?.run(isTicked);
  }
}
