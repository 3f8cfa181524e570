/** What a whole tree brings. */

import { goods } from '#balance';
import { ON_A_TREE, peaches } from './fightfuben_cp/peaches';

const RUNE = 480012;

export default Array.from({ length: peaches.instances.length / ON_A_TREE }, (_, at) => ({
  索引ID: at + 1,
  奖励物品: goods(50, RUNE),
  桃树索引: at + 1,
}));
