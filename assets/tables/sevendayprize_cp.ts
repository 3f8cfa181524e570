/**
 * Seven days of coming: each has a free gift and one for money. The first round is for newcomers,
 * the second comes again and again.
 */

export const ROUNDS = [1, 2];
export const DAYS = [1, 2, 3, 4, 5, 6, 7];

/** Numbers of the packs. */
export const freePack = (round: number, day: number) => 45_000 + 100 * round + day;
export const paidPack = (round: number, day: number) => freePack(round, day) + 50;

export default ROUNDS.flatMap((round) =>
  DAYS.map((index) => ({
    id: 10 * round + index,
    round,
    index,
    free: freePack(round, index),
    paid: paidPack(round, index),
  })),
);
