/**
 * An attribute of an ornament: its value, the bonus from strengthening, and the increase at the
 * next level.
 */

import { classOf, ifThere } from '#classes';
import { AttrKind } from '#enmu/AttrKind';
import { LT } from '#utils/StrUtils';
import { AbiRow } from './AbiRow';

interface OrnamentAttr {
  type: number;
  value: number;
  /** Picture of its quality. */
  worth?: string;
  /** 0 if there is none. */
  nextvalue?: number;
  qhvalue?: number;
}

const UNKNOWN = 200399;

export class AbiC8 extends AbiRow {
  protected override showData(attr: OrnamentAttr | null) {
    const { type, value = 0, nextvalue: next = 0, qhvalue: added = 0, worth } = attr ?? { type: 0 };
    const isNextShown = !!next && !!ifThere(classOf('MgrLingShiOp'))?.getMe().levSameToMax;
    const write = (amount: number) => `+${AttrKind.GetAttrShowStr(type, amount)}`;
    this.fillChildren({
      worth: worth ?? '',
      type: attr ? AttrKind.GetAttrName(type) : `${LT(UNKNOWN)} ?`,
      value: { text: AttrKind.GetAttrShowStr(type, value), visible: !!attr },
      arrow: { visible: isNextShown },
      nextValue: { text: write(next), visible: isNextShown },
      QHvalue: { text: write(added), visible: added > 0 },
    });
  }
}
