/** Icons that code names itself. All others follow from the tables: heads from the figures, items from their names. */

import { badge, item, money, type Recipes } from '#art';

export default {
  icon_100053: item('uncertainty'),
  yicon_100053: badge('uncertainty', 'ink', 92),
  sicon_10002: money('ingot', 'gold'),
  sicon_10496: item('ticket', 'orange', 48),
  icon_430041: item('thor-hammer', 'silver'),
  sicon_430008: item('rolling-dices', undefined, 48),
  icon_jcbbf: money('coin', 'jade', 110),
  icon_jcbkf: money('coin', 'purple', 110),
  gameicon: item('dragon-head', 'gold', 128),
} satisfies Recipes;
