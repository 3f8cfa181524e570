/** Shows the refund for dismantling ornaments, and asks for confirmation. */

import { type Handler, mainTimer } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { showInMiddle } from '../runtime/showInMiddle';

/** Ignore double taps within this time in ms. */
const PAUSE = 500;

export class LayLingShiReburn extends MgrCmn<Views['LingShiFJ']> {
  override leavesOthers = true;

  private m_BtnSureCB: Handler<[agreed: boolean]> | undefined;
  private items: readonly EntityItem[] = [];

  constructor() {
    super(view('LingShiFJ'));
  }

  /**
   * Both values are stored before TurnOn, because Opened draws the items.
   */
  openlay(agreed: Handler | undefined, items: readonly EntityItem[]) {
    this.m_BtnSureCB = agreed;
    this.items = items;
    this.TurnOn();
  }

  /**
   * Enables the button again, since the last confirmation may have disabled it less than 500 ms
   * ago.
   */
  override Opened() {
    this.DisBtn(false);
    this.Draw();
  }

  Draw() {
    showInMiddle(this.uiView!.listItems, this.items);
  }

  DisBtn(disabled: boolean) {
    this.uiView!.btnDone.disabled = disabled;
  }

  protected override taps(): Taps<'LingShiFJ'> {
    return {
      btnDone: this.confirm,
      btnCancel: this.TurnOff,
    };
  }
  /**
   * The callback only hears of agreement: cancelling just closes the popup without running it.
   */
  private confirm() {
    this.m_BtnSureCB?.run(true);
    this.DisBtn(true);
    // The timer runs on although the popup closes in the next step, so the button isn't left
    // disabled.
    mainTimer.once(PAUSE, this, this.DisBtn, [false]);
    this.TurnOff();
  }
}
