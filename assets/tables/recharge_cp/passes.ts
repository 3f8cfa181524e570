/** What unlocks a pass. */

import { priceOf, tracks, UNITS } from '../zhanlingbase_cp/passes';

export default tracks
  .filter(({ grade = 1 }) => grade === 1)
  .map(({ pass, units = UNITS }) => ({
    '编号|id': priceOf(pass),
    名称: `${units}元`,
    '需要金额|needMoney': units,
    获得元宝: 0,
    首充赠送元宝: 0,
    对应活动id: 0,
    备注: '战令',
    付费类型: 1,
    渠道类型: 1,
    可彩钻购买: 1,
  }));
