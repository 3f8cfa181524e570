/** The base of windows that show what comes back, and ask whether to go on. */

import type { PointerInput } from '#engine';
import type { Pair } from '#utils/pairs';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';

const CELL = 124;

export abstract class CubeRefund extends MgrCmn<Views['mofangchongzhi']> {
  private refund: Pair[] = [];

  constructor(scene: 'mofangchongzhi' | 'prefab/mofangfenjie1') {
    super(view(scene), false);
  }

  protected abstract goOn(): void;

  protected ask(refund: Pair[]) {
    this.refund = refund;
    this.TurnOn();
  }
  override InitLay() {
    StageMgr.GetMe().SFree(this);
  }
  override BeforeTurnOn() {
    const { listRwd } = this.uiView!;
    listRwd.width = this.refund.length * (CELL + listRwd.spaceX) - listRwd.spaceX;
    listRwd.array = this.refund.map(([type, value]) => ({ type, value }));
  }
  override MClick({ target }: PointerInput) {
    const { btnOper, btnCancel } = this.uiView!;
    if (target !== btnOper && target !== btnCancel) return;
    this.TurnOff();
    if (target === btnOper) this.goOn();
  }
}
