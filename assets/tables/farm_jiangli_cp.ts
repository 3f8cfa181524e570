/** Harvests: as many whole things as a crop is worth, and copper for the rest. */

import { goods, worth } from '#balance';
import { soilRichness, soils } from './farm_tudi_cp';
import { COPPER, LEVEL, QUALITIES, seeds } from './farm_zhongzi_cp';

const HOUR = 3600;
/** What the month card adds. */
const [MORE, ROSES] = [10, 206191];

/**
 * Takes as many whole things as fit into the value. What is left is paid in copper if it is above
 * 0.1, else dropped, so a value below one thing's worth brings copper alone.
 */
function harvest(value: number, thing: number): string {
  const count = Math.floor(value / worth(thing));
  const rest = value - count * worth(thing);
  return [
    ...(count ? [`${thing}_${count}`] : []),
    ...(rest > 0.1 ? [goods(rest, COPPER, LEVEL)] : []),
  ].join('|');
}

export default soils.flatMap((_, at) =>
  seeds.flatMap(({ brings, soil, richness }, seed) =>
    Array.from({ length: QUALITIES }, (_, step) => {
      const [land, id, quality] = [at + 1, seed + 1, step + 1];
      // Land 2, seed 3 and quality 4 give index 234: one digit each, so seeds and qualities must
      // stay below ten.
      return {
        索引: 100 * land + 10 * id + quality,
        土地编号: land,
        种子编号: id,
        种子品质: quality,
        需要土地品质: soil,
        CD时间: (2 + quality) * HOUR,
        奖励物品: harvest((1 + quality) * richness * soilRichness(land), brings),
        月卡奖励物品: goods(MORE, ROSES),
      };
    }),
  ),
);
