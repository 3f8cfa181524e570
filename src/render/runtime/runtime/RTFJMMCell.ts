/** An attribute with its icon. Shows 0 without a value, and a placeholder without an attribute. */

import { Box } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { LT } from '#utils/StrUtils';
import type { ShownAttr } from '../abi/AbiRow';

const NONE = 100031;

export class RTFJMMCell extends Box {
  protected override showData(attr: ShownAttr | null) {
    const { type, value } = attr ?? {};
    const sign = type ? AttrKind.GetAttrLabelIcon(type) : '';
    this.fillChildren({
      labName: type ? AttrKind.GetAttrName(type) : LT(NONE),
      labAttr: type ? (value ? AttrKind.GetAttrShowStr(type, value) : '0') : '',
      imgIcon: sign,
      imgIcon1: sign,
    });
  }
}
