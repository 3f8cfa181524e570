/** An attribute of the guild. The label "add" contains the increase at the next level. */

import { AttrKind } from '#enmu/AttrKind';
import { AbiRow, endOf, type ShownAttr } from './AbiRow';

const SPACE = 10;

export class JunTuanAttrCell extends AbiRow {
  protected override showData(attr: ShownAttr | null) {
    if (!attr) return;
    const { type, value } = attr;
    const name = AttrKind.GetAttrName(type!);
    const text = this.write('labAttr', AttrKind.GetAttrShowStr(type!, value!))!;
    const close = this.write('attName', name);
    const apart = this.write('labName', name);
    if (close) text.x = endOf(close);
    if (apart) text.x = endOf(apart) + SPACE;
    const add = this.lab('add');
    if (add) add.x = endOf(text) + SPACE;
  }
}
