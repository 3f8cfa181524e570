/** The ranking of those who give most: who is placed where, and what that brings. */

import { CmnTable, type Row } from '../tables/CmnTable';

/** Places up to `rank` need so much. */
export type Threshold = Pick<Row<'dashangpaihang_cp_utf8'>, 'rank' | 'param4'>;
export type Prize = Row<'kuafuhuodongprize_cp'>;

export interface Placed<Entry> {
  rank: number;
  /** Nobody has given enough for this place. */
  entry: Entry | undefined;
  /** What the place needs. */
  needed: number;
}

const MAIDS = 61;
/** So many places are shown even if nobody has given anything. */
const LEAST = 3;

export const thresholds = (): Threshold[] => CmnTable.GetLBList('dashangpaihang_cp_utf8');
/** Of a ranking, by its number. */
export const prizes = (board = MAIDS): Prize[] =>
  CmnTable.GetLBList('kuafuhuodongprize_cp')
    .filter(({ type }) => type === board)
    .sort((one, other) => one.rank - other.rank);

/**
 * Who has the first place that he has given enough for; places that nobody reaches stay free. The entries come sorted.
 */
export function place<Entry extends { dwValue: number }>(
  entries: readonly Entry[],
  bands: readonly Threshold[],
): Placed<Entry>[] {
  const placed: Placed<Entry>[] = [];
  const waiting = [...entries];
  const isStrict = bands.some(({ param4 }) => param4);
  for (let rank = 1; isStrict && waiting.length; rank++) {
    const band = bands.find((one) => rank <= one.rank);
    if (!band) break;
    const isMet = waiting[0]!.dwValue >= band.param4;
    placed.push({ rank, entry: isMet ? waiting.shift() : undefined, needed: band.param4 });
  }
  if (!placed.length) {
    placed.push(...entries.map((entry, at) => ({ rank: at + 1, entry, needed: 0 })));
  }
  const needs = bands.map(({ param4 }) => param4).filter(Boolean);
  while (placed.length < LEAST) {
    placed.push({ rank: placed.length + 1, entry: undefined, needed: needs[placed.length] ?? 0 });
  }
  return placed;
}

export interface Won {
  goods: string;
  /** What he lacks for the prize of the next better place, up to his own. */
  short: number;
}

/**
 * What a place brings. The first three also have to have given enough for their prizes; who hasn't gets that of the best
 * place below for which he has.
 */
export function prizeFor(
  rank: number,
  given: number,
  all: readonly Pick<Prize, 'rank' | 'rwds' | 'subGoal' | 'subRwds'>[],
): Won | undefined {
  const own = all.findIndex((band) => rank <= band.rank);
  if (own < 0) return undefined;
  let won = Math.max(own, LEAST);
  while (won > own && given >= all[won - 1]!.subGoal) won--;
  const lower = won < LEAST ? all[won]! : undefined;
  const counts = !!lower?.subRwds && lower.subRwds !== '0';
  return {
    goods: (counts ? lower : all[own]!).rwds,
    short: won > own ? Math.max(0, all[won - 1]!.subGoal - given) : 0,
  };
}
