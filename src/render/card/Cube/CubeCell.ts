/** Something that comes back of a cube; data: `{ type: item, value: count }`. */

import { makeItem } from '#logic/entity/ItemTool';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';

export class CubeCell extends RTIconGridWithName1 {
  protected override showData(pair: { type: number; value: number } | null) {
    super.showData(pair && makeItem(pair.type, pair.value));
  }
}
