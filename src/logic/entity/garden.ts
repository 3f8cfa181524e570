/**
 * Rules of the garden, shared by client and server: crops by soil, and prices for ripening
 * immediately and for certain upgrades.
 */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { type Pair, pairsOf } from '#utils/pairs';
import { HOUR } from '#utils/seconds';
import { GetLB, type Row } from '../tables/CmnTable';

export const TOP_SOIL = 4;
export const TOP_QUALITY = 5;

export const seedRow = (id: number, quality: number): Row<'farm_zhongzi_cp'> | undefined =>
  GetLB('farm_zhongzi_cp').where({ id, quality })[0];

/** Yield and growing time of a crop on this soil. */
export const cropRow = (
  soil: number,
  id: number,
  quality: number,
): Row<'farm_jiangli_cp'> | undefined =>
  GetLB('farm_jiangli_cp').where({ index: soil, id, quality })[0];

/** Price in ingots for ripening a crop immediately. */
export const priceOfRipeness = (seconds: number): number =>
  GlobalID.getVal(GameValue.hourOfBed) * Math.ceil(seconds / HOUR);

/** Price of upgrading a seed with certainty; a single attempt is cheaper, but may fail. */
export function priceOfQuality(id: number, from: number, to: number): Pair[] {
  const [before, after] = [from, to].map((quality) =>
    pairsOf(seedRow(id, quality)?.totalSrcCost ?? []),
  );
  return after!
    .map(([type, count], at): Pair => [type, count - (before![at]?.[1] ?? 0)])
    .filter(([, count]) => count > 0);
}
