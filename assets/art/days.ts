/** The lanterns of days with a gift: alight once the day has come, dark before. */

import { moved, type Paint, paints, picture, type Recipes, things } from '#art';

const lantern = (paint: Paint, trim: Paint) => picture(100, 108, moved(50, 56, things.lantern(paint, trim), 0.86));

export default {
  lit: lantern(paints.red, paints.gold),
  dark: lantern(paints.navy, paints.iron),
} satisfies Recipes;
