/** What a whole tree brings. */

import { goods } from '#balance';
import { TREES } from './fightfuben_cp/peaches';

const RUNE = 480012;

export default Array.from({ length: TREES }, (_, at) => ({
  索引ID: at + 1,
  奖励物品: goods(50, RUNE),
  桃树索引: at + 1,
}));
