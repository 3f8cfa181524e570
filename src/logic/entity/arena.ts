/** The arena's rules, for client, server and tables. */

/** Fights a day that need no ticket. */
export const FREE_FIGHTS = 5;
/** Worships a day. */
export const WORSHIPS = 3;

/** How many places the tables have somebody for. */
export const PLACES = 2000;
/** How high a place is, from 1 for the first to 0 for the last: at the top the steps are steep. */
export const heightOf = (place: number, places = PLACES): number =>
  (1 - Math.log(Math.min(place, places)) / Math.log(places)) ** 1.5;

/** How the player at this screen stands in the season, as the server tells it. */
export const ownSeason = {
  /** 0 without one. */
  place: 0,
  points: 0,
  fights: 0,
  /** He doesn't want to watch his fights. */
  skips: false,
};

/** How a fight ended for whom its report is; the last two he hadn't begun. */
export const ArenaReport = { lost: 0, won: 1, fell: 2, held: 3 } as const;
