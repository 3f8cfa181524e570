/**
 * Tabs of the recharge window, with their rows in `yeqiancontrol_cp`, which determine who sees
 * them.
 */

export const tabs = { bR: 13, bV: 14, bD: 15, bT: 16, indulgence: 6, fashion: 23 } as const;

export type RechargeTab = keyof typeof tabs;
