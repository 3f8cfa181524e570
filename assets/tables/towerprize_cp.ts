/**
 * What the floors of the trial tower bring: the first victory copper, and each fifth one pills or
 * parts; a sweep stones.
 */

import { goods } from '#balance';
import { trial, trialLevel } from './fightfuben_cp/towers';

const STONE = 430033;
const PILL = 480001;
/** For remoulding, from the floor on where players can do that. */
const PART = 480035;
const PARTS_FROM = 60;
const COPPER = 1;
/** Who comes far in a day isn't to bring home a week's pills. */
const EVERY = 5;
/** So many floors higher it is one more of each. */
const STEP = 100;

export default trial.instances.map(({ 副本id: insID }, at) => {
  const index = at + 1;
  const more = Math.floor(index / STEP);
  return {
    index,
    insID,
    first4Com:
      index % EVERY
        ? goods(1.5, COPPER, trialLevel(index))
        : `${index < PARTS_FROM ? PILL : PART}_${1 + more}`,
    rwd4Com: `${STONE}_${3 + more}`,
    recommandCP: trial.power(index),
  };
});
