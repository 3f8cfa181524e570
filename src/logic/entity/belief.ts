/**
 * Rules of belief, shared by client and server: five kinds, each a ladder of stars that are lit one
 * by one with wishes. Each star strengthens all heroes. After the six stars of a rank, its wheel
 * must be spun before the next star.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { memoize } from '#utils/memoize';
import { GetLB, type Row } from '../tables/CmnTable';

export const KINDS = 5;
/** Stars per rank. */
export const STARS = 6;
export const FLOWER = 207068;

export interface Belief {
  lev: number;
  /** Whether the wheel of the last completed rank has been spun. */
  gotrand: boolean;
  bless: number;
}

const rows = memoize((kind: number) => GetLB('xinyang_cp').where({ Type: kind }));

export const beliefRow = (kind: number, level: number): Row<'xinyang_cp'> | undefined =>
  rows(kind).find(({ Lv }) => Lv === level);

/** Whether the last star is lit. */
export const isHighest = (kind: number, level: number) => !beliefRow(kind, level + 1);

/** Whether a rank is complete and its wheel not spun yet, which blocks everything else. */
export const owesTurn = ({ lev, gotrand }: Pick<Belief, 'lev' | 'gotrand'>): boolean =>
  lev > 0 && lev % STARS === 0 && !gotrand;

/** Row of the rank to display: the completed one while its wheel is pending. */
export const rankRow = (kind: number, belief: Belief): Row<'xinyang_cp'> | undefined =>
  beliefRow(kind, owesTurn(belief) ? belief.lev - 1 : belief.lev);

export const rowsOfRank = (kind: number, rank: number) =>
  rows(kind).filter(({ Rank }) => Rank === rank);

/** Prizes of a rank's wheel, as text. */
export const wheelOf = (kind: number, rank: number): string =>
  rowsOfRank(kind, rank).findLast(({ LightRwd }) => LightRwd.includes('|'))?.LightRwd ?? '';

/** Total bonus of all kinds for each hero, from the level of each kind. */
export const beliefAttrs = (levels: readonly number[]): readonly Attr[] =>
  AttrKind.AddAttrsByArray(
    [],
    levels.flatMap((level, kind) =>
      level ? AttrKind.GetStrToPair(beliefRow(kind, level)?.AttrLv ?? '') : [],
    ),
  );
