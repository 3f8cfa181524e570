/** The player's cubes, as cells of the bag show them. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { makeItem } from '#logic/entity/ItemTool';
import { byCube } from './orders';
import type { InBag } from './runtime/RTCellBag';

export function cubesInBag(): InBag[] {
  const cubes = [...GlobalRef.s_CubeMgr.Cubes.values()].sort(byCube);
  return cubes.map((cube) => {
    const item = makeItem(cube.info.cubeidx!);
    return Object.assign(item, {
      cube,
      i64Id: `cube${cube.info.oid}`,
      info: { intenlv: cube.info.lev },
    }) as unknown as InBag;
  });
}
