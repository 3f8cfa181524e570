/** The forge: places for equipment, and the stars of strengthening. */

import { chosen, type Glyph, many, moved, picture, type Recipes, range, round, slot, starShape, type Tone } from '#art';

const places: Glyph[] = [
  'broadsword',
  'breastplate',
  'boots',
  'samurai-helmet',
  'gem-pendant',
  'rune-sword',
  'ring',
  'cloak',
  'belt',
  'gauntlet',
];
/** One tier for every ten levels. */
const tiers: Tone[] = ['gold', 'green', 'blue', 'purple', 'orange', 'red', 'pink', 'jade', 'silver', 'rainbow'];

export default {
  btn_hero: round('spartan-helmet', 'gold', 84),
  btn_fujiang: round('three-friends', 'jade', 84),
  img_zxxuanzhong: chosen(),
  ...many('img_zhuangbei', range(0, 9), (place) => slot(places[place])),
  ...many('img_qh', range(1, 10), (tier) => picture(36, 36, moved(18, 19, starShape(18, tiers[tier - 1])))),
  ...many('img_qhdi', range(1, 10), (tier) =>
    picture(36, 36, moved(18, 19, `<g opacity=".35">${starShape(18, tier > 1 ? tiers[tier - 2] : 'grey')}</g>`)),
  ),
} satisfies Recipes;
