/** What the places among those who smash most eggs bring. */

import { places } from '../../activities/eggs';
import { forVeterans } from '../../activities/make';

const RANKING = 58;

export default places.map(({ last, rwds }, at) => ({
  序号: RANKING * 100 + at + 1,
  跨服活动类型: 16,
  榜类型: RANKING,
  奖励ID: 1,
  排行榜排名: last,
  上榜条件: 0,
  排行奖励: rwds,
  替换条件: 0,
  替换奖励: 0,
  laterRwds: forVeterans(rwds),
  laterSubRwds: 0,
}));
