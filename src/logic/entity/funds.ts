/** What funds grow with, as `jijin_cp` numbers it. */

import { FunctionID } from '#enmu/FunctionID';

export const FundType = { LEVEL: 1, TRIAL: 3, PURGATORY: 5, BABEL: 6 } as const;

/** Those of towers are there as soon as their tower is. */
const towers: Readonly<Record<number, FunctionID>> = {
  [FundType.TRIAL]: FunctionID.FID_Shilianta,
  [FundType.PURGATORY]: FunctionID.FID_LianYu,
  [FundType.BABEL]: FunctionID.FID_TongTian,
};
/** The function with which a fund opens. */
export const opensWith = (type: number): FunctionID => towers[type] ?? FunctionID.FID_Jijin;
