/** What funds grow with, as `jijin_cp` numbers it. */

export const FundType = { LEVEL: 1, TRIAL: 3, PURGATORY: 5, BABEL: 6 } as const;
