/** The guilds' bosses: four come again and again, each time as strong as a regular player is by then. */

import { againstAll, fights, regularOn } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export const NAMES = ['山魈', '旱魃', '穷奇', '肥遗'];
const GROUND = 36;
const BOSSES = 48;
/** So many attacks of a regular player one of them stands. With what the others deal that is two days. */
const ATTACKS = 10;

const foesOf = (number: number) =>
  againstAll(NAMES[(number - 1) % NAMES.length]!, regularOn(2 * number), ATTACKS);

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
