/**
 * What the floors of the trial tower bring: the first victory something that players use up, a
 * sweep stones.
 */

import { goods } from '#balance';
import { trial } from './fightfuben_cp/towers';

const STONE = 430033;
/** So many floors higher a sweep brings one more. */
const STEP = 100;

/** For the guardian of each tenth floor. */
const MANUAL = 480011;
const GUARDED = 10;
/** Taken in turn on all other floors, by the floor from which players need them. */
const NEEDED_FROM: Readonly<Record<number, readonly number[]>> = {
  1: [480021, 450001, 480001, 206189],
  44: [600000],
  59: [480035],
  69: [480031],
  71: [390002],
  98: [480032],
  109: [480033],
  131: [480034],
};

/** New things come first. */
const queue: number[] = [];
function nextThing(floor: number): number {
  queue.unshift(...(NEEDED_FROM[floor] ?? []));
  const thing = queue.shift()!;
  queue.push(thing);
  return thing;
}

export default trial.instances.map(({ 副本id: insID }, at) => {
  const index = at + 1;
  return {
    index,
    insID,
    first4Com: index % GUARDED ? goods(5, nextThing(index)) : goods(30, MANUAL),
    rwd4Com: `${STONE}_${3 + Math.floor(index / STEP)}`,
    recommandCP: trial.power(index),
  };
});
