/** Prices in the shop of privileges. */

import { forMoney } from '#balance';
import { goodsOf, packs } from '../daijingxuan_cp/privileges';

export default packs.map((pack) => {
  const { name, units } = pack;
  return forMoney({ id: goodsOf(pack), units, name, note: '特权商店' });
});
