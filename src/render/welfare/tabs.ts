/**
 * Tabs of the welfare window: their rows in `yeqiancontrol_cp`, which determine who sees them, and
 * their dots.
 */

import { RedEm } from '#enmu/RedEm';

export const tabs = {
  sign: { row: 1, dot: RedEm.RedEm_Yueka1 },
  leap: { row: 3, dot: RedEm.RedEm_R49 },
  moncard: { row: 5, dot: RedEm.RedEm_Yueka2 },
  DayRecharge: { row: 17, dot: RedEm.DAILYRECHARGE },
  baozi: { row: 22, dot: RedEm.RedEm_FuliBaozi },
  lifelong: { row: 26, dot: RedEm.RedEm_LongCard },
} as const;

/** Row of the button for gift codes. */
export const CODE = 4;

export type WelfareTab = keyof typeof tabs;
