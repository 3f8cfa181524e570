/** The base of windows that show what comes back, and ask whether to go on. */

import type { Pair } from '#utils/pairs';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

const CELL = 124;

export abstract class CubeRefund extends MgrCmn<Views['mofangchongzhi']> {
  override leavesOthers = true;

  private refund: Pair[] = [];

  constructor(scene: 'mofangchongzhi' | 'prefab/mofangfenjie1') {
    super(view(scene), false);
  }

  /**
   * Runs after a confirmation, when the window has been told to close. Cancelling never gets here.
   */
  protected abstract goOn(): void;

  protected ask(refund: Pair[]) {
    // Stored before `TurnOn`, because `BeforeTurnOn` builds the list from it.
    this.refund = refund;
    this.TurnOn();
  }
  override BeforeTurnOn() {
    const { listRwd } = this.uiView!;
    // Fits the list to its cells, without a gap after the last: 3 cells with a spacing of 10 give
    // 3 * 134 - 10 = 392.
    listRwd.width = this.refund.length * (CELL + listRwd.spaceX) - listRwd.spaceX;
    listRwd.array = this.refund.map(([type, value]) => ({ type, value }));
  }
  protected override taps(): Taps<'mofangchongzhi'> {
    return {
      btnOper: () => {
        this.TurnOff();
        this.goOn();
      },
      btnCancel: this.TurnOff,
    };
  }
}
