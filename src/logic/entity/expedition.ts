/** Rules of the expedition, shared by client and server. */

/** How often each route must be completed to unlock the next, more difficult one. */
export const WALKS = 2;

/** Relative strength of the opponents on each route. */
export const FORCES = [1, 1.15, 1.3];

/** Price of a tavern hero in copper. */
export const wageOf = (level: number) => 400 * (10 + level);

/** Marks places not visited: the player has passed their row or chosen another place in it. */
export const LEFT_OUT = -1;
