/** What the floors of the trial tower bring: the first victory pills or parts, a sweep stones. */

import { trial } from './fightfuben_cp/towers';

const STONE = 430033;
const PILL = 480001;
/** For remoulding, from the floor on where players can do that. */
const PART = 480035;
const PARTS_FROM = 60;
/** So many floors higher it is one more of each. */
const STEP = 100;

export default trial.instances.map(({ 副本id: insID }, at) => {
  const index = at + 1;
  const more = Math.floor(index / STEP);
  return {
    index,
    insID,
    first4Com: `${index < PARTS_FROM ? PILL : PART}_${1 + more}`,
    rwd4Com: `${STONE}_${3 + more}`,
    recommandCP: trial.power(index),
  };
});
