/** The toad who asks VIPs to dinner, stronger with each of their levels. */

import { levelForVip, vip } from '../fightfuben_cp/bosses';
import { FIRST_TIME, rewards } from './personal';

const TYPE = 2;
const SAY = [
  '来来来，先吃饭，再动手。',
  '我请客，你动手，公平。',
  '这枚铜钱不卖，看看可以。',
  '打赢了，汤也归你。',
  '轻一点，帽子是新的。',
];

/**
 * A row's place is also the VIP level it asks for, so the first instance needs VIP 1. The first
 * victory counts as six sweeps of 5 m in 480001, thus 30, and a later sweep as two, thus 10.
 */
export default vip.instances.map(({ 副本id: insID, 副本名称: name }, at) => {
  const level = levelForVip(at + 1);
  const { 战斗模型: figure } = vip.own[at]!;
  return {
    id: at + 1,
    type: TYPE,
    name,
    reqLev: level,
    reqVip: at + 1,
    insID,
    icon: `head_${figure}`,
    desc: SAY[at % SAY.length],
    model: figure * 100 + 50,
    cp: vip.power(at + 1),
    rwd: rewards(level, 2 * FIRST_TIME),
    cleanrwd: rewards(level, 2),
    cleanabel: 1,
    cleanCost: '2_50',
  };
});
