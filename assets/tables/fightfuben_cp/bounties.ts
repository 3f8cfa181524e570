/** Who is hunted at the carnival: somebody else each day, as strong as a regular player then is. */

import { againstAll, fights, lifeFor, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';
import { interpolate } from '#utils/interpolate';

const NAMES = ['留客翁', '偷月贼王', '假财神', '百面客', '催眠先生', '搬山力士', '金蟾老爷'];
export const DAYS = NAMES.length;
/** The carnival comes every three weeks; after so many times nobody grows any more. */
const RUNS = 6;
const CYCLE = 21;
/** He isn't there to be beaten: only what one attack deals counts. */
const ATTACKS = 20;

/** On which day of his a regular player hunts him. */
const dayOf = (number: number) =>
  Math.floor((number - 1) / DAYS) * CYCLE + ((number - 1) % DAYS) + 1;
const levelOn = (number: number) => regularOn(dayOf(number));
/** What his best attack of the day deals, in what the plan has for one: lords and skills add much to it from the third day on. */
const DEALT = [
  [1, 0.7],
  [2, 0.5],
  [3, 2.1],
  [5, 2.1],
  [7, 3.3],
  [22, 4.9],
  [30, 7.7],
  [45, 10.3],
  [64, 11.5],
] as const;
export const attackOn = (number: number) =>
  lifeFor(levelOn(number), 1) * interpolate(DEALT, dayOf(number));

export const bounties = fights(InsMapType.IMT_KaiFuBoss, RUNS * DAYS, (number) => {
  const name = NAMES[(number - 1) % DAYS]!;
  return { name, ground: 10 + (number % DAYS), foes: againstAll(name, levelOn(number), ATTACKS) };
});

export default bounties.instances;
