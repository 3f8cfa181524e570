/** Small things for whoever stays for a while, new each day. */

import { goods } from '#balance';

const MINUTE = 60;
const [INGOTS, FRIENDS] = [2, 207011];

const steps: [minutes: number, gift: string][] = [
  [5, goods(30, INGOTS)],
  [45, goods(50, FRIENDS)],
];

export default steps.map(([minutes, rwd], at) => ({
  索引: at + 1,
  阶段: 1,
  奖励: rwd,
  时间: minutes * MINUTE,
}));
