/** Bosses whom each player fights alone. */

import { alone, BOSSES, fights } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

const PERSONAL = 20;
const FIRST_LEVEL = 11;

/** The player's level that one asks for. */
export const levelFor = (number: number) => (number === 1 ? FIRST_LEVEL : 5 * (number + 1));
const nameOf = (number: number) => BOSSES[(number - 1) % BOSSES.length]!;

/** Each stands where his chapter of the campaign lies: the first ten by day, the others by night. */
export const personal = fights(InsMapType.IMT_BossGeren, PERSONAL, (number) => ({
  name: nameOf(number),
  ground: number,
  foes: alone(nameOf(number), levelFor(number)),
}));

export default personal.instances;
