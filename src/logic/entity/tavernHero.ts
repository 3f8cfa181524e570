/** Heroes that wait in a tavern to be hired: shown like another player's, with what their table gives them. */

import type { pbDisPlayFormationSingle } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { GetLB } from '../tables/CmnTable';
import { EntityItem } from './EntityItem';
import { ItemUtils } from './ItemUtils';

export interface TavernHero
  extends Pick<pbDisPlayFormationSingle, 'cardid' | 'cardlev' | 'cardqualev' | 'cardonlyid'> {
  startask: number;
  ins: unknown;
  equips: EntityItem[];
  fates: pbDisPlayFormationSingle['fates'];
  attr: { type: number; value: number }[];
}

/**
 * Job and star alone select the table row with the gear, fates and attributes; `cardid` matters
 * only for finding the jewel. Without a row, the hero still comes back, with empty lists.
 */
export function tavernHero(
  cardid: number,
  cardlev: number,
  star: number,
  job: number,
  cardonlyid: number,
  startask = 0,
  ins?: unknown,
): TavernHero {
  const hero = { cardid, cardlev, cardqualev: star, cardonlyid, startask, ins };
  const [row] = GetLB('jiuguan_cp').where({ job, star });
  if (!row) return { ...hero, equips: [], fates: [], attr: [] };
  const equips = StrUtils.GetNumPair(row.equipInfo).map(([id, level]) => {
    const item = new EntityItem(id);
    item.swlev = level;
    return ItemUtils.GetItemData(item);
  });
  // The first jewel value only tells whether there is one, as the jewel itself depends on the
  // hero; the first fairy value is the item's id.
  const [hasJewel, jewelLevel] = row.jewel;
  const [fairy, fairyLevel] = row.fairy;
  if (!StrUtils.isEmpty(hasJewel)) {
    const card = ItemUtils.GetCretLB(cardid);
    // Jewels are found by the hero's `sign`, not by `cardid`; 0 is looked up if the hero's row has
    // none.
    const sign = card && 'sign' in card ? card.sign : 0;
    const [jewel] = GetLB('lingbaobase_cp').where({ card: sign });
    if (jewel) equips.push(treasure(jewel.id, jewelLevel));
  }
  if (!StrUtils.isEmpty(fairy)) equips.push(treasure(Number(fairy), fairyLevel));
  // Cells follow the order in the table: the third pair gets `cellIndex` 2.
  const fates = StrUtils.GetNumPair(row.fateInfo).map(([baseId, level], cellIndex) => ({
    ...{ baseId, level, cellIndex },
    expVal: 0,
    onlyId: 0,
  }));
  return { ...hero, equips, fates, attr: row.attr };
}

/**
 * These pieces carry their level in `param1`, unlike the equipment above, which uses `swlev`. A
 * missing level counts as 0.
 */
function treasure(id: number, level = '0') {
  const item = new EntityItem(id);
  item.param1 = Number(level);
  return ItemUtils.GetItemData(item);
}
