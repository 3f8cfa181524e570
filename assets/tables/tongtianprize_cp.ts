/** What a sweep of each floor of the babel tower brings; the first victory brings three times as much. */

import { goods } from '#balance';
import { babel } from './fightfuben_cp/towers';

/** Ink for inscriptions at first, from here on pills. */
const BETTER = 60;

export default babel.instances.map(({ 副本id }, at) => {
  const floor = at + 1;
  return {
    索引: floor,
    副本编号: 副本id,
    关卡奖励:
      floor < BETTER ? goods(5, 480033) : goods(15 * Math.ceil((floor - BETTER + 1) / 60), 480002),
    推荐战力: babel.power(floor),
  };
});
