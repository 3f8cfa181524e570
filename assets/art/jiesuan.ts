/** What stands around the end of a fight: lines, ribbons, and the ways to get stronger. */

import { divider, entry, money, type Recipes, ribbon, sign } from '#art';

export default {
  shenglixian: divider(600, '#e5b04f'),
  sbxian: divider(600, '#8d93a8'),
  hdjl1: sign('present', 88, 'silver'),
  hdjl2: sign('present', 88, 'gold'),
  won: ribbon('red', 520, 92),
  lost: ribbon('grey', 520, 92),
  // Ways to get stronger
  way_gear: entry('battle-gear', 'purple', 90),
  way_level: entry('muscle-up', 'green', 90),
  way_grade: entry('upgrade', 'orange', 90),
  way_lineup: entry('star-formation', 'blue', 90),
  heap: money('coin', 'gold', 110),
} satisfies Recipes;
