/** The bosses who stand up from the challenge book: five a round, and one who hides among them. */

import { BOSSES, fights, guarded } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export const ROUNDS = ['开卷', '夜读', '折角', '批注', '夹页', '残篇', '续写', '抄本', '封底'];
export const CHAPTERS = 5;
/** The last of a round hides until this chapter is won. */
export const HIDDEN = CHAPTERS + 1;
const GROUND = 15;

/** The level of players who win a chapter half of the time. */
export const levelOf = (round: number, chapter: number) =>
  17 + 4 * ((round - 1) * CHAPTERS + Math.min(chapter, CHAPTERS));

const placeOf = (number: number) => ({
  round: Math.ceil(number / HIDDEN),
  chapter: ((number - 1) % HIDDEN) + 1,
});
export const nameOf = (number: number) => BOSSES[(number * 3) % BOSSES.length]!;

export const chapters = fights(InsMapType.IMT_TiaoZhanShu, ROUNDS.length * HIDDEN, (number) => {
  const { round, chapter } = placeOf(number);
  return {
    name: `${ROUNDS[round - 1]} ${nameOf(number)}`,
    ground: GROUND,
    foes: guarded(nameOf(number), levelOf(round, chapter)),
  };
});

export default chapters.instances;
