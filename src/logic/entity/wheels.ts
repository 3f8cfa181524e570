/** The wheels of treasures, for client and server: four of them, by their types. */

import { FunctionID } from '#enmu/FunctionID';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Pair, pairsOf } from '#utils/pairs';

/** The functions with which they open. */
export const WHEELS = [
  FunctionID.FID_BasicZhuanpan,
  FunctionID.FID_HiLevZhuanpan,
  FunctionID.FID_Sbzhuanpan,
  FunctionID.FID_MingWenZhuanPan,
];

/** What one turn costs, or many at once: an item, and how many of it. The count is that of the turns, too. */
export function ticketsFor(isSingle: boolean): Pair {
  const { src1, src10 } = CmnTable.GetLBList('zhuanpanitems_cp')[0]!;
  return pairsOf(isSingle ? src1 : src10)[0]!;
}

/** What it costs in ingots to lay out other prizes; nothing where the player's level has none. */
export const refreshCost = (type: number, level: number): number | undefined =>
  GetLB('zhuanpanitems_cp')
    .where({ type })
    .find(({ daycount }) => daycount >= level)?.cost;

export const luckChests = (type: number) => GetLB('zhuanpanpoint_cp').where({ type });
