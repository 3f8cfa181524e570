/** A power range, with the attributes that deputies within it grant. */

import { Box } from '#engine';
import type { Attr } from '#enmu/AttrKind';
import { LT, StrUtils } from '#utils/StrUtils';
import { attrText } from '../../card/deputies/MgrFuJiang';

const UP_TO = 101792;

interface Band {
  cp: number;
  arr: Attr[];
  isNow: boolean;
  /** The deputy hasn't reached it yet. */
  isAhead: boolean;
}

export class RTFJHCell extends Box {
  protected override showData(band: Band | null) {
    if (!band) return;
    const { cp, arr, isNow, isAhead } = band;
    this.fillChildren({
      labHName: {
        text: `【${LT(UP_TO, [StrUtils.getCurrencyStr(cp)])}】`,
        color: isAhead ? '#8a8078' : '#5c3b38',
      },
      labAttr: { text: attrText(arr), color: isAhead ? '#8a8078' : '#1c6b40' },
      imgAct: { visible: isNow },
    });
  }
}
