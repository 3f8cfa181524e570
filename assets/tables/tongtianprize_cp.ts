/** What each floor of the babel tower brings: for a victory, and for all sweeps of a day. */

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
      floor < BETTER ? goods(15, 480033) : goods(45 * Math.ceil((floor - BETTER + 1) / 60), 480002),
    推荐战力: babel.power(floor),
  };
});
