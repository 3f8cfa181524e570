/** An attribute with its next increase; data: `{ first: type, second: value, three: gain }`. */

import { AttrKind } from '#enmu/AttrKind';
import { AbiRow, titleOf } from './AbiRow';

interface Gaining {
  first: number;
  second: number;
  three?: number;
  twoWord?: boolean;
}

const GAIN_X = 220;

export class AbiC7 extends AbiRow {
  protected override showData(attr: Gaining | null) {
    if (!attr) return;
    const { first: type, second: value, three: gain = 0, twoWord } = attr;
    const gained = AttrKind.GetAttrShowStr(type, gain);
    // An arrow in the label replaces the plus sign.
    const hasArrow = !!this.lab('markAttr')?.getChildByName('arrow');
    this.fillChildren({
      labName: titleOf(type, twoWord),
      labAttr: AttrKind.GetAttrShowStr(type, value),
      markAttr: { text: hasArrow ? gained : `+${gained}`, x: GAIN_X, visible: !!gain },
    });
    this.placeValue(!!gain);
  }

  protected placeValue(_gains: boolean) {
    this.joinValue();
  }
}
