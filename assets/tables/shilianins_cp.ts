/** The hero trial: the new hero stands in each stage at his place, and two others may help him. */

import { goods } from '#balance';
import { CHAPTERS, instanceOf } from './fightfuben_cp/heroTrial';

/**
 * Families of heroes: the new one, and who comes along in each chapter; all of them rise as high as
 * it has them.
 */
const LEAD = 1013;
const GUESTS = [
  [1003, 1005],
  [1009, 1010],
  [1019, 1007],
];
/** In the middle of the back. */
const PLACE = 7;
/** He rises with the chapters. */
const FIRST_STARS = 5;
/** Lent heroes have the player's level. */
const AS_PLAYER = 0;

/** What each stage brings, in m; ingots, experience and garden goods take turns. */
const WORTH = 6;
const BRINGS = [2, 480001, 206189];

export const lent = (family: number, stars: number) =>
  `${family}${String(stars).padStart(2, '0')}_${stars}_${AS_PLAYER}`;
export const lead = (stars: number) => `${lent(LEAD, stars)}_${PLACE}`;

export default CHAPTERS.flatMap(({ name, day, stages }, chapter) =>
  stages.map((txt, at) => {
    const index = chapter * stages.length + at + 1;
    const [helper, other] = GUESTS[chapter]!.map((family) => lent(family, FIRST_STARS + chapter));
    return {
      index,
      chapter: chapter + 1,
      stage: at + 1,
      fightId: instanceOf.hero(index),
      txt,
      rwd: goods(WORTH, BRINGS[at % BRINGS.length]!),
      preCard: lead(FIRST_STARS + chapter),
      helpCard: helper,
      pCard: other,
      openDay: day,
      Section: name,
    };
  }),
);
