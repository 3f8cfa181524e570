/** An attribute of an ornament: its value, what strengthening has added, and what it will be at the next level. */

import { built, classOf } from '#classes';
import type { HTMLDivElement } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { AbiRow } from './AbiRow';

interface OrnamentAttr {
  type: number;
  value: number;
  /** 0 for none, 9999 when the highest is reached. */
  nextvalue?: number;
  qhvalue?: number;
}

const COLOUR = '#494949';
const SIZE = 22;
const SPACE = 10;
const HIGHEST = 9999;

export class AbiC8 extends AbiRow {
  protected override showData(attr: OrnamentAttr | null) {
    const { type, value = 0, nextvalue: next = 0, qhvalue: added = 0 } = attr ?? { type: 0 };
    const title = attr ? AttrKind.GetAttrName(type) : `${LT(100016)}&nbsp;&nbsp;?`;
    const isNextShown = !!next && !!built(classOf('MgrLingShiOp'))?.getMe().levSameToMax;
    const write = (amount: number) => `${LT(101148)}${AttrKind.GetAttrShowStr(type, amount)}]`;
    this.fillChildren({
      type: cStr(title, COLOUR, SIZE),
      value: { text: AttrKind.GetAttrShowStr(type, value), visible: !!attr },
      nextValue: { text: next === HIGHEST ? LT(100528) : write(next), visible: isNextShown },
      QHvalue: { text: write(added), visible: added > 0 },
      imgdi: { visible: !attr },
    });
    const name = this.getChildByName<HTMLDivElement>('type')!;
    this.lab('value')!.x = name.x + name.textWidth + SPACE;
  }
}
