/** The arena's rules, for client, server and tables. */

/** What "16.6" asks for. */
export const ArenaAsk = {
  screen: 0,
  ranking: 1,
  fight: 2,
  chest: 3,
  reports: 4,
  worship: 5,
} as const;

/** Fights a day that need no ticket. */
export const FREE_FIGHTS = 5;
/** Worships a day. */
export const WORSHIPS = 3;

/** How many places the tables have somebody for. */
export const PLACES = 2000;
/** How high a place is, from 1 for the first to 0 for the last: at the top the steps are steep. */
export const heightOf = (place: number, places = PLACES): number =>
  (1 - Math.log(Math.min(place, places)) / Math.log(places)) ** 1.5;

/** How a fight ended for whom its report is; the last two he hadn't begun. */
export const ArenaReport = { lost: 0, won: 1, fell: 2, held: 3 } as const;
