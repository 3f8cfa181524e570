/** Gifts for heroes that come to live here: the same in each round. */

import { gift } from '../activities/make';

export default [10, 30, 60, 100, 150].map((heroes, at) => ({
  编号: at + 1,
  轮数: 1,
  参数: heroes,
  价格: 0,
  奖励: gift(heroes < 100 ? 60 : 100),
  文本: `得到${heroes}位伙伴`,
  展示图: 'event_hundred.jpg',
}));
