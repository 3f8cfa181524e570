/** The tabs of the recharge window: the row of `yeqiancontrol_cp` that says who sees each. */

export const tabs = { bR: 13, bV: 14, bD: 15, bT: 16, indulgence: 6, fashion: 23 } as const;

export type RechargeTab = keyof typeof tabs;
