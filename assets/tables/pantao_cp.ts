/** What each peach brings: something sweet, and now and then flowers for one's belief. */

import { goods } from '#balance';
import { fightFor, levelAt, ON_A_TREE, peaches, TREES } from './fightfuben_cp/peaches';

const [PEACH, FLOWER] = [206189, 207068];
const WITH_FLOWERS = [3, 5];

export default Array.from({ length: TREES * ON_A_TREE }, (_, at) => {
  const tree = Math.floor(at / ON_A_TREE) + 1;
  const peach = (at % ON_A_TREE) + 1;
  const fight = fightFor(tree, peach);
  const flower = WITH_FLOWERS.includes(peach) ? `|${goods(10, FLOWER)}` : '';
  return {
    索引: at + 1,
    奖励: goods(10, PEACH) + flower,
    桃树索引: tree,
    等级: levelAt(tree),
    桃子: peach,
    副本ID: peaches.instances[fight - 1]!.副本id,
    推荐战力: peaches.power(fight),
  };
});
