/** Ranking of the most generous donors: ranks and their prizes. */

import { CmnTable, type Row } from '../tables/CmnTable';
import { type Activity, isLate } from './activities';

/** Ranks up to `rank` require an amount of `param4`. */
export type Threshold = Pick<Row<'dashangpaihang_cp_utf8'>, 'rank' | 'param4'>;
export type Prize = Row<'kuafuhuodongprize_cp'>;

export interface Placed<Entry> {
  rank: number;
  /** Undefined if nobody has given enough for this rank. */
  entry: Entry | undefined;
  /** Amount that the rank requires. */
  needed: number;
}

const MAIDS = 61;
/** Number of ranks shown even if nobody has donated. */
const MIN_PLACES = 3;

export const thresholds = (): Threshold[] => CmnTable.GetLBList('dashangpaihang_cp_utf8');
/** Prizes of a ranking, given by its number. */
export const prizes = (board = MAIDS): Prize[] =>
  CmnTable.GetLBList('kuafuhuodongprize_cp')
    .filter(({ type }) => type === board)
    .sort((one, other) => one.rank - other.rank);

/** The prizes of a ranking that belongs to an activity, in the run of some day of the server. */
export function prizesIn(activity: Activity, board: number, serverDay?: number): Prize[] {
  const hasLater = isLate(activity, serverDay);
  return prizes(board).map((prize) =>
    hasLater && prize.laterRwds
      ? { ...prize, rwds: prize.laterRwds, subRwds: prize.laterSubRwds }
      : prize,
  );
}

/**
 * Gives each donor the first rank that they have donated enough for; ranks that nobody reaches stay
 * free. `entries` must be sorted.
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
  while (placed.length < MIN_PLACES) {
    placed.push({ rank: placed.length + 1, entry: undefined, needed: needs[placed.length] ?? 0 });
  }
  return placed;
}

export interface Won {
  goods: string;
  /** Amount missing for the prize of the next better rank, up to the player's own. */
  short: number;
}

/**
 * The prize of a rank. The top ranks also require an amount; players below it get the prize of the
 * best lower rank that they qualify for.
 */
export function prizeFor(
  rank: number,
  given: number,
  all: readonly Pick<Prize, 'rank' | 'rwds' | 'subGoal' | 'subRwds'>[],
): Won | undefined {
  const own = all.findIndex((band) => rank <= band.rank);
  if (own < 0) return undefined;
  let won = Math.max(own, MIN_PLACES);
  while (won > own && given >= all[won - 1]!.subGoal) won--;
  const lower = won < MIN_PLACES ? all[won]! : undefined;
  const counts = !!lower?.subRwds && lower.subRwds !== '0';
  return {
    goods: (counts ? lower : all[own]!).rwds,
    short: won > own ? Math.max(0, all[won - 1]!.subGoal - given) : 0,
  };
}
