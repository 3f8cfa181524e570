/** Prices of skins, in full and for their first days. */

import { prices } from '../fashionshop_cp';

export default prices.map(({ id, units }) => ({
  '编号|id': id,
  名称: `${units}元`,
  '需要金额|needMoney': units,
  获得元宝: 0,
  首充赠送元宝: 0,
  对应活动id: 0,
  备注: '时装礼包',
  付费类型: 1,
  渠道类型: 1,
  可彩钻购买: 1,
}));
