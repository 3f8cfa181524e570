/** The player's cubes, as cells of the bag show them. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { byCube } from './orders';
import type { InBag } from './runtime/RTCellBag';

export function cubesInBag(): InBag[] {
  const cubes = [...GlobalRef.s_CubeMgr.Cubes.values()].sort(byCube);
  return cubes.map((cube) => {
    const item = ItemUtils.GetItemData(new EntityItem(cube.info.cubeidx));
    return Object.assign(item, {
      cube,
      i64Id: `cube${cube.info.oid}`,
      info: { intenlv: cube.info.lev },
    }) as unknown as InBag;
  });
}
