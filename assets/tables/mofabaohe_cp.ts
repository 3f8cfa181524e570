/** Lucky boxes: what one costs, and what the boxes of a week bring besides. */

import { goods } from '#balance';

/**
 * The lucky box holds nine things that are worth four times as much, see
 * `server/features/luckyBox.ts`.
 */
export const SOLD = { id: 4711, units: 30, note: '幸运魔盒' };

/** For so many boxes, of which there is one a day, so many m more. */
const TARGETS = [
  [1, 100],
  [3, 200],
  [5, 300],
  [7, 600],
] as const;

/** In a server's first event they mostly bring new heroes, later on they make old ones stronger. */
const ROWS = [
  { until: 21, things: [207011, 207011, 430038, 207013] },
  { until: 9999, things: [480011, 480012, 206193, 480013] },
];

export default ROWS.map(({ until, things }, at) => ({
  索引: at + 1,
  充值id: SOLD.id,
  开启时间: until,
  进度奖励: TARGETS.map(([count, m], place) => `${count}_${goods(m, things[place]!)}`).join('|'),
}));
