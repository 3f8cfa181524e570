/** An attribute that the crystal's light gives, and what stars add to it. */

import { Box } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';

const IS_HIGHEST = 100528;

export interface LightAttr {
  type: number;
  /** With the bonus. */
  value: number;
  bonus: number;
  /** There is no higher level to show. */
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
