/** People whom nobody plays and who don't live here either: they stand in a player's way. */

import { powerOn } from '#balance';
import type { World } from './feature';
import { oneOf } from './luck';
import { serverDay } from './player/role';

const MOODS = '早起的 打盹的 收摊的 迷路的 哼歌的 撑伞的 数星星的 等船的 怕黑的 爱笑的'.split(' ');
const TRADES = '船夫 更夫 糕匠 鼓手 剑客 画师 药童 木匠 琴师 镖师'.split(' ');

export const botName = () => oneOf(MOODS) + oneOf(TRADES);

/** The heads of heroes, as `waiguan_cp` numbers them. */
const FIRST_HEAD = 1001;
const HEADS = 49;
/** Each has one of these, always the same one with the same name. */
export const botHead = (name: string): number =>
  FIRST_HEAD + ([...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % HEADS);

/** As strong as their table has them they are until this day of the city; from then on they grow as everybody here does. */
export const grownSince = (world: World, day: number): number =>
  Math.max(1, powerOn(serverDay(world)) / powerOn(day));
