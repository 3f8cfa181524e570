/** What each peach brings: something sweet, and now and then flowers for one's belief. */

import { goods } from '#balance';
import { levelOf, peaches, placeOf } from './fightfuben_cp/peaches';

const [PEACH, FLOWER] = [206189, 207068];
const WITH_FLOWERS = [3, 5];

export default peaches.instances.map(({ 副本id }, at) => {
  const { tree, peach } = placeOf(at + 1);
  const flower = WITH_FLOWERS.includes(peach) ? `|${goods(10, FLOWER)}` : '';
  return {
    索引: at + 1,
    奖励: goods(10, PEACH) + flower,
    桃树索引: tree,
    等级: levelOf(tree),
    桃子: peach,
    副本ID: 副本id,
    推荐战力: peaches.power(at + 1),
  };
});
