/** What surrounds the four lords on their pages, and their small round portraits. */

import { disc, down, moved, type Paint, paints, picture, type Recipes, rect, shine } from '#art';
import { paintingOf } from '../../../tools/motion/cutout';
import { lords } from '../../avatars/lords/index';

const { gold, orange, cyan, navy, purple } = paints;

export const lordPainting = (id: number, grade: number) => paintingOf(lords[id]!.draw(grade));

/** All of him at once, for small places. */
const ICON = 120;
const face = (id: number, paint: Paint) =>
  picture(
    ICON,
    ICON,
    `${disc(60, 60, 57, paint[2])}<clipPath id="lordFace"><circle cx="60" cy="60" r="55"/></clipPath><g clip-path="url(#lordFace)">${shine(60, 50, 60, paint[0], '90')}${moved(60, 1, lordPainting(id, 3), 0.17)}</g>` +
      disc(60, 60, 56, 'none', `stroke="${gold[1]}" stroke-width="5"`),
  );

/** By the name that the tables give them. */
export const lordIcons: Recipes = {
  'lord_10001.png': face(10001, navy),
  'lord_20001.png': face(20001, orange),
  'lord_30001.png': face(30001, cyan),
  'lord_40001.png': face(40001, purple),
};

export default {
  /** Becomes opaque within 210 pixels. */
  lord_ink: picture(8, 220, rect(0, 0, 8, 214, 0, down('#130f2600', '#130f26')) + rect(0, 210, 8, 10, 0, '#130f26')),
  lord_glow: picture(200, 200, shine(100, 100, 100, '#ffd870', 'f0')),
  /** Around a skill; it is dyed by how far he is. */
  lord_ring: picture(
    120,
    120,
    disc(60, 60, 55, 'none', 'stroke="#1d1730" stroke-width="9"') +
      disc(60, 60, 55, 'none', `stroke="${down('#ffffff', '#d8d0c4')}" stroke-width="5.5"`),
  ),
} satisfies Recipes;
