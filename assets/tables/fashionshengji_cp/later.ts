/** Skins beyond their fifth level. */

import { attrs } from '#balance';
import { readSheet } from '../../../tools/tables/sheet';

const { rows } = readSheet('assets/tables/fashionshengji_cp/basics.csv');
const FROM = 5;
const LEVELS = 30;
const STEP = 30;

export default rows
  .filter(({ 等级 }) => 等级 === `${FROM}`)
  .flatMap(({ 时装id, 英雄标识, 名称, 属性 }, skin) => {
    // Later levels add to this value of level five; a row without it throws.
    const before = Number(属性!.match(/2_(\d+)/)![1]);
    // Indices go on after all rows of the sheet, so a row added there shifts them. Level 6 costs
    // 12, level 35 costs 70.
    return Array.from({ length: LEVELS }, (_, i) => ({
      时装id,
      英雄标识,
      名称,
      索引: rows.length + skin * LEVELS + i + 1,
      等级: FROM + i + 1,
      消耗道具: `450001_${12 + 2 * i}`,
      属性: attrs(before + STEP * (i + 1)),
    }));
  });
