/** Whom players meet on their raids when nobody else is about. */

import { five, powerAgainst } from '#balance';

const HOW = '早起的 打盹的 收摊的 迷路的 哼歌的 撑伞的 数星星的 等船的 怕黑的 爱笑的'.split(' ');
const WHO = '船夫 更夫 糕匠 鼓手 剑客 画师 药童 木匠 琴师 镖师'.split(' ');
/** The opponents look like heroes, of whom there are so many. */
const FIRST_LOOK = 1001;
const LOOKS = 49;
const [LOWEST, STEP, MANY] = [30, 2, 110];
const FORCE = 0.95;

export default Array.from({ length: MANY }, (_, at) => {
  const level = LOWEST + STEP * at;
  return {
    id: at + 1,
    name: HOW[(at * 3) % HOW.length]! + WHO[(at * 7 + Math.floor(at / 10)) % WHO.length]!,
    lev: level,
    cp: powerAgainst(five(level, FORCE)),
    headid: FIRST_LOOK + ((at * 11) % LOOKS),
  };
});
