/** Confirmation for buying a sweep, shared by all towers. */

import type { Handler } from '#engine';
import { askOnce } from '../msgBox/askOnce';

export const askForSweep = (price: number, buy: Handler) =>
  askOnce('BuySDCount', `花费${price}元宝，多扫荡1次？`, price, '元宝', buy);
