/** An attribute increase: "攻击 +120". */

import { AttrKind } from '#enmu/AttrKind';
import { AbiRow, type ShownAttr } from './AbiRow';

const MAX_LENGTH = 4;
const SPACE = 5;

export class AbiC9 extends AbiRow {
  protected override showData(attr: ShownAttr | null) {
    if (!attr) return;
    const { type, value } = attr;
    // Spreading splits the name into whole characters, of which the first four at most remain.
    const name = [...AttrKind.GetAttrName(type!)].slice(0, MAX_LENGTH).join('');
    const label = this.write('labName', name)!;
    const text = this.write('labAttr', `+${AttrKind.GetAttrShowStr(type!, value!)}`)!;
    // Uses the label's `width`, not `textWidth`: a name at 10 with a width of 60 puts the value at
    // 75.
    text.x = label.x + label.width + SPACE;
  }
}
