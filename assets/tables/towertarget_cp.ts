/** The targets of the trial tower: every tenth floor. */

import { goods } from '#balance';
import { trial } from './fightfuben_cp/towers';

const EACH = 10;

export default Array.from({ length: trial.instances.length / EACH }, (_, at) => {
  const index = at + 1;
  return {
    index,
    desc: `打到第${index * EACH}层`,
    rwd: goods(20, 480002),
    recommandFloor: index * EACH,
  };
});
