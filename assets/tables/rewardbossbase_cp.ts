/**
 * Bosses with a price on their heads: a group for each few days of the server, in which one follows
 * the other.
 */

import { goods } from '#balance';
import { bounties, WANTED } from './fightfuben_cp/bosses';

const [STONES, PILLS, INGOTS] = [430037, 480001, 2];

export default bounties.instances.map(({ 副本名称: name }, at) => {
  const { 战斗模型: figure } = bounties.own[at]!;
  return {
    id: at + 1,
    groupid: Math.floor(at / WANTED.length) + 1,
    subgroupid: (at % WANTED.length) + 1,
    maxhp: bounties.lifeOf(at + 1),
    fightprize: goods(10, PILLS),
    killprize: `${goods(10, STONES)}|${goods(20, INGOTS)}`,
    name,
    head: `head_${figure}`,
    model: figure * 100 + 50,
  };
});
