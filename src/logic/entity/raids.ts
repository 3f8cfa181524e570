/**
 * Rules of raids for cube pieces, shared by client and server: stamina, night truce, and pieces of
 * each cube.
 */

import { GlobalID } from '#enmu/GlobalID';
import type { TryRule } from '#logic/entity/tries';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { hourOf } from '#utils/calendar';
import type { Pair } from '#utils/pairs';

/** Request types of "31.42". */
export const RaidAsk = {
  find: 0,
  rob: 1,
  robAll: 2,
  reports: 3,
  truce: 4,
  merge: 5,
  stamina: 6,
  task: 7,
} as const;

/** Results of a raid, as numbered in "31.45". */
export const RaidOutcome = { nothing: 0, found: 1, lost: 2 } as const;

/** What each raid brings besides the piece. */
export function rewardsFor(outcome: number): Pair[] {
  const pair = (id: number, count: number): Pair => [GlobalID.getVal(id), GlobalID.getVal(count)];
  if (outcome === RaidOutcome.lost) {
    return [pair(GlobalID.EGF_RT_ROB_FAIL_ITEMID, GlobalID.EGF_RT_ROB_FAIL_ITEMNUM)];
  }
  const isFound = outcome === RaidOutcome.found;
  return [
    pair(GlobalID.EGF_RT_ROB_JIFEN_ITEMID, GlobalID.EGF_RT_ROB_JIFEN_ITEMNUM),
    ...(isFound ? [pair(GlobalID.EGF_RT_ROB_WIN_ITEMID, GlobalID.EGF_RT_ROB_WIN_ITEMNUM)] : []),
  ];
}

/** Stamina regenerates over time. */
export const staminaRule = (): TryRule => ({
  free: GlobalID.getVal(GlobalID.EGF_RT_TILI_RECOVERMAX),
  back: GlobalID.getVal(GlobalID.EGF_RT_TILIRECOVER_SECS),
});

/** Pieces can't be stolen at night. */
export function isNight(seconds: number): boolean {
  const hour = hourOf(seconds);
  const begins = GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_BEGINHOUR);
  return hour >= begins && hour < GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_ENDHOUR);
}

/** The pieces of a cube, without unused slots. */
export const piecesOf = ({ pos1, pos2, pos3, pos4 }: Row<'grabmain_cp'>): number[] =>
  [pos1, pos2, pos3, pos4].filter(Boolean);

export const cubeOf = (item: number): Row<'grabmain_cp'> | undefined =>
  GetLB('grabmain_cp').where({ item })[0];

export const isPiece = (id: number): boolean =>
  CmnTable.GetLBList('grabmain_cp').some((row) => piecesOf(row).includes(id));
