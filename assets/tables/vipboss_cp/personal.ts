/** Bosses whom each player fights alone, a higher level each. */

import { goods } from '#balance';
import { SAYINGS } from '../../balance/chapters';
import { levelFor, personal } from '../fightfuben_cp/bosses';

const TYPE = 1;

/** What beating one for the first time brings, in sweeps. */
export const FIRST_TIME = 3;
export const rewards = (level: number, times: number) =>
  `${goods(5 * times, 480001)}|${goods(2 * times, 1, level)}`;

export default personal.instances.map(({ 副本id: insID, 副本名称: name }, at) => {
  const level = levelFor(at + 1);
  const { 战斗模型: figure } = personal.own[at]!;
  return {
    id: at + 1,
    type: TYPE,
    name,
    reqLev: level,
    reqVip: 0,
    insID,
    icon: `head_${figure}`,
    desc: SAYINGS[at % SAYINGS.length],
    model: figure * 100 + 50,
    cp: personal.power(at + 1),
    rwd: rewards(level, FIRST_TIME),
    cleanrwd: rewards(level, 1),
    cleanabel: 1,
    cleanCost: '2_50',
  };
});
