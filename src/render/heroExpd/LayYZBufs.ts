/** The silk bags found on the current expedition. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/fitRows';

/**
 * Lists the bags that the expedition's manager holds, without any action of its own.
 */
export class LayYZBufs extends TipsCmn<Views['yuanzheng7']> {
  constructor() {
    super(view('yuanzheng7'));
  }
  override InitLay() {
    BindLSTip(this.uiView!.listBuffs, this.uiView!.imgTipMore);
  }
  override Draw() {
    const { listBuffs } = this.uiView!;
    listBuffs.array = GlobalRef.s_YuanZhengMgr.bags;
    // Comes after the list is filled, so that the window is fitted to the current bags.
    fitRows(this.uiView!, listBuffs);
  }
}
