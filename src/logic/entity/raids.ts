/** Raids for pieces of cubes, for client and server: what they cost, when everybody sleeps, and what is whole. */

import { GlobalID } from '#enmu/GlobalID';
import type { TryRule } from '#logic/entity/tries';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { hourOf } from '#utils/calendar';

/** What "31.42" asks for. */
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

/** Stamina comes back by itself. */
export const staminaRule = (): TryRule => ({
  free: GlobalID.getVal(GlobalID.EGF_RT_TILI_RECOVERMAX),
  back: GlobalID.getVal(GlobalID.EGF_RT_TILIRECOVER_SECS),
});

/** At night nobody's pieces are taken. */
export function isNight(seconds: number): boolean {
  const hour = hourOf(seconds);
  const begins = GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_BEGINHOUR);
  return hour >= begins && hour < GlobalID.getVal(GlobalID.EGF_RT_AVOIDFIGHT_ENDHOUR);
}

/** Of a cube, without places that have none. */
export const piecesOf = ({ pos1, pos2, pos3, pos4 }: Row<'grabmain_cp'>): number[] =>
  [pos1, pos2, pos3, pos4].filter(Boolean);

export const cubeOf = (item: number): Row<'grabmain_cp'> | undefined =>
  GetLB('grabmain_cp').where({ item })[0];

export const isPiece = (id: number): boolean =>
  CmnTable.GetLBList('grabmain_cp').some((row) => piecesOf(row).includes(id));
