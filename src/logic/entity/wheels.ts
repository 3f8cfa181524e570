/** Rules of the four treasure wheels, shared by client and server. */

import { FunctionID } from '#enmu/FunctionID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Pair, pairsOf } from '#utils/pairs';

/** Functions that unlock the wheels, by type. */
export const WHEELS = [
  FunctionID.FID_BasicZhuanpan,
  FunctionID.FID_HiLevZhuanpan,
  FunctionID.FID_Sbzhuanpan,
  FunctionID.FID_MingWenZhuanPan,
];

/** Tickets for a single spin or a batch. Their count is also the number of spins. */
export function ticketsFor(isSingle: boolean): Pair {
  const { src1, src10 } = CmnTable.GetLBList('zhuanpanitems_cp')[0]!;
  return pairsOf(isSingle ? src1 : src10)[0]!;
}

/** Price in ingots for refreshing the prizes; undefined if there is none at the player's level. */
export const refreshCost = (type: number, level: number): number | undefined =>
  GetLB('zhuanpanitems_cp')
    .where({ type })
    .find(({ daycount }) => daycount >= level)?.cost;

export const luckChests = (type: number) => GetLB('zhuanpanpoint_cp').where({ type });
