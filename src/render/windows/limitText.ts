/** Number of purchases of a limited article: "限购 1/3". */

import { LT } from '#utils/StrUtils';

const LIMIT = 100245;

export const limitText = (bought: number, most: number): string => `${LT(LIMIT)} ${bought}/${most}`;
