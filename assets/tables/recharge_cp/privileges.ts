/** Prices in the shop of privileges. */

import { goodsOf, packs } from '../daijingxuan_cp/privileges';

export default packs.map((pack) => ({
  '编号|id': goodsOf(pack),
  名称: pack.name,
  '需要金额|needMoney': pack.units,
  获得元宝: 0,
  首充赠送元宝: 0,
  对应活动id: 0,
  备注: '特权商店',
  付费类型: 1,
  渠道类型: 1,
  可彩钻购买: 1,
}));
