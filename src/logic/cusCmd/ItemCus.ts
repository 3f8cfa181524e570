/** Converts items from messages to entities. */

import type { stItem } from '#netData';
import { EntityItem } from '../entity/EntityItem';
import { GetLB } from '../tables/CmnTable';
import { EntityItemLocation } from './parts/EntityItemLocation';

export class ItemCus {
  static customizeBody(source: stItem): EntityItem {
    return ItemCus.fill(new EntityItem(), source);
  }

  /** Only the gem's row is looked up here; others are looked up when needed. */
  static fill<Item extends EntityItem>(item: Item, source: stItem): Item {
    item.m_LBID = source.dwBaseID;
    item.m_Oid = source.i64ItemID;
    item.dwCount = source.dwCount;
    item.Location = new EntityItemLocation(source);
    item.gemstoneID = source.gemstoneID;
    // Treasures and artifacts store their level in this field.
    const gem = source.gemstoneID;
    if (gem > 0) item.gemTpl = GetLB('gemattr_cp').find(gem);
    item.gems = source.gems;
    item.endtime = source.endtime;
    item.nparm = source.nparm;
    item.swlev = item.swhislev = source.intenlev;
    item.swskillinfo = source.skillinfo;
    return item;
  }
}
