/** Cubes that aren't used, as cells of the bag. */

import { cubeBag } from '#logic/entity/cubeBag';
import { makeItem } from '#logic/entity/ItemTool';
import type { InBag } from './runtime/RTCellBag';

/**
 * Turns each cube into a bag entry by adding its data to an item, with the level in
 * `info.intenlv`, where RTCellBag reads it.
 */
export function cubesInBag(): InBag[] {
  const cubes = cubeBag.bestFirst;
  return cubes.map((cube) => {
    const item = makeItem(cube.info.cubeidx!);
    return Object.assign(item, {
      cube,
      i64Id: `cube${cube.info.oid}`,
      info: { intenlv: cube.info.lev },
    }) as unknown as InBag;
  });
}
