/** Finds the best ornaments for a hero's four slots. */

import { ifThere } from '#classes';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';
import { ornamentAttrs } from '#logic/entity/gearAttrs';
import { ornamentRow, starsForOrnaments } from '#logic/entity/ornaments';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbLSEquip } from '#netData';

export interface BagOrnament {
  info: pbLSEquip;
  infos: EntityItem;
}

/** Common fields of ornaments in the bag and on heroes. */
export type Ornament = Pick<pbLSEquip, 'baseid' | 'onlyid' | 'MaxIntenLv' | 'attr'> &
  Partial<Pick<pbLSEquip, 'cuilianlv'> & Pick<CardLingShi, 'cllev'>>;

export const PLACES = [0, 1, 2, 3] as const;

export function attrsOf({ attr, MaxIntenLv, cuilianlv, cllev }: Ornament): Attr[] {
  return ornamentAttrs({ attr, MaxIntenLv, cuilianlv: cuilianlv || cllev || 0 });
}
export function scoreOf(one: Ornament): number {
  return Math.round(AttrKind.GetFightScoreByAttrArray(attrsOf(one)));
}

/** Sorts the most valuable ornaments first; the score decides between two of the same kind. */
export function byWorth(a: Ornament, b: Ornament): number {
  const starOf = ({ baseid }: Ornament) => ornamentRow(baseid)?.star ?? 0;
  return (
    b.MaxIntenLv - a.MaxIntenLv ||
    starOf(b) - starOf(a) ||
    b.baseid - a.baseid ||
    scoreOf(b) - scoreOf(a)
  );
}

/** Ornaments in the bag for a slot, best first, limited to those usable with `stars`. */
function ornamentsFor(place: number, stars = Number.POSITIVE_INFINITY): BagOrnament[] {
  const all: BagOrnament[] = [];
  ifThere(GlobalRef.s_Bag)?.FillShowArr(all);
  const fitting = all.filter(({ info }) => {
    const row = GetLB('lingshi_cp').getDetail(info.baseid);
    return row?.pos === place && row.drawstar <= stars;
  });
  return fitting.sort((a, b) => scoreOf(b.info) - scoreOf(a.info));
}

/**
 * The best ornament in the bag for a slot, if it is better than the worn one. Ignores the ids in
 * `without`.
 */
export function betterOrnament(
  { lsitms, Star }: EntityCard,
  place: number,
  without?: ReadonlySet<number>,
) {
  if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_LingShi, false)) return undefined;
  if (Star < starsForOrnaments()) return undefined;
  const worn = lsitms.find(({ pos }) => pos === place);
  const best = ornamentsFor(place, Star).find(({ info }) => !without?.has(info.onlyid));
  return best && scoreOf(best.info) > (worn ? scoreOf(worn) : 0) ? best : undefined;
}

/** Ids of the ornaments these heroes should put on, without using one twice. */
export function ornamentsWantedBy(heroes: readonly EntityCard[]): ReadonlySet<number> {
  const wanted = new Set<number>();
  for (const hero of heroes) {
    for (const place of PLACES) {
      const better = betterOrnament(hero, place, wanted);
      if (better) wanted.add(better.info.onlyid);
    }
  }
  return wanted;
}
