/** Rules of the expedition that client and server share. */

/** How often each way has to be walked before the next, more difficult one opens. */
export const WALKS = 2;

/** How strong opponents are on each way, beside the first. */
export const FORCES = [1, 1.15, 1.3];

/** What a hero from a tavern takes, in copper. */
export const wageOf = (level: number) => 400 * (10 + level);

/** Where one hasn't gone: the row has been passed, or another place of it was chosen. */
export const LEFT_OUT = -1;
