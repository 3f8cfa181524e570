/** Payment for a crystal slot with ingots or pills: unlocks the next one, or ends a cooldown. */

import type { Prices } from '#logic/entity/crystal';
import { type Taps, type Views, view } from '#views';
import { openBesideFinger } from '../msgBox/besideFinger';
import { TipsCmn } from '../tips/TipsCmn';

/** Payment types in requests. */
const BY_RESOURCE = 1;
/**
 * Both values are handed to the purchase's pay function, which gets no other hint about the button
 * that was tapped.
 */
const BY_ITEM = 2;

interface Purchase {
  title: string;
  words: string;
  /** Label of both buttons. */
  label: string;
  prices: Prices;
  /**
   * Supplied by whoever opens the window, so the same window serves both unlocking a slot and
   * ending a cooldown.
   */
  pay(fromType: number): void;
}

export class LayCrystalPay extends TipsCmn<Views['yuanlishuijing4'], Purchase> {
  constructor() {
    super(view('yuanlishuijing4'));
  }

  protected override taps(): Taps<'yuanlishuijing4'> {
    return {
      btnItemRefresh: () => this.pay(BY_ITEM),
      btnResRefresh: () => this.pay(BY_RESOURCE),
    };
  }

  override Opened() {
    super.Opened();
    const { btnItemRefresh, btnResRefresh } = this.uiView!;
    openBesideFinger(this.uiView!, btnItemRefresh, btnResRefresh);
  }
  override Draw() {
    const { labTitle, labDesc, Cost1, Cost2, btnItemRefresh, btnResRefresh } = this.uiView!;
    const { title, words, label, prices } = this.m_Data!;
    labTitle.text = title;
    labDesc.text = words;
    btnItemRefresh.label = btnResRefresh.label = label;
    // The first price belongs to btnItemRefresh and the second to btnResRefresh. Swapping them
    // would show a price that the button doesn't charge.
    Cost1.showPrice(...prices.item);
    Cost2.showPrice(...prices.resource);
  }

  private pay(fromType: number) {
    // Runs before the window closes and isn't waited for, so the window also closes if the payment
    // is refused later.
    this.m_Data!.pay(fromType);
    this.TurnOff();
  }
}
