/**
 * Icons that code names itself. All others follow from the tables: heads from the figures, items
 * from their names.
 */

import { badge, border, disc, glow, goods, item, money, moved, paints, picture, type Recipes, things } from '#art';
import { skillPictures } from '#art/skills';
import { ornaments, speech, worn } from '#art/worn';
import { lordIcons } from './bgs/lords';

const { lantern, blossom, moon, ear, bell, bolt, leaf, flame, crown } = ornaments;
/** The same at both upper corners. */
const pair = (ornament: string, y = 14) => moved(14, y, ornament) + moved(102, y, ornament, [-1, 1]);

export default {
  // Shines behind the portrait of a player who has put a frame around it.
  img_head_di: picture(146, 168, disc(73, 84, 66, glow('#fff3c8', '#ffce6290 55%', '#ffb84a00'))),
  icon_100053: item('uncertainty'),
  yicon_100053: badge('uncertainty', 'ink', 92),
  // Who can play everybody has more than one face.
  icon_440002: goods(
    moved(17, -9, things.mask(paints.gold, paints.red), [0.76, 0.76], 16) + moved(-10, 6, things.mask(), [0.88, 0.88], -9),
  ),
  sicon_10002: money('ingot'),
  sicon_10496: goods(things.ticket(), 48),
  icon_jcbbf: money('coin', 'jade', 110),
  icon_jcbkf: money('coin', 'purple', 110),
  gameicon: goods(things.lantern(), 128),
  // On the player's own desktop.
  desktopIcon: goods(things.lantern(), 512),
  ...skillPictures(),
  ...lordIcons,

  // Frames around players' heads.
  kuang1: border(),
  kuang2: worn(['#c2e38a', '#5f9a46', '#34602c'], pair(leaf) + moved(102, 100, leaf)),
  kuang3: worn(['#ff9a7a', '#c62b2b', '#7a1420'], pair(lantern)),
  kuang4: worn(['#a9c8ff', '#3f6fc0', '#27407a'], pair(ear, 16) + moved(58, 106, bell)),
  kuang5: worn(['#ffe0e8', '#f08aa6', '#a8486a'], moved(14, 16, blossom) + moved(100, 102, blossom)),
  kuang6: worn(['#d8c2ff', '#7a4fc0', '#432a7a'], moved(14, 18, bolt) + moved(102, 96, bolt)),
  kuang7: worn(['#ffd35c', '#e0562a', '#8a1f1f'], pair(flame, 18) + moved(58, 18, flame)),
  kuang8: worn(['#fff1a8', '#e0a83a', '#8a5a18'], moved(58, 15, crown)),

  // Bubbles in which players speak.
  pao0: speech(['#fffdf4', '#f6e8cc'], '#c9a36a'),
  pao1: speech(['#e2483a', '#a81f2a'], '#f3c45a', moved(102, 14, lantern, 0.9)),
  pao2: speech(['#3c5cae', '#22306e'], '#a9c8ff', moved(102, 14, moon, 0.9)),
  pao3: speech(['#fffdf4', '#ffe9d0'], '#3f6fc0', moved(98, 9, ear, [-0.8, 0.8])),
  pao4: speech(['#8a5fd0', '#5a3496'], '#f3c45a', moved(104, 16, bolt, 0.8)),
  pao5: speech(['#dff2b8', '#a9d47a'], '#5f9a46', moved(102, 12, leaf, 0.9)),
} satisfies Recipes;
