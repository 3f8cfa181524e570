/** Adapter for an added or changed item ("3.2"), which fills itself from the message. */

import type { stCretUpdateItem } from '#netData';
import { EntityItem } from '../entity/EntityItem';
import type { ICmdCustomizer } from '../net/ICmdCustomizer';
import { ItemCus } from './ItemCus';

export class StItem extends EntityItem implements ICmdCustomizer {
  CusCopy(body: stCretUpdateItem) {
    return { ...body, item: ItemCus.fill(this as EntityItem, body.item!) };
  }
}
