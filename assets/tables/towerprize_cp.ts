/** What the floors of the trial tower bring: the first victory three times as much as a sweep. */

import { goods } from '#balance';
import { trial } from './fightfuben_cp/towers';

const STONE = 430033;
const PILL = 480001;
const FIRST = 3;
/** What a pill is worth; the rest of a first victory is paid in stones. */
const OF_PILL = 5;

export default trial.instances.map(({ 副本id: insID }, at) => {
  const index = at + 1;
  const sweep = 3 + Math.floor(index / 50);
  const pills = Math.floor((sweep * FIRST - 1) / OF_PILL);
  const rest = sweep * FIRST - pills * OF_PILL;
  return {
    index,
    insID,
    first4Com: `${goods(pills * OF_PILL, PILL)}|${goods(rest, STONE)}`,
    rwd4Com: goods(sweep, STONE),
    recommandCP: trial.power(index),
  };
});
