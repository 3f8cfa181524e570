/**
 * Pictures that all screens share: windows, buttons, tabs, item frames, marks. Always in memory.
 */

import {
  across,
  arrow,
  badge,
  band,
  bar,
  border,
  brushCircle,
  bubble,
  bullet,
  button,
  capsule,
  cell,
  checkBox,
  chosen,
  chosenWord,
  crest,
  dark,
  divider,
  dot,
  down,
  edge,
  faded,
  fill,
  glow,
  grade,
  groove,
  halo,
  hollow,
  honour,
  knob,
  lacquer,
  lit,
  many,
  medal,
  medallion,
  moved,
  oval,
  type Paint,
  type Picture,
  paper,
  picture,
  pill,
  qualities,
  type Recipes,
  radio,
  range,
  rect,
  ribbon,
  ring,
  round,
  row,
  seal,
  shade,
  shadow,
  shape,
  sheet,
  sign,
  slot,
  star,
  type Tone,
  tab,
  tag,
  toast,
  vip,
  well,
  words,
} from '#art';
import { banner, chevron, had, more, pedestal, ringed, seat } from '#art/pieces';

const grades: [letters: string, tone: Tone][] = [
  ['SSS', 'red'],
  ['SS', 'orange'],
  ['S+', 'orange'],
  ['S', 'gold'],
  ['A', 'purple'],
  ['B', 'blue'],
  ['C', 'green'],
];
const stars: Tone[] = ['gold', 'purple', 'red', 'jade', 'pink'];

/** The colours of quality and, for what stands above them, all colours. */
const tiers: Tone[] = [...qualities, 'rainbow'];

/** Light, middle and deep tone of a petal, by camp. */
const petals: Paint[] = [
  ['#fffaf0', '#f59ac0', '#a83c74'],
  ['#fffaf0', '#f2bf62', '#96561c'],
  ['#fffaf0', '#6cc58a', '#1c6a48'],
  ['#fffaf0', '#a98af0', '#4a2c9c'],
  ['#fff3e0', '#e8513c', '#8a1c1c'],
];
/** Round at its left corners, with a golden edge at its right. */
const lining = (light: string, dark: string): Picture => {
  const silk = down(light, dark);
  return picture(48, 64, rect(0, 0, 48, 64, 12, silk) + rect(20, 0, 28, 64, 0, silk) + rect(45, 0, 3, 64, 0, '#e5b04f'), {
    grid: '16,4,16,16',
  });
};

const petal = (paint: Paint, ink?: string): Picture =>
  picture(60, 80, lit('M30,76 C2,58 4,18 30,4 C56,18 58,58 30,76 Z', paint, { line: 2.4, depth: 4, ...(ink && { ink, gleam: 0 }) }));

