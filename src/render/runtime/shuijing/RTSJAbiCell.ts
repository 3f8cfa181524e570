/** An attribute that the crystal grants, with the bonus from stars. */

import { Box } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';

const IS_HIGHEST = 100528;

export interface LightAttr {
  type: number;
  /** Includes the bonus. */
  value: number;
  bonus: number;
  /** The highest level is reached. */
  isMax?: boolean;
}

export class RTSJAbiCell extends Box {
  protected override showData(attr: LightAttr | null) {
    if (!attr) return;
    const { type, value, bonus, isMax } = attr;
    const inWords = (amount: number) => AttrKind.GetAttrShowStr(type, amount);
    this.fillChildren({
      labName: AttrKind.GetAttrName(type),
      labAttr: isMax
        ? cStr(LT(IS_HIGHEST), '#151515', 22)
        : cStr(inWords(value), '#1d1921', 22) + cStr(`(+${inWords(bonus)})`, '#29794f', 22),
    });
  }
}
