/** Currencies of the wish altar, shown in its purses. */

import { LHelp } from '#utils/LHelp';

export const WISH_GOODS = [LHelp.s_XYCost1, LHelp.s_XYCost2, LHelp.s_XYCost3] as const;
