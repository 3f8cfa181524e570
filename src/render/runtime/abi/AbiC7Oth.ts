/** Like `AbiC7`, with all values in one column. */

import { AbiC7 } from './AbiC7';

const VALUE_X = 75;

export class AbiC7Oth extends AbiC7 {
  protected override placeValue(gains: boolean) {
    if (!gains || this.isOneLine) this.lab('labAttr')!.x = VALUE_X;
  }
}
