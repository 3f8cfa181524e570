/** The waves of the endless trial. */

import { fights, five } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

/**
 * The level of players who come so far; wounds stay, so each wave by itself is easier than that.
 */
export const playerAt = (wave: number) => 24 + 0.8 * wave;
const FORCE = 0.8;

export const waves = fights(InsMapType.IMT_WuJing, 400, (wave) => ({
  name: `无尽试炼第${wave}波`,
  ground: 30,
  foes: five(playerAt(wave), FORCE),
}));

export default waves.instances;
