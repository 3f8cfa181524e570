/** The war god's boss: each time that the war god beats him he comes back stronger. And the ring of his season. */

import { fights, guarded } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

const GROUND = 32;
export const LEVELS = 40;
const NAME = '斗魁';

/** The level of players who are as strong. */
const playerAt = (level: number) => 52 + 3 * level;

export const warGodBoss = fights(InsMapType.IMT_ChiYou, LEVELS, (level) => ({
  ...{ name: `${NAME} ${level}级`, ground: GROUND },
  foes: guarded(NAME, playerAt(level)),
}));

export default warGodBoss.instances;
