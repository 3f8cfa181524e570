/** Rules of both championships, shared by client, server and tables. */

import { CmnTable, type Row } from '../tables/CmnTable';

type Prizes = 'guanjunprize_cp_utf8' | 'kuafuguanjunprize_cp_utf8';

/** The prizes of a championship, best places first. */
export const prizesOf = (table: Prizes): Row<Prizes>[] =>
  CmnTable.GetLBList(table).sort((one, other) => one.rank - other.rank);
/** What its invitations show: the prize in the last row. */
export const shownPrize = (table: Prizes): string =>
  CmnTable.GetLBList(table).at(-1)?.showRwd ?? '';

/** Which of the player's matches "16.53" contains. */
export const Versus = { own: 0, bets: 1, last: 2 } as const;

/**
 * Points for a victory in a stage, counted from 0. They grow so fast that players who advance
 * always rank above those who are out.
 */
export const pointsIn = (stage: number): number => 10 * 4 ** stage;

/**
 * How certainly the stronger side wins, by how many of the two are computer-controlled. With a
 * tenth more power, players win two times in three; computer-controlled opponents differ in nothing
 * but power.
 */
const CERTAINTY = [7, 15, 50] as const;
const HIGHEST_ODDS = 50_000;

/**
 * Odds on one side in ten-thousandths, from the power of both; `even` are the odds of a match of
 * equals.
 */
export function oddsOn(power: number, foe: number, even: number, figures: 0 | 1 | 2 = 0): number {
  const share = (1 + (foe / power) ** CERTAINTY[figures]) / 2;
  return Math.min(HIGHEST_ODDS, Math.round(even * share));
}

/** Payout of a winning bet, which is always more than the stake. */
export const payOf = (stake: number, odds: number): number =>
  stake && Math.max(stake + 1, Math.floor((stake * odds) / 10_000));
