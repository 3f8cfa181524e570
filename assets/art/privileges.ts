/** Signs at the left of the privileges: each kind of help has its own, in its colour. */

import { type Glyph, lit, moved, paints, picture, type Recipes, seal } from '#art';
import { glyph } from '#art/glyph';

const WIDE = 136;
const HIGH = 180;
/** Pointed towards what it says. */
const FLAG = `M16,2 H108 L134,${HIGH / 2} L108,${HIGH - 2} H16 Q2,${HIGH - 2} 2,${HIGH - 16} V16 Q2,2 16,2Z`;

const sign = (name: Glyph, paint: keyof typeof paints) =>
  picture(WIDE, HIGH, lit(FLAG, paints[paint]) + moved(58, 71, glyph(name, 78, '#4b2d2480')) + moved(56, 68, glyph(name, 78)));

export default {
  sprint: sign('sprint', 'orange'),
  haste: sign('stopwatch', 'red'),
  week: sign('walking-boot', 'green'),
  gavel: sign('gavel', 'blue'),
  gold: sign('coins-pile', 'gold'),
  road: sign('mountain-road', 'purple'),
  altar: sign('sword-altar', 'bronze'),
  films: sign('film-strip', 'ink'),
  day: sign('present', 'jade'),
  active: seal('已激活'),
} satisfies Recipes;
