/**
 * Shared window: confirms a reset or disposal, with the refund, its price and a delay before the
 * player can agree.
 */

import { mainTimer } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { showInMiddle } from '../runtime/showInMiddle';
import { BindLSTip } from '../scrollHints';
import { SharedWindow } from './SharedWindow';

export interface Refund {
  title: string;
  /** Explanation of the consequences. */
  text: string;
  items: readonly EntityItem[];
  /** Label of the confirm button. */
  sure: string;
  /** Currency or item, and amount. */
  price?: readonly [id: number, count: number];
  /** Seconds until the confirm button is enabled. */
  pause?: number;
}

/** Height of the window, and how much lower it is without a price, in px. */
const HIGH = 480;
const COST = 50;

export abstract class RefundWindow<Data = unknown> extends SharedWindow<
  Views['refundWindow'],
  Refund,
  Data
> {
  /** Remaining seconds until the confirm button is enabled. */
  private left = 0;

  constructor() {
    super(view('refundWindow'));
  }

  /** Called after the player has agreed and the window has closed. */
  protected abstract goOn(): void;

  override InitLay() {
    const { listItems, imgNext, imgPrev } = this.uiView!;
    BindLSTip(listItems, imgNext, imgPrev);
  }
  override Opened() {
    const { pause = 0 } = this.shown();
    this.left = pause;
    if (pause) mainTimer.loop(1000, this, this.countDown);
    super.Opened();
  }
  override Closed() {
    mainTimer.clear(this, this.countDown);
  }

  protected fill({ title, text, items, price, sure }: Refund) {
    const lay = this.uiView!;
    lay.height = price ? HIGH : HIGH - COST;
    lay.labTitle.text = title;
    lay.labText.text = text;
    showInMiddle(lay.listItems, items);
    lay.boxCost.visible = !!price;
    if (price) lay.boxCost.showPrice(...price);
    lay.btnOper.label = this.left ? `${sure} ${this.left}` : sure;
    lay.btnOper.disabled = this.left > 0;
  }
  private countDown() {
    this.left--;
    if (!this.left) mainTimer.clear(this, this.countDown);
    this.redraw();
  }

  protected override taps(): Taps<'refundWindow'> {
    return {
      btnCancel: this.TurnOff,
      btnOper: () => {
        this.TurnOff();
        this.goOn();
      },
    };
  }
}
