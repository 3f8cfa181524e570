/** Something that comes back of a cube; data: `{ type: item, value: count }`. */

import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';

export class CubeCell extends RTIconGridWithName1 {
  protected override showData(pair: { type: number; value: number } | null) {
    super.showData(pair && ItemUtils.GetItemData(new EntityItem(pair.type, pair.value)));
  }
}
