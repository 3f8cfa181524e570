/** The targets of the purgatory tower: every tenth floor. */

import { goods } from '#balance';
import { purgatory } from './fightfuben_cp/towers';

const EACH = 10;

export default Array.from({ length: purgatory.instances.length / EACH }, (_, at) => {
  const index = at + 1;
  return {
    index,
    targetindex: index,
    desc: `打到第${index * EACH}层`,
    rwd: goods(30, 480011),
    recommandFloor: index * EACH,
  };
});
