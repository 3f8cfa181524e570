/**
 * Where the player dresses: a dark wall with a pole, warm light, a bowl on a table, and a mirror
 * to stand in.
 */

import { disc, down, insideOf, line, moved, paints, picture, type Recipes, rect, shape, shine, sparks, stage, things, wall } from '#art';

/**
 * Traces the outline of an arched mirror, which the pictures below nest to build its frame. A
 * larger inset moves both sides inwards and the top down, while the foot stays at 420, so the
 * frame has no lower bar. An inset of 2 gives sides at 2 and 250 and a top at 16.
 */
const arch = (inset: number) => {
  const [left, right] = [inset, 252 - inset];
  return `M${left},420 V126 C${left},${58 + inset / 2} 70,${14 + inset} 126,${14 + inset} C182,${14 + inset} ${right},${58 + inset / 2} ${right},126 V420Z`;
};

/**
 * The insets 2, 5, 17 and 20 leave a dark edge of 3, gold of 12 and a dark line of 3 around the
 * glass. The slanting gleams run to 268, beyond the picture's 252, so insideOf has to cut them to
 * the arch.
 */
export default {
  'wardrobe.jpg': stage(
    442,
    '#1c1026',
    wall(442, ['#2e1838', '#4a2440'], '#221230'),
    shine(226, 226, 280, '#ff9a6b', '80'),
    rect(0, 18, 750, 12, 0, down('#e5a05f', '#8a4a2c')) + line('M0,19 H750', '#ffd9a0', 2),
    rect(0, 404, 750, 38, 0, down('#a8623a', '#5e2f24'), 'stroke="#2a1020" stroke-width="3"') + line('M0,407 H750', '#e5a05f', 3),
    moved(398, 388, things.bowl(), 0.44),
    sparks('398,352,8 30,120,6 382,70,6'),
  ),
  'mirror.webp': picture(
    252,
    422,
    shape(arch(2), '#2b1a26') +
      shape(arch(5), down('#ffe9b0', '#e5b04f 45%', '#9a6a24')) +
      shape(arch(17), '#2b1a26') +
      insideOf(
        shape(arch(20), '#000'),
        rect(0, 0, 252, 422, 0, down('#c8b4f4', '#8a74d0 50%', '#5a4a9c')) +
          shape('M40,420 L180,0 H230 L90,420Z', '#ffffff', 'opacity=".14"') +
          shape('M110,420 L250,0 H268 L128,420Z', '#ffffff', 'opacity=".1"'),
      ) +
      disc(126, 15, 13, '#2b1a26') +
      disc(126, 15, 10, paints.red[1]),
  ),
} satisfies Recipes;
