/** Asks whether one more sweep is worth its price, in all towers with one voice. */

import type { Handler } from '#engine';
import { LT } from '#utils/StrUtils';
import { askOnce } from '../msgBox/askOnce';

const ONE_MORE = 260000;

export const askForSweep = (price: number, buy: Handler) =>
  askOnce('BuySDCount', LT(ONE_MORE, [price]), buy);
