/** What the places of races between cities bring. */

import { forVeterans } from '../../activities/make';
import { across, jewels, prizes } from '../../activities/races';

/** The kinds of races that others know by a number. */
const types: Readonly<Record<number, number>> = { 25: 2, 26: 3 };

export default [...across, ...jewels].flatMap(({ board, week }) =>
  prizes(week).map(({ last, needs, rwds, goal = 0, more = '0' }, at) => ({
    序号: board * 100 + at + 1,
    跨服活动类型: types[board] ?? 0,
    榜类型: board,
    奖励ID: 1,
    排行榜排名: last,
    上榜条件: needs,
    排行奖励: rwds,
    替换条件: goal,
    替换奖励: more,
    laterRwds: forVeterans(rwds),
    laterSubRwds: forVeterans(more),
  })),
);
