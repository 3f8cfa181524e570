/** The rules of both championships, for client, server and tables. */

/** Which of the player's matches "16.53" tells of. */
export const Versus = { own: 0, bets: 1, last: 2 } as const;

/** What a victory counts in a stage, from 0 on: whoever goes on is always before those who are out. */
export const pointsIn = (stage: number): number => 10 * 4 ** stage;

/**
 * So surely the stronger one wins, by how many of the two are figures of a table: with a tenth more power people do two
 * times in three, but figures have nothing else than their power.
 */
const CERTAINTY = [7, 15, 50] as const;
const HIGHEST_ODDS = 50_000;

/** The odds on one of two, by their power, in ten-thousandths; `even` are those of a match of equals. */
export function oddsOn(power: number, foe: number, even: number, figures: 0 | 1 | 2 = 0): number {
  const share = (1 + (foe / power) ** CERTAINTY[figures]) / 2;
  return Math.min(HIGHEST_ODDS, Math.round(even * share));
}

/** What a stake comes back as: who was right has always won something. */
export const payOf = (stake: number, odds: number): number =>
  stake && Math.max(stake + 1, Math.floor((stake * odds) / 10_000));
