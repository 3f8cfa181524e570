/**
 * How the leader's parts are remoulded beyond their twentieth level: in small steps, which take
 * copper.
 */

import { attrs, copper } from '#balance';
import { readSheet } from '../../../tools/tables/sheet';

const { rows } = readSheet('assets/tables/zhujuegaizao_cp/basics.csv');
const FROM = 20;
/** Enough for two years: a regular player reaches the fortieth level after 200 days. */
const LEVELS = 60;
const STEP = 18;
/** What hunting brings that player in so many minutes, and so much in parts. */
const PLAYER = 120;
const COPPER = 150;
/** From the fortieth level on, when little else takes copper. */
const MORE_COPPER = 600;

export default rows
  .filter(({ 等级 }) => 等级 === `${FROM - 1}`)
  .flatMap(({ 顺序, 前端显示, 改造图标, 改造属性 }) => {
    const before = Number(改造属性!.match(/2_(\d+)/)![1]);
    return Array.from({ length: LEVELS }, (_, i) => {
      const isLast = i === LEVELS - 1;
      const minutes = FROM + i < 40 ? COPPER : MORE_COPPER;
      return {
        顺序,
        前端显示,
        改造图标,
        等级: FROM + i,
        改造属性: attrs(before + STEP * (i + 1)),
        消耗资源: isLast ? 0 : `1_${2 * copper(PLAYER + 2 * i) * minutes}`,
        消耗道具: isLast ? 0 : `480035_${32 + 2 * i}`,
      };
    });
  });
