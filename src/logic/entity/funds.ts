/** Funds: kinds, opening conditions, and prices of those for monthly card holders. */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB, type Row } from '../tables/CmnTable';

/** What a fund's payouts depend on, as numbered in `jijin_cp`. */
export const FundType = { LEVEL: 1, TRIAL: 3, PURGATORY: 5, BABEL: 6 } as const;

/** Tower funds open with their tower. */
const towers: Readonly<Record<number, FunctionID>> = {
  [FundType.TRIAL]: FunctionID.FID_Shilianta,
  [FundType.PURGATORY]: FunctionID.FID_LianYu,
  [FundType.BABEL]: FunctionID.FID_TongTian,
};
/** The function that unlocks a fund. */
export const opensWith = (type: number): FunctionID => towers[type] ?? FunctionID.FID_Jijin;

const CYCLE = 402;
/** Interval in days after which the discount returns. */
export const discountCycle = (): number => GetLB('globalvalue_cp').getDetail(CYCLE)!.value;

/**
 * Whether a fund for monthly card holders is discounted on this day of the server, as in the first
 * days of each cycle.
 */
export const isCheap = ({ disStep, disTime }: Row<'yuekajijin_cp'>, day: number): boolean =>
  disStep > 0 && ((day - 1) % discountCycle()) + 1 <= disTime;
