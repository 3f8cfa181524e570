/**
 * The wheels of treasures: eight places each, and for each place some things of which one lies
 * there until the next refresh. A turn brings what it costs: half of it here, the rest in points
 * and luck.
 */

import { goods, worth } from '#balance';

const TICKET = 206110;
const MANY = 15;
/** In ingots. */
const REFRESH = 20;
const ALL_LEVELS = 9999;

/** What a place is worth, in m; the first one has the grand prize. */
const PLACES = [200, 10, 5, 20, 10, 5, 20, 8];

/** What each wheel has: things for all, for who has come further, for weapons, for inscriptions. */
export const wheels = [
  {
    grand: [430038, 480004, 207011],
    things: [480001, 430031, 480021, 206189, 480034, 480035, 430037, 480002, 600000, 350001],
  },
  {
    grand: [480012, 480003, 480011],
    things: [480021, 480034, 480035, 480032, 480031, 480036, 207068, 480002, 701067],
  },
  {
    grand: [430038, 206087, 207011],
    things: [430031, 430033, 480031, 390002, 480034, 480032, 480035, 430032, 430037, 350001],
  },
  {
    grand: [511001, 512001, 513001, 515001],
    things: [480033, 480032, 480031, 390002, 480034, 480035, 511001, 512001, 513001, 515001],
  },
];

/** One of what is worth much more would be too good for the place. */
const fits = (m: number) => (id: number) => worth(id) <= 1.2 * m;

export default wheels.flatMap(({ grand, things }, type) =>
  PLACES.map((m, pos) => ({
    index: 10 * type + pos + 1,
    type,
    pos,
    items: (pos ? things.filter(fits(m)) : grand).map((id) => goods(m, id)).join('|'),
    daycount: ALL_LEVELS,
    cost: REFRESH,
    src1: `${TICKET}_1`,
    src10: `${TICKET}_${MANY}`,
  })),
);
