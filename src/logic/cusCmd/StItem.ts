/** An item that was added or changed ("3.2"): it makes itself from the message and takes its place there. */

import type { stCretUpdateItem } from '#netData';
import { EntityItem } from '../entity/EntityItem';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';
import { ItemCus } from './ItemCus';

export class StItem extends EntityItem implements ICmdCustomizer {
  CusCopy(body: stCretUpdateItem) {
    return { ...body, item: ItemCus.fill(this as EntityItem, body.item!) };
  }
}