export default {
  // ---- windows and what lies in them ----
  window: paper(),
  sheet: sheet(),
  dark: dark(),
  shade: shade(),
  toast: toast(),
  ribbon: ribbon(),
  ribbon_paper: ribbon('paper'),
  edge: edge(),
  ground: picture(20, 320, rect(0, 0, 20, 320, 0, down('#fffaf0', '#f3e7cf 60%', '#e6d2a8')), { grid: '4,4,4,4' }),
  cost: capsule(false, 100, 42),
  time: capsule(true),
  bar_top: band(false),
  bar_bottom: band(true),
  pill: pill(),
  row: row(),
  /**
   * Light for a name in its quality's colour, which it leaves behind without an edge: nobody can
   * write there.
   */
  name_light: picture(380, 52, rect(0, 0, 380, 52, 10, across('#fffaf0', '#fffaf0 50%', '#fffaf000'))),
  row_light: row(120, 80, 'light'),
  row_pale: row(120, 80, 'pale'),
  row_own: row(120, 80, 'ink'),
  ...many('honour', [1, 2, 3] as const, (place) => honour(place)),
  lacquer: lacquer(),
  lacquer_chosen: chosenWord(),
  lacquer_lit: picture(80, 56, rect(2, 2, 76, 52, 13, down('#9a68e0', '#5a2fa0'), 'stroke="#ffd982" stroke-width="4"'), {
    grid: '18,18,18,18',
  }),
  ...many('bubble_*', ['left', 'right', 'up', 'down'] as const, (tail) => bubble(tail)),
  well: well(),
  divider: divider(),
  stone: bullet('red', 24),
  stroke: picture(40, 4, rect(0, 0, 40, 4, 2, '#c9313a')),
  string: picture(5, 36, rect(0, 0, 5, 36, 1, '#2b1a26') + rect(1.5, 0, 2, 36, 0, '#e0a94e')),
  /** From level to level of a pass, and how far the player has come. */
  way: picture(10, 20, rect(0, 0, 10, 20, 0, across('#8a6a50', '#b89878')), { grid: '4,4,4,4' }),
  way_gold: picture(10, 20, rect(0, 0, 10, 20, 0, across('#e8962a', '#ffd868')), { grid: '4,4,4,4' }),
  line: picture(220, 2, rect(0, 0, 220, 2, 0, across('#b07a34', '#b07a3400'))),
  lit: picture(40, 110, rect(0, 0, 40, 110, 0, down('#ffd98a8c', '#ffd98a2e 45%', '#ffd98a00')), { grid: '4,4,4,4' }),
  img_xinxidi3: row(120, 80, 'pale'),
  img_xinxidi4: row(),
  zhanlidi: ribbon('red', 260, 52),
  'zhezhao.jpg': picture(12, 12, rect(0, 0, 12, 12, 0, '#000'), { grid: '3,3,3,3' }),
  zhezhao1: picture(12, 12, rect(0, 0, 12, 12, 0, '#000'), { grid: '3,3,3,3' }),
  /** At the left of small windows somebody asks before red silk, and things lie on jade. */
  lining: lining('#c8505c', '#7c2440'),
  lining_jade: lining('#4f9d90', '#174a50'),
  /** Lies over the whole screen: great moments glow in the dark. */
  night: picture(
    75,
    134,
    rect(0, 0, 75, 134, 0, down('#1c1740', '#2a1a44 36%', '#120d24 72%', '#0a0814')) +
      oval(37, 46, 52, 40, glow('#b8643c70', '#8a3c4c38 50%', '#8a3c4c00')),
  ),
  touming: picture(40, 24, '', { grid: '0,20,0,20' }),

  // ---- buttons: those of one state shrink when pressed ----
  sbtn_yellow: button('gold'),
  sbtn_blue: button('jade'),
  sbtn_red: button('red'),
  sbtn_yellow2: button('gold', { width: 150, height: 60 }),
  sbtn_blue2: button('jade', { width: 150, height: 60 }),
  anniuxiao: button('jade', { width: 130, height: 56 }),
  anniuxiao2: button('gold', { width: 130, height: 56 }),
  btn_gold: button('gold', { states: 3 }),
  btn_jade: button('jade', { states: 3 }),
  btn_close: round('cross', 'red', 78),
  back: round('back', 'jade', 86),
  btn_help: picture(
    52,
    52,
    medallion('jade', 52).drawing + moved(26, 25, words('?', 30, { block: true, fill: '#fffdf2', edge: '#1d5960', width: 1.5 })),
  ),
  medal_ink: medallion(),
  medal_jade: medallion('jade', 62),
  medal_red: medallion('red', 62),
  btn_add: round('plus', 'jade', 60),
  btn_sub: round('minus', 'jade', 60),
  checkbox: checkBox(),
  radio: radio(),
  yeqian: tab(true),
  yeqian2: tab(false),

  // ---- bars ----
  bar: bar(),
  bar_jade: bar('jade'),
  bar_green: bar('green'),
  bar_red: bar('red'),
  bar_blue: bar('blue'),
  knob: knob(),
  ...many('progress_*', ['suipian', 'suipian2'], () => groove(180, 22)),
  // A fighter's health, from little to much.
  ...many('progress_xuetiao', [1, 2, 4], () => groove(100, 14)),
  progress_xuetiao1$bar: fill('red', 100, 14),
  progress_xuetiao2$bar: fill('orange', 100, 14),
  progress_xuetiao4$bar: fill('green', 100, 14),
  progress_suipian$bar: fill('jade', 180, 22),
  progress_suipian2$bar: fill('gold', 180, 22),

  // ---- frames in the colours of quality ----
  ...many('icon', range(1, 6), (_, at) => cell(tiers[at]!)),
  ...many('rwicon', range(1, 5), (_, at) => ring(tiers[at]!)),
  ...many('img_tipspz', [1, 2, 3, 4, 5, 7], (_, at) => crest(tiers[at]!)),
  slot: hollow(),
  slot_ink: slot(),
  img_daojudi2: hollow(),
  sbtn_jia6: hollow('plus'),
  sbtn_jia7: hollow('plus'),
  sbtn_jia8: hollow('plus'),
  border: border(),
  chosen: chosen(),

  // ---- what pieces of pages are made of ----
  ...many('pedestal', [1, 2, 3] as const, (place) => pedestal(place)),
  banner: banner(),
  seat: seat(),
  price: button('gold', { width: 120, height: 48 }),
  flag: tag('', 'red', 64, 34),
  halo: halo('#ffd36a', 120),
  ring: ringed(),
  had: had(),
  more: more(),
  chevron: chevron(),

  // ---- marks on items and heroes ----
  tip: dot(),
  tip2: dot(),
  star: star('gold', 20),
  ...many('img_star*', ['', 1, 2, 3, 4], (_, at) => star(stars[at])),
  ...many('img_star*_2', ['', 1, 2, 3, 4], (_, at) => star(stars[at], 44)),
  ...many(
    '',
    grades.map(([letters]) => letters),
    (letters, at) => grade(letters, grades[at]![1]),
  ),
  di_pinzhi: picture(48, 26, faded(0.75, shape('M4,2 H46 V10 Q46,24 32,24 H4Z', '#15131a'))),
  heXin: sign('crystal-shine', 34, 'pink'),
  img_suipian: sign('jigsaw-piece', 32, 'gold'),
  img_baoshidi: ring('ink', 44),
  img_yi: tag('易', 'green', 34, 28),
  img_suo: sign('padlock', 44, 'gold'),
  img_gou: sign('tick', 64),
  lock: sign('padlock', 64),
  '10002': sign('fist', 40, 'gold'),
  img_my: tag('已激活', 'green', 92, 34),
  img_yj: tag('永久', 'red', 72, 34),
  xin: tag('新', 'red', 34, 28),
  zhuzhan: tag('助战', 'blue'),
  fengmo: tag('封魔', 'purple'),

  // ---- camps, classes and forms ----
  ALL: badge('stack', 'grey'),
  zhujiao: badge('crown', 'gold'),
  zhenying: badge('electric-whip', 'pink'),
  zhenying1: badge('laurel-crown', 'orange'),
  zhenying2: badge('brass-knuckles', 'green'),
  zhenying3: badge('moon', 'purple'),
  zhenying4: badge('sun', 'red'),
  zhenying5: badge('yin-yang', 'ink'),
  zhenying6: badge('shaking-hands', 'jade'),
  ...many('nvyou', range(1, 3), (_, at) => badge((['boar', 'swan', 'pegasus'] as const)[at]!, 'pink', 44)),
  // The petals of a team's emblem stand on their lower edge; scenes turn them into a flower.
  ...many('img_zyshuxin', range(1, 5), (_, at) => petal(petals[at]!)),
  petal: petal(['#5a5482', '#4a4570', '#332f54'], '#5f598c'),

  // ---- places, results, levels ----
  ...many('*', ['1st', '2nd', '3rd'], (_, at) => medal((at + 1) as 1 | 2 | 3)),
  img_sheng: seal('胜'),
  img_bai: seal('败', 'grey'),
  tx_ylq: seal('已领取'),
  sold: seal('售罄'),
  beaten: seal('已胜'),
  img_klq: seal('可领取', 'orange'),
  ...many('v', range(0, 30), vip),
  xsph_lc1: ribbon('orange', 220, 46),

  // ---- lines of attributes ----
  img_shuxingtiao1: bullet('grey'),
  img_shuxingtiao2: bullet('orange'),
  img_jt15: arrow(-90, 26, 'green'),
  img_jt16: arrow(90, 26, 'red'),

  // ---- others ----
  arrow: arrow(),
  arrow_down: arrow(90),
  Sign1: arrow(-90, 40, 'gold'),
  Sign8: arrow(-90, 28, 'gold'),
  link_lost: sign('unplugged', 68, 'gold'),
  link_ring: brushCircle(),
  img_yinying: shadow(),
  // White, to be tinted.
  lamp_small: picture(24, 24, oval(12, 12, 10, 8, '#ffffff') + rect(7, 1, 10, 4, 1, '#ffffff') + rect(7, 19, 10, 4, 1, '#ffffff')),
  tx_kbqy: picture(
    236,
    42,
    rect(0, 0, 236, 42, 21, '#100a24') + moved(118, 21, words('点击空白处关闭', 23, { fill: '#d9d3cf', width: 1.5, block: true })),
  ),
} satisfies Recipes;
