/** Resets the beasts after showing the refund. */

import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { type Beast, refundOf } from '#logic/entity/beasts';
import { thingsOf } from '#logic/entity/ItemTool';
import { type Refund, RefundWindow } from '../windows/RefundWindow';

/**
 * The beast given to openLay is kept as the window's data, from which the refund is calculated
 * when the window is shown.
 */
export class MgrBeastReburn extends RefundWindow<Beast> {
  openLay(beast: Beast) {
    this.open(beast);
  }

  protected shown(): Refund {
    return {
      title: '重生',
      text: '神兽回到1阶1级，返还全部材料',
      items: thingsOf(refundOf(this.m_Data!)),
      sure: '重生',
    };
  }
  /**
   * The request names no beast, as the reset applies to all forms together.
   */
  protected goOn() {
    this.send2svr('2.165', { optype: CompanionAct.BEGIN_ANEW });
  }
}
