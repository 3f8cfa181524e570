/** A gem of the player's. It is shown like an item, of which there is only this one. */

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
  /** How far it is refined. */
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

  /** The same gem in another state. */
  as(state: Partial<pbGemBaseData>): EntityGem {
    return new EntityGem({ ...this, ...state });
  }
}
