/** What offers cost that come and go. */

import * as hundredDraws from '../baichouhaoli_cp';
import * as encounters from '../qiyu_cp';
import * as road from '../shunxulibao_cp';
import * as help from '../zhongshenglibao_cp';

/**
 * `name` only ends up in 备注, so it tells the rows' origin and not what the player buys.
 */
const rows = [
  { name: '步步有礼', sold: road.sold },
  { name: '奇遇礼包', sold: encounters.sold },
  { name: '终身助力', sold: help.sold },
  { name: '百抽豪礼', sold: hundredDraws.sold },
];

/**
 * `units` gives both label and price: 30 units become 30元 and 30.
 */
export default rows.flatMap(({ name, sold }) =>
  sold.map(({ id, units }) => ({
    '编号|id': id,
    名称: `${units}元`,
    '需要金额|needMoney': units,
    获得元宝: 0,
    首充赠送元宝: 0,
    对应活动id: 0,
    备注: name,
    付费类型: 1,
    渠道类型: 1,
    可彩钻购买: 1,
  })),
);
