/**
 * The levels of the war god's boss: what trying one's strength with him brings, and hunting him
 * once he was beaten.
 */

import { goods } from '#balance';
import { warGodBoss } from './fightfuben_cp/warGod';

const [POINTS, INSCRIPTIONS, ARTIFACTS] = [53, 480033, 480034];

export default warGodBoss.instances.map(({ 副本id: insID }, at) => ({
  id: at + 1,
  lev: at + 1,
  cp: warGodBoss.power(at + 1),
  insID,
  rwd: [goods(5, INSCRIPTIONS), goods(5, ARTIFACTS), goods(2, POINTS)].join('|'),
  lostRwd: [goods(5, INSCRIPTIONS), goods(1, POINTS)].join('|'),
  trialRwd: [goods(5, INSCRIPTIONS), goods(1, POINTS)].join('|'),
}));
