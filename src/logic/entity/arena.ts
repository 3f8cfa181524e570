/** Rules of the arena, shared by client, server and tables. */

/** Request types of "16.6". */
export const ArenaAsk = {
  screen: 0,
  ranking: 1,
  fight: 2,
  chest: 3,
  reports: 4,
  worship: 5,
} as const;

/** Free fights per day. */
export const FREE_FIGHTS = 5;
/** Worships per day. */
export const WORSHIPS = 3;

/** Number of ranks that the tables fill with opponents. */
export const PLACES = 2000;
/**
 * Relative height of a rank, from 1 for the first to 0 for the last; differences are largest at the
 * top.
 */
export const heightOf = (place: number, places = PLACES): number =>
  (1 - Math.log(Math.min(place, places)) / Math.log(places)) ** 1.5;

/** Result of a fight for the report's reader; the last two are for defenders. */
export const ArenaReport = { lost: 0, won: 1, fell: 2, held: 3 } as const;
