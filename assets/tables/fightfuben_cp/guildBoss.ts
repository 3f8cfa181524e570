/** The guilds' bosses: four come again and again, each time stronger. */

import { againstAll, attackOn, fights, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export const NAMES = ['山魈', '旱魃', '穷奇', '肥遗'];
const GROUND = 36;
/** An active guild beats so many in two years. */
const BOSSES = 300;
/** Attacks of a regular player that one of them survives: two days of his. */
const ATTACKS = 4;
/**
 * From this one on each is a level above the last: players grow more slowly by then, but guilds
 * with many attacks are far ahead.
 */
const STEADY_FROM = 48;

/** The day on which a regular player meets a boss if nobody helps him. */
const dayOf = (number: number) => 2 * number + 1;
const levelOf = (number: number) =>
  regularOn(dayOf(Math.min(number, STEADY_FROM))) + Math.max(0, number - STEADY_FROM);

const foesOf = (number: number) =>
  againstAll(
    NAMES[(number - 1) % NAMES.length]!,
    levelOf(number),
    ATTACKS * attackOn(dayOf(number)),
  );

export const bosses = fights(InsMapType.IMT_ClanBoss, BOSSES, (number) => ({
  name: NAMES[(number - 1) % NAMES.length]!,
  ground: GROUND,
  foes: foesOf(number),
}));

/** For `banghuiboss_cp`. */
export const rows = Array.from({ length: BOSSES }, (_, i) => ({
  id: i + 1,
  bossID: i + 1,
  bossName: NAMES[i % NAMES.length],
  desc: NAMES[i % NAMES.length],
  order: i + 1,
  modelScale: 100,
  maxhp: foesOf(i + 1)[0]!.life,
}));

export default bosses.instances;
