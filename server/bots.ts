/** Opponents made up on the spot, who are neither players nor residents. */

import { powerOn } from '#balance';
import type { World } from './feature';
import { oneOf } from './luck';
import { serverDay } from './player/role';

const MOODS = '早起的 打盹的 收摊的 迷路的 哼歌的 撑伞的 数星星的 等船的 怕黑的 爱笑的'.split(' ');
const TRADES = '船夫 更夫 糕匠 鼓手 剑客 画师 药童 木匠 琴师 镖师'.split(' ');

export const botName = () => oneOf(MOODS) + oneOf(TRADES);

/** Hero portraits, by their ids in `waiguan_cp`. */
const FIRST_HEAD = 1001;
const HEADS = 49;
/** Picks a portrait by name, so that a bot always has the same one. */
export const botHead = (name: string): number =>
  FIRST_HEAD + ([...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % HEADS);

/**
 * The growth factor of opponents by the height of their place, from 1 for the first to 0 for the
 * last. From the given day of the server on, the first grows with the power of its players. The
 * last never grows, so that newcomers can beat him.
 */
export function grownSince(world: World, day: number): (height: number) => number {
  const most = Math.max(1, powerOn(serverDay(world)) / powerOn(day));
  return (height) => 1 + (most - 1) * height;
}
