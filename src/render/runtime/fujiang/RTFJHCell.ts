/** A band of power, and what deputies in it give. */

import { Box } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { LT, StrUtils } from '#utils/StrUtils';
import { inWords } from '../../card/deputies/MgrFuJiang';

const UP_TO = 101792;

export class RTFJHCell extends Box {
  protected override showData(band: { cp: number; arr: Attr[]; isNow?: boolean } | null) {
    if (!band) return;
    this.fillChildren({
      labHName: `【${LT(UP_TO, [StrUtils.ShowCoinStr(band.cp)])}】`,
      labAttr: inWords(band.arr),
      imgAct: { visible: !!band.isNow },
    });
  }
}
