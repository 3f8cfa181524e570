/** List of all rewards that new players get for their first stages. */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

export class LayTyroRwd extends MgrCmn<Views['guanqiajiangli']> {
  constructor() {
    super(view('guanqiajiangli'));
  }

  override Opened() {
    this.uiView!.listrwd.array = CmnTable.GetLBList('maoxiannewprize_cp');
    this.uiView!.ani1.play(0, false);
  }
}
