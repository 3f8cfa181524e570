/**
 * Packs along two roads, free ones and some for money, each of which opens the next. Newcomers have
 * both roads for a week, all later weeks only the second one.
 */

import { forNewcomers, forVeterans, gift, worthOf } from '../activities/make';

/** The weeks from which on other packs lie there: after a hundred days players need other things. */
const VETERANS = 15;
const WEEKS = [0, 1, VETERANS];
/** What each step costs; free ones are worth so many m. */
const ROADS = [
  [0, 1, 0, 3, 0, 6, 12, 0],
  [0, 6, 0, 12, 0, 30, 68, 0],
];
const FREE = [30, 30, 40, 50, 60, 80, 100, 120];
const TIMES = 6;

/** Only newcomers walk the first road. */
function packOf(week: number, road: number, at: number): string {
  const units = ROADS[road]![at]!;
  const things = units ? worthOf(units, { times: TIMES, kinds: 1 }) : gift(FREE[at]!);
  if (week === VETERANS) return forVeterans(things);
  return road || units ? things : forNewcomers(things);
}

const goodsOf = (road: number, order: number) => 4700 + 20 * road + order;

/** What is sold there, for `recharge_cp`. */
export const sold = ROADS.flatMap((steps, road) =>
  steps.flatMap((units, at) => (units ? { id: goodsOf(road, at + 1), units } : [])),
);

export default WEEKS.flatMap((week) =>
  ROADS.flatMap((steps, road) =>
    week && !road
      ? []
      : steps.map((units, at) => ({
          索引: 1000 * road + 10 * week + at + 1,
          类型: road,
          轮数: week,
          礼包顺序: at + 1,
          礼包奖励: packOf(week, road, at),
          充值ID: units ? goodsOf(road, at + 1) : 0,
        })),
  ),
);
