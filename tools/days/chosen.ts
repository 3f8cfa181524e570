/**
 * Heroes obtained by choice: with points, fragments and lotuses, and from the chests for many
 * summons.
 */

import { starRule } from '#logic/entity/starRules';
import { POINTS } from '#logic/entity/summons';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { listed, pairsOf } from '#utils/pairs';
import { fragments } from '../../server/features/fragments';
import { countOf } from '../../server/goods';
import { familyOf, heroes, starsOf } from '../../server/player/heroes';
import { type Regular, repeat } from './Regular';
import { risers } from './summon';

/** Chest for premium summons with a choice of heroes. */
const CHEST = 490014;
/** Summoning type for wish points. */
const WISH = 19;

export function chosenHeroes(regular: Regular) {
  const { player } = regular;
  repeat(() => regular.ask('3.62', { choukatype: POINTS }));
  repeat(() => regular.ask('3.62', { choukatype: WISH }));
  for (const { itemid, itemcount: owned } of listed(fragments(player).counts)) {
    const itemcount = Math.floor(owned / (GetLB('suipian_cp').find(itemid)?.reqNum || owned + 1));
    if (itemcount) regular.ask('3.43', { useinfos: [{ itemid, itemcount }] });
  }
  repeat(() => regular.ask('28.172'));
  repeat(() => !!countOf(player, CHEST) && open(regular));
  for (const { index: id, sumType } of CmnTable.GetLBList('zixuanxuyuan_cp')) {
    if (copiesWanted(regular).includes(id)) {
      regular.ask('3.62', { choukatype: sumType, xyspecardid: id });
    }
  }
}

/** Copies needed for the team's next stars, lowest stars first. */
const copiesWanted = (regular: Regular): number[] =>
  risers(regular)
    .sort((one, other) => starsOf(one) - starsOf(other))
    .flatMap(({ cardid }) => starRule(cardid)?.cost ?? [])
    .map(({ id }) => id);

/** Chooses a copy for the team member with the fewest stars, or a better replacement. */
function open(regular: Regular): boolean {
  const ids = pairsOf(GetLB('zixuanbaoxiang_cp').getDetail(CHEST)!.items).map(
    ([item]) => CmnTable.GetItemLB(item)!.cardID,
  );
  const fighters = risers(regular);
  const least = Math.min(...fighters.map(starsOf));
  const behind = fighters.filter((hero) => starsOf(hero) <= least + 1).map(familyOf);
  const others = heroes(regular.player)
    .all.filter((hero) => !fighters.includes(hero))
    .sort((one, other) => starsOf(other) - starsOf(one))
    .map(familyOf);
  const places = [...behind, ...others].map((one) => ids.findIndex((id) => familyIn(id) === one));
  const itemid = Math.max(0, places.find((place) => place >= 0) ?? 0);
  return regular.ask('3.39', { dwBaseID: CHEST, items: [{ itemid, itemcount: 1 }] });
}
const familyIn = (id: number) => GetLB('cards_cp').getDetail(id)!.sign;
