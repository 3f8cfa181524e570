/** `ItemNumCell` with large counts in units of ten thousand. */

import { LT } from '#utils/StrUtils';
import { ItemNumCell } from './ItemNumCell';

const TEN_THOUSAND = 10000;

export class ItemNumCell1 extends ItemNumCell {
  protected override write(count: number): string {
    if (count < TEN_THOUSAND) return String(count);
    return Math.floor(count / TEN_THOUSAND) + LT(101855);
  }
}
