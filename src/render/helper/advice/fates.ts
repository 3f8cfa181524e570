/**
 * Suggests upgrading each fate by one level. Free slots get the best fate in the bag, or one that
 * can be obtained by divination.
 */

import { AttrKind } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { type FatePlace, fateAttrs, fatePlaces, fateRow, tryFate } from '#logic/entity/fates';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stItemForFate } from '#netData';
import { isOffered } from '../../card/hero/tabs';
import { entryOf, type FateEntry } from '../../fate/entry';
import { type Advice, advise, gainCalculator } from './advice';

type Fate = Pick<stItemForFate, 'baseId' | 'level'>;
type Side = readonly (Fate | undefined)[];
/**
 * `cellIndex` is the slot, matched with `place` of a `FatePlace`.
 */
type Worn = Fate & Pick<stItemForFate, 'cellIndex'>;

const PAGE = 'item3';

export function fateAdvice(hero: EntityCard): Advice<FateEntry> | undefined {
  if (!isOffered(PAGE, hero)) return undefined;
  const places = fatePlaces().filter(({ star }) => star <= hero.Star);
  // A working copy, to which the picks for free slots are added without touching the hero's own
  // fates.
  const fates: Worn[] = [...hero.Fates];
  const now = places.map((place) => wornAt(fates, place));
  const next = places.map((place) => {
    const worn = wornAt(fates, place);
    if (worn) return grown(worn);
    const found = fateFor(place, { star: hero.Star, fates });
    // Lets `tryFate` test the following slots against this pick too, so the suggested fates fit
    // together and not just one by one.
    if (found) fates.push({ ...found, cellIndex: place.place });
    return found;
  });
  const attrsOf = (side: Side) => fateAttrs(side.filter((fate) => fate !== undefined));
  // Both sides are weighed against the hero without any fates, so their powers are comparable.
  const weigh = gainCalculator(hero, attrsOf(now));
  const sideOf = (side: Side) => ({
    things: side.map((fate) => fate && entryOf(fate)),
    power: weigh(attrsOf(side)),
  });
  return advise(sideOf(now), sideOf(next));
}

const wornAt = (fates: readonly Worn[], { place }: FatePlace) =>
  fates.find(({ cellIndex }) => cellIndex === place);

/**
 * At the highest level there is no next row, and the fate stays as it is. If that holds for all
 * slots and none can be filled, both powers are equal and `advise` returns undefined.
 */
const grown = ({ baseId, level }: Fate): Fate =>
  fateRow(baseId, level + 1) ? { baseId, level: level + 1 } : { baseId, level };

/**
 * `tryFate` returns something truthy if the fate can't be worn. Candidates from the bag are ranked
 * by the score of their own attributes, not by their effect on this hero.
 */
function fateFor(place: FatePlace, wearer: { star: number; fates: Worn[] }): Fate | undefined {
  const fits = ({ baseId }: Fate) => !tryFate(fateRow(baseId)!, place, wearer);
  const worth = (fate: Fate) => AttrKind.GetFightScoreByAttrArray(fateAttrs([fate]));
  const [best] = [...GlobalRef.s_MingGe.Bag.values()]
    .filter(fits)
    .sort((a, b) => worth(b) - worth(a));
  // Used only if nothing in the bag fits. It takes the first match in table order, not the
  // strongest.
  return best ?? divinable().find(fits);
}

/**
 * Offers each fate at level 1 and leaves out those flagged `isRonghe`.
 */
const divinable = (): Fate[] =>
  CmnTable.GetLBList('fate_base_cp').flatMap(([, first]) =>
    first && !first.isRonghe ? { baseId: first.fateID, level: 1 } : [],
  );
