/** Confirmation for buying a sweep, shared by all towers. */

import type { Handler } from '#engine';
import { LT } from '#utils/StrUtils';
import { askOnce } from '../msgBox/askOnce';

const ONE_MORE = 260000;

export const askForSweep = (price: number, buy: Handler) =>
  askOnce('BuySDCount', LT(ONE_MORE, [price]), price, buy);
