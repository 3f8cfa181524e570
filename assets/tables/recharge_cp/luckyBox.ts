/** The price of a lucky box. */

import { forMoney } from '#balance';
import { SOLD } from '../mofabaohe_cp';

export default [forMoney(SOLD)];
