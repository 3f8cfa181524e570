/** Who watches over the peaches: five on each tree, the last one a little harder to get. */

import { fights, five } from '#balance';
import { InsMapType } from '#enmu/InsMapType';

export const ON_A_TREE = 5;
const TREES = 100;
const FORCES = [0.85, 0.9, 0.95, 1, 1.05] as const;

/** The trees are counted from 1 on, and so are the peaches of each. */
export const placeOf = (fight: number) => ({
  tree: Math.ceil(fight / ON_A_TREE),
  peach: ((fight - 1) % ON_A_TREE) + 1,
});
/** From some tree on they rise as slowly as players do, who pick three a day. */
const SLOWER_FROM = 10;
export const levelOf = (tree: number) =>
  25 + 5 * Math.min(tree, SLOWER_FROM) + Math.max(0, tree - SLOWER_FROM);

export const peaches = fights(InsMapType.IMT_Baozi, TREES * ON_A_TREE, (fight) => {
  const { tree, peach } = placeOf(fight);
  return { name: '桃林守卫', ground: 31, foes: five(levelOf(tree), FORCES[peach - 1]) };
});

export default peaches.instances;
