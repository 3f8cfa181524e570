/**
 * Large pictures for moments that many screens share, and those of the loading view, which needs
 * them before any atlas.
 */

import { disc, down, glow, moved, picture, place, type Recipes, rect, words } from '#art';
import bgs from './bgs';

/** Lines of small print on dark ground. */
const print = (...lines: string[]) =>
  picture(
    700,
    lines.length * 26,
    lines.map((line, at) => moved(350, at * 26 + 13, words(line, 18, { fill: '#e9dfd0', width: 1.5, block: true }))).join(''),
  );

export default {
  'dl_di2.jpg': bgs['dl_di2.jpg'],
  'bg_zhaohuan1.jpg': place('purple', { height: 1624, seed: 8 }),

  // ---- the loading view ----
  load_shade: picture(40, 513, rect(0, 0, 40, 513, 0, down('#15131a00', '#15131ad0 45%', '#15131af0'))),
  load_track: picture(40, 12, rect(0, 0, 40, 12, 6, '#e5b04f') + rect(1, 1, 38, 10, 5, '#15131a'), { grid: '0,8,0,8' }),
  load_fill: picture(24, 8, rect(0, 0, 24, 8, 4, down('#fff3c8', '#ffce62', '#e08a2c')), { grid: '0,5,0,5' }),
  load_light: picture(42, 42, disc(21, 21, 21, glow('#ffffff', '#ffe59ecc 25%', '#ffb84a00'))),
  load_health: print(
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
    '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
  ),
  load_new: picture(
    560,
    52,
    rect(0, 0, 560, 52, 26, '#15131ab0') + moved(280, 26, words('首次进入需要准备更多资源，请稍候', 24, { block: true })),
  ),
} satisfies Recipes;
