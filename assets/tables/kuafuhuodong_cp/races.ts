/** Which prizes belong to a race between cities. */

import { across, jewels } from '../../activities/races';

export default [...across, ...jewels].map(({ board }, at) => ({
  序号: at + 1,
  类型: board,
  开始时间: '2020-01-01',
  结束时间: '2099-12-31',
  版号: 1,
  奖励ID: 1,
}));
