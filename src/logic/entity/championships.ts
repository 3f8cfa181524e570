/** The rules of both championships, for client, server and tables. */

/** What a victory counts in a stage, from 0 on: whoever goes on is always before those who are out. */
export const pointsIn = (stage: number): number => 10 * 4 ** stage;

/** What a stake comes back as; the odds are in ten-thousandths. */
export const payOf = (stake: number, odds: number): number => Math.floor((stake * odds) / 10_000);
