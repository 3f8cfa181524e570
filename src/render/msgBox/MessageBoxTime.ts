/** Confirmation that is skipped once the player has ticked the checkbox and agreed. */

import type { Handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { AskBox } from './AskBox';

interface Asked {
  msg: string;
  time: unknown;
  fun1: Handler | null | undefined;
  fun2: Handler | null | undefined;
}

export class MessageBoxTime extends AskBox<Asked> {
  private asksAgain = true;

  constructor() {
    super('tishi12');
  }
  protected override takes(): Takes {
    return {
      GoResetLogin: () => {
        this.asksAgain = true;
      },
    };
  }

  static showMsg(
    msg: string,
    time: unknown,
    onCancel?: Handler | null,
    onConfirm?: Handler | null,
  ) {
    MessageBoxTime.getMe().open({ msg, time, fun1: onCancel, fun2: onConfirm });
  }

  /** Whether to ask at all: false until the next login once the player has opted out. */
  get Limit(): boolean {
    return this.asksAgain;
  }

  override Draw() {
    this.showMessage(this.m_Data!.msg);
  }

  protected override refused({ fun1 }: Asked) {
    fun1?.run();
  }
  protected confirmed({ fun2 }: Asked) {
    fun2?.run();
    if (this.isTicked) this.asksAgain = false;
  }
}
