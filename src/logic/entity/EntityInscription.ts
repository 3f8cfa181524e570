/** One of the player's inscriptions. It can be shown like an item with a count of 1. */

import type { stMingwenInfo } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { GetLB } from '../tables/CmnTable';
import { EntityItem } from './EntityItem';
import { ItemUtils } from './ItemUtils';
import { type InscriptionRow, inscriptionOf } from './inscriptions';

export class EntityInscription extends EntityItem {
  readonly onlyId: number;
  /** Identifies its kind and level. */
  readonly baseId: number;
  readonly tpl: InscriptionRow;

  constructor({ onlyId, baseId }: stMingwenInfo) {
    const item = GetLB('wuping_cp_utf8').where({ graphID: baseId })[0]!;
    super(item.id, 0);
    this.i64Id = this.onlyId = onlyId;
    this.baseId = baseId;
    this.tpl = inscriptionOf(baseId)!;
    ItemUtils.GetItemData(this as EntityItem);
  }

  get title(): string {
    return `${this.tpl.name} ${StrUtils.ToLev(this.tpl.lev)}`;
  }
}
