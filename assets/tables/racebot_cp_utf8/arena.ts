/** Who holds the arena's places for which nobody plays. */

import { five, placesOf, powerAgainst } from '#balance';
import { heightOf, PLACES } from '#logic/entity/arena';

const MOODS = '早起的 打盹的 收摊的 迷路的 哼歌的 撑伞的 数星星的 等船的 怕黑的 爱笑的'.split(' ');
const TRADES = '船夫 更夫 糕匠 鼓手 剑客 画师 药童 木匠 琴师 镖师'.split(' ');
/** The opponents look like heroes, of whom there are so many. */
const FIRST_LOOK = 1001;
const LOOKS = 49;
/** The best one is a boatman, and looks like one who has been at sea. */
const BEST_LOOK = 33;

export default Array.from({ length: PLACES }, (_, at) => {
  const level = 8 + 112 * heightOf(at + 1);
  const foes = five(level, 0.95);
  const look = FIRST_LOOK + ((BEST_LOOK + at * 11) % LOOKS);
  return {
    排名: -at - 1,
    头像id: `head1_${look}`,
    名字_su8: MOODS[at % 10]! + TRADES[Math.floor(at / 10 + at) % 10]!,
    性别: at % 2,
    等级: Math.round(level),
    战力: powerAgainst(foes),
    阵容: placesOf(foes)
      .map((one) => one.join('_'))
      .join('|'),
    小人id: look,
  };
});
