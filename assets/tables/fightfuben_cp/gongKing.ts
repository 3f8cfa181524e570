/**
 * The king of gongs, whom players challenge in his event: he isn't there to be beaten, only what an
 * attack deals counts. He comes back stronger each time.
 */

import { againstAll, attackOn, fights, lifeFor, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

/** How often he comes in a year; after that he stays as he is. */
const EVENTS = 17;
/** The day on which his first event begins, and how many days later the next one does. */
const [FIRST, CYCLE] = [15, 21];
/** More than anybody deals in one. */
const ATTACKS = 4;
const FEAST = 38;

const dayOf = (event: number) => FIRST + CYCLE * (event - 1);
const levelOf = (event: number) => regularOn(dayOf(event));
/** What a regular player deals in an attack when the event begins. */
export const damageIn = (event: number) => lifeFor(levelOf(event), attackOn(dayOf(event)));

export const NAME = '铜锣大王';
export const gongKing = fights(InsMapType.IMT_ShouLing, EVENTS, (event) => ({
  name: NAME,
  ground: FEAST,
  foes: againstAll(NAME, levelOf(event), ATTACKS * attackOn(dayOf(event))),
}));

export default gongKing.instances;
