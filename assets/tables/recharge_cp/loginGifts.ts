/** Prices of the packs for seven days of coming. */

import { DAYS, paidPack, ROUNDS } from '../sevendayprize_cp';
import { UNITS } from '../xiangoushop_cp/loginGifts';

export default ROUNDS.flatMap((round) =>
  DAYS.map((day) => ({
    '编号|id': paidPack(round, day),
    名称: `${UNITS[day - 1]}元`,
    '需要金额|needMoney': UNITS[day - 1],
    获得元宝: 0,
    首充赠送元宝: 0,
    对应活动id: 0,
    备注: '累计登录礼包',
    付费类型: 1,
    渠道类型: 1,
    可彩钻购买: 1,
  })),
);
