/** Cell of an item, with its name in the colour of its quality. */

import { nameLook } from '../../tips/itemName';
import { type HasItem, itemIn, RTIconGridWithName1 } from './RTIconGridWithName1';

export class RTIconGridWithName2 extends RTIconGridWithName1 {
  protected override showData(data: HasItem | null) {
    super.showData(data);
    const row = itemIn(data)?.baseInfo;
    if (row) this.fillChildren({ name: nameLook(row.quality) });
  }
}
