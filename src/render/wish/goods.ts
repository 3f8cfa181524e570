/** The goods that the altar is about: its purses show them. */

import { LHelp } from '#utils/LHelp';

export const WISH_GOODS = [LHelp.s_XYCost1, LHelp.s_XYCost2, LHelp.s_XYCost3] as const;
