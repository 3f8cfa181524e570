/** Who is hunted at the carnival: somebody else each day, as strong as a regular player then is. */

import { againstAll, fights, lifeFor, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

const NAMES = ['留客翁', '偷月贼王', '假财神', '百面客', '催眠先生', '搬山力士', '金蟾老爷'];
export const DAYS = NAMES.length;
/** The carnival comes every three weeks; after so many times nobody grows any more. */
const RUNS = 6;
const CYCLE = 21;
/** He isn't there to be beaten: only what one attack deals counts. */
const ATTACKS = 12;

const levelOn = (number: number) => {
  const run = Math.floor((number - 1) / DAYS);
  return regularOn(run * CYCLE + ((number - 1) % DAYS) + 1);
};
/** What a regular player deals in one attack. */
export const attackOn = (number: number) => lifeFor(levelOn(number), 1);

export const bounties = fights(InsMapType.IMT_KaiFuBoss, RUNS * DAYS, (number) => {
  const name = NAMES[(number - 1) % DAYS]!;
  return { name, ground: 10 + (number % DAYS), foes: againstAll(name, levelOn(number), ATTACKS) };
});

export default bounties.instances;
