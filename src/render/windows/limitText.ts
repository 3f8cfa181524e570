/** How often the player has bought what is limited: "限购 1/3". */

import { LT } from '#utils/StrUtils';

const LIMIT = 100245;

export const limitText = (bought: number, most: number): string => `${LT(LIMIT)} ${bought}/${most}`;
