/** Funds: which there are and when they open, and what those for holders of a month card cost. */

import { FunctionID } from '#enmu/FunctionID';
import { GetLB, type Row } from '../tables/CmnTable';

/** What they grow with, as `jijin_cp` numbers it. */
export const FundType = { LEVEL: 1, TRIAL: 3, PURGATORY: 5, BABEL: 6 } as const;

/** Those of towers are there as soon as their tower is. */
const towers: Readonly<Record<number, FunctionID>> = {
  [FundType.TRIAL]: FunctionID.FID_Shilianta,
  [FundType.PURGATORY]: FunctionID.FID_LianYu,
  [FundType.BABEL]: FunctionID.FID_TongTian,
};
/** The function with which a fund opens. */
export const opensWith = (type: number): FunctionID => towers[type] ?? FunctionID.FID_Jijin;

const CYCLE = 402;
/** After so many days the price is low again. */
export const discountCycle = (): number => GetLB('globalvalue_cp').getDetail(CYCLE)!.value;

/** Whether a fund for holders of a month card costs less on this day of the server: the first days of each cycle do. */
export const isCheap = ({ disStep, disTime }: Row<'yuekajijin_cp'>, day: number): boolean =>
  disStep > 0 && ((day - 1) % discountCycle()) + 1 <= disTime;
