/** Something that comes back of a cube; data: `{ type: item, value: count }`. */

import { makeItem } from '#logic/entity/ItemTool';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';

interface Pair {
  type: number;
  value: number;
}

export class CubeCell extends RTIconGridWithName1<Pair> {
  protected override showData(pair: Pair | null) {
    this.showItem(pair && makeItem(pair.type, pair.value));
  }
}
