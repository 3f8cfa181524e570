/** Who watches over the peaches: five on each tree, the last one a little harder to get. */

import { fights, five } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export const ON_A_TREE = 5;
const FORCES = [0.85, 0.9, 0.95, 1, 1.05] as const;
/** Players pick three peaches a day, so they have all of them after more than a year. */
export const TREES = 300;

/** From some tree on players grow so slowly that several trees in a row have the same guards. */
const SHARED_FROM = 100;
const SHARED = 4;
const guardsOf = (tree: number) =>
  Math.min(tree, SHARED_FROM) + Math.ceil(Math.max(0, tree - SHARED_FROM) / SHARED);
/** The fight for a peach. Trees and the peaches of each are counted from 1 on. */
export const fightFor = (tree: number, peach: number) => ON_A_TREE * (guardsOf(tree) - 1) + peach;

/** From these on guards rise as slowly as players do. */
const SLOWER_FROM = 10;
const levelOf = (guards: number) =>
  25 + 5 * Math.min(guards, SLOWER_FROM) + Math.max(0, guards - SLOWER_FROM);
export const levelAt = (tree: number) => levelOf(guardsOf(tree));

export const peaches = fights(InsMapType.IMT_Baozi, fightFor(TREES, ON_A_TREE), (fight) => ({
  name: '桃林守卫',
  ground: 31,
  foes: five(levelOf(Math.ceil(fight / ON_A_TREE)), FORCES[(fight - 1) % ON_A_TREE]),
}));

export default peaches.instances;
