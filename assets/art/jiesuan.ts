/** What stands around the end of a fight: lines, ribbons, and the ways to get stronger. */

import { divider, entry, money, type Recipes, ribbon } from '#art';

export default {
  shenglixian: divider(600, '#e5b04f'),
  won: ribbon('red', 520, 92),
  lost: ribbon('grey', 520, 92),
  // Ways to get stronger
  way_gear: entry('battle-gear', 'purple', 90),
  way_level: entry('muscle-up', 'green', 90),
  way_grade: entry('upgrade', 'orange', 90),
  way_lineup: entry('star-formation', 'blue', 90),
  heap: money('coin', 'gold', 110),
} satisfies Recipes;
