/** The garden's rules, for client and server: what grows on which soil, and what haste and certainty cost. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { type Pair, pairsOf } from '#utils/pairs';
import { HOUR } from '#utils/seconds';
import { GetLB, type Row } from '../tables/CmnTable';

export const TOP_SOIL = 4;
export const TOP_QUALITY = 5;

export const seedRow = (id: number, quality: number): Row<'farm_zhongzi_cp'> | undefined =>
  GetLB('farm_zhongzi_cp').where({ id, quality })[0];

/** What a crop brings on this soil, and how long it takes. */
export const cropRow = (
  soil: number,
  id: number,
  quality: number,
): Row<'farm_jiangli_cp'> | undefined =>
  GetLB('farm_jiangli_cp').where({ index: soil, id, quality })[0];

/** In ingots, for a crop that has so many seconds left. */
export const priceOfRipeness = (seconds: number): number =>
  GlobalID.getVal(GameValue.hourOfBed) * Math.ceil(seconds / HOUR);

/** What it costs to raise a seed for sure; a single try is cheaper, and may fail. */
export function priceOfQuality(id: number, from: number, to: number): Pair[] {
  const [before, after] = [from, to].map((quality) =>
    pairsOf(seedRow(id, quality)?.totalSrcCost ?? []),
  );
  return after!
    .map(([type, count], at): Pair => [type, count - (before![at]?.[1] ?? 0)])
    .filter(([, count]) => count > 0);
}
