/** The hero panel: its tabs, the signs of attributes and the paths between talents. */

import { arrow, borrow, type Glyph, halo, line, many, moved, paints, picture, type Recipes, round, sign, type Tone, things } from '#art';
import chuangjue from './chuangjue';

/** Types of attributes that share a sign, as the table of attributes numbers them. */
export const attributes: [sign: Glyph, tone: Tone, types: number[]][] = [
  ['hearts', 'red', [1, 5, 9, 70]],
  ['broadsword', 'orange', [2, 6, 10, 30, 34, 38, 39, 40, 41, 46, 48, 71]],
  ['defensive-wall', 'blue', [3, 7, 11, 31, 35, 42, 43, 44, 45, 47, 49, 55, 72]],
  ['wingfoot', 'jade', [4, 8, 12, 54, 73]],
  ['bloody-sword', 'red', [13, 14, 15]],
  ['arrow-scope', 'orange', [16, 18]],
  ['dodging', 'jade', [17, 19]],
  ['screen-impact', 'orange', [20, 22]],
  ['shield-reflect', 'blue', [21, 23, 26, 27, 28, 29]],
  ['manacles', 'purple', [24, 25]],
  ['remedy', 'green', [32, 33]],
  ['bolt-spell-cast', 'purple', [36, 37, 56, 57, 58, 59, 60, 61, 62, 63]],
];

/** A piece of the path between talents, dull or lit. */
const path = (way: string, isLit: boolean) =>
  picture(120, 90, line(way, '#2a1a10', 14) + line(way, isLit ? '#ffd76a' : '#8b8797', 8) + (isLit ? line(way, '#fffbe2', 2.5) : ''));

export default {
  // ---- pages of a hero ----
  btn_xiangqing: sign('magnifying-glass', 40),
  btn_jinjie: sign('upgrade', 40),
  btn_lj: sign('linked-rings', 40),
  btn_shengxin: sign('round-star', 40),
  btn_tp: sign('broken-wall', 40),
  btn_zhuangbei: sign('battle-gear', 40),
  btn_jueji: sign('spell-book', 40),

  ...borrow(chuangjue, 'img_stand'),
  // Each burns for a task on the way beyond ten stars; the jade ones teach a skill.
  lamp: picture(116, 132, moved(58, 68, things.lantern(paints.red, paints.gold))),
  lamp_jade: picture(116, 132, moved(58, 68, things.lantern(paints.jade, paints.gold))),
  // Behind those who have begun to rise.
  halo: halo('#ffe59e', 300),

  // ---- buttons around him ----
  btnLock: round('padlock-open', 'ink'),
  suoding: round('padlock-open', 'ink'),
  suoding2: round('padlock', 'red'),
  btnShare: round('share', 'ink'),
  btnComment: round('conversation', 'ink'),
  btnBack: round('cycle', 'ink'),
  btnReborn: round('sprout', 'ink'),
  btnUnbind: round('breaking-chain', 'ink'),
  btnLegend: round('scroll-quill', 'ink'),
  btnFeature: round('robe', 'ink'),
  btnPeiYang: round('medicines', 'ink'),
  BtnMingWen: round('rune-stone', 'ink'),
  btnRealm: round('mountains', 'ink'),
  btnRemould: round('biceps', 'ink'),
  btnCampChange: round('rally-the-troops', 'ink'),
  btnChangeAni: round('horizontal-flip', 'ink'),
  boxStageOdd: round('lightning-helix', 'ink'),

  // ---- the tabs at the bottom ----
  item0: sign('spartan-helmet', 64),
  item3: sign('moebius-trefoil', 64),
  item5: sign('emerald', 64),
  item6: sign('diamond-ring', 64),
  item7: sign('family-tree', 64),
  item8: sign('two-shadows', 64),

  ...many('img_zuo', [1, 2], (state) => path('M110,6 Q20,10 10,84', state === 2)),
  ...many('img_zhon', [1, 2], (state) => path('M60,6 V84', state === 2)),
  ...many('img_you', [1, 2], (state) => path('M10,6 Q100,10 110,84', state === 2)),
  ...Object.assign({}, ...attributes.map(([name, tone, types]) => many('img_attr_', types, () => sign(name, 34, tone)))),
  next: arrow(),
} satisfies Recipes;
