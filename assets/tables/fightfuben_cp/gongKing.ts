/** The king of gongs, whom players challenge in his event: he isn't there to be beaten, only what an attack deals counts. */

import { againstAll, fights, lifeFor } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

/** Of who is as far as a regular player on the last day of the first such event. */
const LEVEL = 70;
const ATTACKS = 12;
const FEAST = 38;

/** What such a player deals in one attack. */
export const ATTACK = lifeFor(LEVEL, 1);

export const NAME = '铜锣大王';
export const gongKing = fights(InsMapType.IMT_ShouLing, 1, () => ({
  name: NAME,
  ground: FEAST,
  foes: againstAll(NAME, LEVEL, ATTACKS),
}));

export default gongKing.instances;
