/**
 * How active a member is for his guild: a level takes about thirty tasks, and strengthens all of
 * his heroes.
 */

import { attrs, goods, grow } from '#balance';

const activity = { open: 16, share: 0.05, parts: 1, levels: 20, all: true };
const POINTS = 600;

const [INGOTS, PRESTIGE, GUILD, PILL] = [2, 701067, 6, 480004];
const usual = [goods(20, INGOTS), goods(20, PRESTIGE), goods(10, GUILD)];
/** At every sixth level, and so at the last. */
const great = [goods(200, PILL), goods(30, INGOTS), goods(60, PRESTIGE), goods(10, GUILD)];

export default Array.from({ length: activity.levels }, (_, i) => ({
  id: i + 1,
  lev: i + 1,
  cost: POINTS,
  attrs: attrs(grow(activity, i + 1).points),
  rwds: (i % 6 === 1 ? great : usual).join('|'),
}));
