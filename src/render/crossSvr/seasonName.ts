/** Season names such as "第三赛季". */

import { LT, StrUtils } from '#utils/StrUtils';

export const seasonName = (season: number): string =>
  LT(100297) + StrUtils.ToChinaNum(season) + LT(100479);
