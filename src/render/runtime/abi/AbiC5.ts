/**
 * Places the value directly after the name, followed by its next increase. The spacing depends on
 * the label that the scene uses for the name.
 */

import { AttrKind } from '#enmu/AttrKind';
import { AbiRow, endOf, type ShownAttr } from './AbiRow';

/** Full-width colon, half of which is empty. */
const COLON = '：';

export class AbiC5 extends AbiRow {
  protected override showData(attr: (ShownAttr & { addSpace?: number }) | null) {
    if (!attr) return;
    const { type, value, addSpace = 0 } = attr;
    const name = AttrKind.GetAttrName(type!);
    const text = this.write('labAttr', AttrKind.GetAttrShowStr(type!, value!))!;
    const free = (this.lab('labName')?.fontSize ?? 0) / 2;
    const names = [
      { label: this.write('attName', name + COLON), space: 0 },
      { label: this.write('attNameNoDel', name), space: 10 },
      { label: this.write('labName', name + COLON), space: addSpace - free },
    ];
    for (const { label, space } of names) if (label) text.x = endOf(label) + space;
    const add = this.lab('add');
    if (add) add.x = endOf(text);
  }
}
