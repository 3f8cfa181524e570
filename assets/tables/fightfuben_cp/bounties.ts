/** Who is hunted at the carnival: somebody else each day, as strong as a regular player then is. */

import { againstAll, attackOn, fights, lifeFor, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

const NAMES = ['留客翁', '偷月贼王', '假财神', '百面客', '催眠先生', '搬山力士', '金蟾老爷'];
export const DAYS = NAMES.length;
/** The carnival comes every three weeks; after a year nobody grows any more. */
const RUNS = 18;
const CYCLE = 21;
/** He isn't there to be beaten: only what one attack deals counts. */
const ATTACKS = 20;

/** On which day of his a regular player hunts him. */
const dayOf = (number: number) =>
  Math.floor((number - 1) / DAYS) * CYCLE + ((number - 1) % DAYS) + 1;
const levelOn = (number: number) => regularOn(dayOf(number));
/** The damage that his best attack of the day deals. */
export const damageOn = (number: number) => lifeFor(levelOn(number), attackOn(dayOf(number)));

export const bounties = fights(InsMapType.IMT_KaiFuBoss, RUNS * DAYS, (number) => {
  const name = NAMES[(number - 1) % DAYS]!;
  return { name, ground: 10 + (number % DAYS), foes: againstAll(name, levelOn(number), ATTACKS) };
});

export default bounties.instances;
