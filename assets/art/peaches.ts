/** The peaches of the orchard: ripe, green, and the stone that is left. */

import { line, lit, moved, oval, type Paint, paints, picture, type Recipes, rays, rod, shine, spark, things } from '#art';

const SIZE = 172;
const MIDDLE = SIZE / 2;
/**
 * Things are drawn around their own origin, which lands at 86,92, slightly below the middle.
 */
const at = (thing: string, size: number) => picture(SIZE, SIZE, moved(MIDDLE, MIDDLE + 6, thing, size));

const unripe: Paint = ['#e4f4c0', '#a4cc84', '#4c7c50'];
const shell: Paint = ['#dcaa78', '#a46c44', '#5c3428'];

/**
 * The stem ends at -34 and the shell begins at -36; drawn second, the shell covers the joint. The
 * grooves take the shell's deepest colour.
 */
const stone =
  rod('M0,-54 V-34', ['#a87850', '#6c4430', '#3c2420'], 5) +
  lit('M0,-36 C26,-24 28,16 0,42 C-28,16 -26,-24 0,-36Z', shell, { depth: 7 }) +
  line('M-8,-12 q4,8 0,16 M8,-4 q-4,8 0,16 M0,14 q3,6 0,12', shell[2], 3);

/**
 * The sparks have the same size as the peaches, so they fit over one without being moved.
 */
export default {
  ripe: at(things.peach(), 1.62),
  green: at(things.peach(unripe, paints.green, unripe[0]), 1),
  stone: at(stone, 0.94),
  light: picture(300, 300, shine(150, 150, 148, '#fff4b8', 'd0') + rays(150, 150, 140, '#ffffff', 14, 0.5)),
  sparks: picture(SIZE, SIZE, spark(34, 44, 13) + spark(144, 120, 10) + spark(130, 30, 7)),
  none: picture(40, 40, oval(20, 20, 15, 15, '#cdb389', 'stroke="#a88a60" stroke-width="3"')),
  one: picture(40, 40, moved(20, 21, things.peach(), 0.38)),
} satisfies Recipes;
