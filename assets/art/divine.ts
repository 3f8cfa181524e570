/** The lotus lamps of the divination: from green to red, and one that is out. */

import { ball, flame, line, lit, many, moved, oval, type Paint, paints, picture, type Recipes, range, shine, solid } from '#art';

const { green, blue, purple, orange, red, stone, gold } = paints;
/**
 * The place in this list is the number the lamp is looked up by, so 0 is green and 4 is red. A
 * sixth paint here needs a wider range in the recipes as well.
 */
const lamps: Paint[] = [green, blue, purple, orange, red];

/**
 * The outer pair at 62 degrees comes first, then the pair at 34, and the upright petal last, so
 * that the inner ones overlap the outer.
 */
const petals = (paint: Paint) =>
  [-62, 62, -34, 34]
    .map((turn) => moved(0, 0, lit('M0,2 C-17,-12 -13,-34 0,-46 C13,-34 17,-12 0,2Z', paint, { depth: 5, line: 2.6 }), 1, turn))
    .join('') + lit('M0,4 C-18,-10 -14,-30 0,-40 C14,-30 18,-10 0,4Z', paint, { depth: 5, line: 2.6 });

const stand = (paint: Paint) => solid('M0,0 L12,0 Q14,10 30,14 L30,20 L0,20', paint, { depth: 4, line: 2.6 });

/**
 * What stands above is painted before the stand and the petals, which therefore hide its lower
 * end.
 */
const lamp = (paint: Paint, above: string, trim: Paint = gold) =>
  picture(130, 170, moved(65, 140, oval(0, 20, 44, 8, '#12081860') + above + stand(trim) + petals(paint)));

const burning = (paint: Paint) =>
  shine(0, -66, 62, paint[1], 'c0') + moved(0, -34, flame([paint[1], paint[0], '#ffffff']), 1.15) + ball(0, -34, 3, gold);

export default {
  ...many('lamp', range(0, 4), (at) => lamp(lamps[at]!, burning(lamps[at]!))),
  out: lamp(stone, line('M0,-44 C-10,-60 10,-70 0,-92', '#b8b0d0', 3, 'opacity=".45"'), stone),
} satisfies Recipes;
