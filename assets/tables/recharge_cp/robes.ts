/** Prices of skins, in full and for their first days. */

import { forMoney } from '#balance';
import { prices } from '../fashionshop_cp';

export default prices.map((price) => forMoney({ ...price, note: '时装礼包' }));
