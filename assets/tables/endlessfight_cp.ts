/** What the waves of the endless trial bring, each day and, for every tenth, once. */

import { goods } from '#balance';
import { waves } from './fightfuben_cp/endless';

const [INGOTS, INSIGHT, PARTS, FLOWERS] = [2, 12, 480035, 207068];
/**
 * In a row of ten: flowers for one's belief, parts for remoulding, and what one has learned on the
 * way.
 */
const USUAL = [FLOWERS, PARTS, INSIGHT, FLOWERS, PARTS, INSIGHT, FLOWERS, PARTS, INSIGHT, PARTS];
const WORTH: Record<number, number> = { [FLOWERS]: 10, [PARTS]: 5, [INSIGHT]: 1 };
/** Belief isn't open before this wave can be reached. */
const BELIEF = 8;
const FIRST_TIME = 10;

export default waves.instances.map(({ 副本id: insID }, at) => {
  const wave = at + 1;
  const usual = USUAL[at % USUAL.length]!;
  const thing = usual === FLOWERS && wave < BELIEF ? PARTS : usual;
  const isMark = wave % FIRST_TIME === 0;
  return {
    id: wave,
    wave,
    insID,
    rwd: goods(WORTH[thing]!, thing),
    firstRwd: isMark ? `${goods(20, INGOTS)}|${goods(20, PARTS)}|${goods(20, FLOWERS)}` : '',
  };
});
