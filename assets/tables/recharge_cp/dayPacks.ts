/** Prices of the packs of the day, of the week and of two weeks. */

import { forMoney } from '#balance';
import { prices } from '../xiangoushop_cp/dayPacks';

export default prices.map((price) => forMoney({ ...price, note: '限购礼包' }));
