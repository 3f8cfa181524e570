/** Prices of the packs of the day, of the week and of two weeks. */

import { prices } from '../xiangoushop_cp/dayPacks';

export default prices.map(({ id, name, units }) => ({
  '编号|id': id,
  名称: name,
  '需要金额|needMoney': units,
  获得元宝: 0,
  首充赠送元宝: 0,
  对应活动id: 0,
  备注: '限购礼包',
  付费类型: 1,
  渠道类型: 1,
  可彩钻购买: 1,
}));
