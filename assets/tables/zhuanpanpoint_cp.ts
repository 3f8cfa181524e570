/**
 * Chests that open as luck grows with the turns of a wheel: a hundred turns bring a grand prize for
 * certain.
 */

import { goods } from '#balance';
import { wheels } from './zhuanpanitems_cp';

const TICKET = 206110;
const LUCK = [100, 300, 600, 1000];

export default wheels.flatMap(({ grand, things }, type) => {
  const gifts = [
    goods(20, TICKET),
    goods(30, things[0]!),
    goods(50, things[1]!),
    goods(200, grand[0]!),
  ];
  return gifts.map((rwd, at) => ({ index: 10 * type + at + 1, type, luck: LUCK[at], rwd }));
});
