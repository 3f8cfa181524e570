/**
 * Confirmation of a price. Once the player has ticked the checkbox and agreed, it is only asked for
 * higher ones.
 */

import type { Handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { AskBox } from './AskBox';

interface Asked {
  msg: string;
  price: number;
  fun1: Handler | null | undefined;
  fun2: Handler | null | undefined;
}

export class MessageBoxTime extends AskBox<Asked> {
  /** The highest price that the player has agreed to, until the next login. */
  private agreed = -1;

  constructor() {
    super('tishi12');
  }
  protected override takes(): Takes {
    return {
      GoResetLogin: () => {
        this.agreed = -1;
      },
    };
  }

  /**
   * Whether the player still wants to be asked, for callers who don't ask otherwise. `showMsg`
   * itself decides by the price.
   */
  get Limit(): boolean {
    return this.agreed < 0;
  }

  static showMsg(
    msg: string,
    price: number,
    onCancel?: Handler | null,
    onConfirm?: Handler | null,
  ) {
    MessageBoxTime.getMe().open({ msg, price, fun1: onCancel, fun2: onConfirm });
  }

  override open(asked: Asked) {
    if (asked.price <= this.agreed) asked.fun2?.run();
    else super.open(asked);
  }

  override Draw() {
    this.uiView!.checkTips.selected = false;
    this.showMessage(this.m_Data!.msg);
  }

  protected override refused({ fun1 }: Asked) {
    fun1?.run();
  }
  protected confirmed({ price, fun2 }: Asked) {
    if (this.isTicked) this.agreed = price;
    fun2?.run();
  }
}
