/**
 * How the leader's parts are remoulded beyond their twentieth level: in small steps, which take
 * copper.
 */

import { attrs, copper } from '#balance';
import { readSheet } from '../../../tools/tables/sheet';

const { rows } = readSheet('assets/tables/zhujuegaizao_cp/basics.csv');
const FROM = 20;
const LEVELS = 20;
const STEP = 18;
/** What hunting brings that player in so many minutes, and so much in parts. */
const PLAYER = 120;
const COPPER = 150;

export default rows
  .filter(({ 等级 }) => 等级 === `${FROM - 1}`)
  .flatMap(({ 顺序, 前端显示, 改造图标, 改造属性 }) => {
    const before = Number(改造属性!.match(/2_(\d+)/)![1]);
    return Array.from({ length: LEVELS }, (_, i) => {
      const isLast = i === LEVELS - 1;
      return {
        顺序,
        前端显示,
        改造图标,
        等级: FROM + i,
        改造属性: attrs(before + STEP * (i + 1)),
        消耗资源: isLast ? 0 : `1_${2 * copper(PLAYER + 2 * i) * COPPER}`,
        消耗道具: isLast ? 0 : `480035_${32 + 2 * i}`,
      };
    });
  });
