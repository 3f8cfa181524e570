/** The floors of the purgatory tower: what makes them harder, and what they bring. */

import { goods } from '#balance';
import { handicapsAt, purgatory, purgatoryPower } from './fightfuben_cp/towers';

const ASHES = 390002;
const AMULET = 390001;
/** So many floors apart somebody has one. */
const AMULETS_APART = 20;

export default purgatory.instances.map(({ 副本id: challengeID }, at) => {
  const floor = at + 1;
  const [Buff1, Buff2] = handicapsAt(floor);
  const low = 5 * (1 + Math.floor(floor / 50));
  const hasAmulet = floor % AMULETS_APART === 0;
  return {
    index: floor,
    floor,
    challengeID,
    Buff1,
    Buff2,
    advisePower: purgatoryPower(floor),
    lowRwd: goods(low, ASHES),
    highRwd: goods(low, ASHES) + (hasAmulet ? `|${goods(100, AMULET)}` : ''),
  };
});
