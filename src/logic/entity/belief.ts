/**
 * Belief: five kinds, each a ladder of stars that wishes light one by one. Each star strengthens all heroes, and whoever has
 * lit the six of a rank turns its wheel before he goes on. For client and server.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { memoize } from '#utils/memoize';
import { GetLB, type Row } from '../tables/CmnTable';

export const KINDS = 5;
/** How many stars a rank has. */
export const STARS = 6;
export const FLOWER = 207068;

export interface Belief {
  lev: number;
  /** Whether the wheel of the rank that was finished last has been turned. */
  gotrand: boolean;
  bless: number;
}

const rows = memoize((kind: number) => GetLB('xinyang_cp').where({ Type: kind }));

export const beliefRow = (kind: number, level: number): Row<'xinyang_cp'> | undefined =>
  rows(kind).find(({ Lv }) => Lv === level);

/** The last star that there is has been lit. */
export const isHighest = (kind: number, level: number) => !beliefRow(kind, level + 1);

/** Six stars were lit, and their wheel not yet turned: until then nothing else can be done. */
export const owesTurn = ({ lev, gotrand }: Pick<Belief, 'lev' | 'gotrand'>): boolean =>
  lev > 0 && lev % STARS === 0 && !gotrand;

/** The row of the rank that is shown: as long as its wheel waits, that of the stars just lit. */
export const rankRow = (kind: number, belief: Belief): Row<'xinyang_cp'> | undefined =>
  beliefRow(kind, owesTurn(belief) ? belief.lev - 1 : belief.lev);

/** Those that stand for one rank. */
export const rowsOfRank = (kind: number, rank: number) =>
  rows(kind).filter(({ Rank }) => Rank === rank);

/** The goods of a rank's wheel, as text. */
export const wheelOf = (kind: number, rank: number): string =>
  rowsOfRank(kind, rank).findLast(({ LightRwd }) => LightRwd.includes('|'))?.LightRwd ?? '';

/** What all kinds together add to each hero, by the level of each. */
export const beliefAttrs = (levels: readonly number[]): readonly Attr[] =>
  AttrKind.AddAttrsByArray(
    [],
    levels.flatMap((level, kind) =>
      level ? AttrKind.GetStrToPair(beliefRow(kind, level)?.AttrLv ?? '') : [],
    ),
  );
