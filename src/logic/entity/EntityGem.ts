/** One of the player's gems. It can be shown like an item with a count of 1. */

import type { pbGemBaseData } from '#netData';
import type { OnlyId } from '../net/onlyId';
import type { Row } from '../tables/CmnTable';
import { EntityItem } from './EntityItem';
import { ItemUtils } from './ItemUtils';

export class EntityGem extends EntityItem {
  readonly isGem = true;
  readonly gemitemid: number;
  readonly gemonlyid: OnlyId;
  readonly lev: number;
  /** Refinement level. */
  readonly ExpandLev: number;
  readonly tpl: Row<'gemattr_cp'>;

  constructor({ gemitemid, gemonlyid, lev, ExpandLev }: pbGemBaseData) {
    super(gemitemid, 0);
    this.gemitemid = gemitemid;
    this.gemonlyid = this.i64Id = gemonlyid;
    this.lev = lev;
    this.ExpandLev = ExpandLev;
    ItemUtils.GetItemData(this as EntityItem);
    this.tpl = this.gemTpl!;
  }

  /** Returns a copy of the gem in another state. */
  as(state: Partial<pbGemBaseData>): EntityGem {
    return new EntityGem({ ...this, ...state });
  }
}
