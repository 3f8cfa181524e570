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
 * The growth factor of opponents: 1 until the given day of the server, then rising with the power
 * of its players.
 */
export const grownSince = (world: World, day: number): number =>
  Math.max(1, powerOn(serverDay(world)) / powerOn(day));
