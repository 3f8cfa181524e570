/** The silk bags found on the current expedition. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Views, view } from '#views';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { fitRows } from '../windows/SharedWindow';

export class LayYZBufs extends TipsCmn<Views['yuanzheng7']> {
  constructor() {
    super(view('yuanzheng7'));
  }
  override InitLay() {
    BindLSTip(this.uiView!.listBuffs, this.uiView!.imgTipMore);
  }
  override Draw() {
    const { bags } = GlobalRef.s_YuanZhengMgr;
    fitRows(this.uiView!, { rows: bags.length, each: 124, around: 120, maxHeight: 900 });
    this.uiView!.listBuffs.array = bags;
  }
}
