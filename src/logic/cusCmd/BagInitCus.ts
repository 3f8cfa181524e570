/** Adapter for the contents of a bag ("3.3"). */

import type { stCretItems } from '#netData';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';
import { ItemCus } from './ItemCus';

export class BagInitCus implements ICmdCustomizer {
  CusCopy(body: stCretItems) {
    return {
      /** 1 worn, 2 vault, 3 bag, 4 treasure bag. */
      btPosition: body.btPosition,
      btOpenCnt: body.btOpenCount,
      /** Seconds until the bag can be sorted again. */
      dwSortCD: body.dwSortCD,
      arItems: body.items.map(ItemCus.customizeBody),
    };
  }
}
