/** All that a new player gets for his first stages. */

import type { PointerInput } from '#engine';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

export class LayTyroRwd extends MgrCmn<Views['guanqiajiangli']> {
  constructor() {
    super(view('guanqiajiangli'), 'guanqiajiangli');
  }

  override InitLay() {
    this.uiView!.on('click', this, this.MClick);
  }
  override Opened() {
    super.Opened();
    this.uiView!.listrwd.array = CmnTable.GetLBList('maoxiannewprize_cp');
    this.uiView!.ani1.play(0, false);
  }
  override MClick({ target }: PointerInput) {
    if (target === this.uiView!.btnClose) this.TurnOff();
  }
}
