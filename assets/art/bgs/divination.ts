/** The tent of the old tortoise, who reads the stars behind his altar. */

import {
  around,
  ball,
  both,
  curtain,
  disc,
  down,
  dusk,
  LINE,
  line,
  lit,
  moon,
  moved,
  paints,
  picture,
  type Recipes,
  RISE,
  rect,
  risen,
  roundPath,
  shape,
  shine,
  sky,
  solid,
  sparks,
  specks,
  stage,
} from '#art';

/**
 * Builds the fortune teller, a strip of his altar and the tent behind them as strings of SVG, and
 * hands them over as recipes keyed by file name. What comes later in a string covers what came
 * before, so the tortoise is put together from the shell forwards to the face. He and the altar
 * are pictures of their own, apart from the tent.
 */
const { gold, red, purple, wood } = paints;
const white = ['#ffffff', '#f2ecf6', '#b8acc8'] as const;
/**
 * From light to dark. The order matters, because the claws, the nostrils and the shading pick the
 * darkest tone by its place.
 */
const skin = ['#cdeab0', '#93c878', '#4c8450'] as const;

/** The eight signs of change, around a chart of the sky. */
const chart =
  [228, 170, 160].map((r) => disc(0, 0, r, 'none', `stroke="#c8a8e8" stroke-width="${r > 200 ? 3 : 1.5}" opacity=".5"`)).join('') +
  around(8, line('M-20,-204 H20 M-20,-194 H-4 M4,-194 H20 M-20,-184 H20', '#d8c0f0', 4, 'opacity=".55"'));

/**
 * The right eye, clear of the middle line. The iris sits 2 left of and 2 below the white's centre,
 * and with its radius of 10 it reaches about 12.8 of the 17 there are.
 */
const eye =
  disc(36, -6, 17, '#fffdf4', `stroke="${LINE}" stroke-width="3"`) +
  disc(34, -4, 10, '#6a3c28') +
  disc(34, -4, 5, '#1d1018') +
  disc(38, -9, 4, '#ffffff') +
  lit('M12,-36 C32,-54 62,-48 82,-16 C62,-30 36,-34 18,-24Z', white, { depth: 4, line: 2.6 });

const tortoise =
  lit(roundPath(0, 130, 176, 158), wood, {
    depth: 12,
    over: line('M-120,20 L-60,90 L-80,190 M120,20 L60,90 L80,190 M-60,90 H60', '#5a2d22', 5),
  }) +
  solid('M0,90 C70,84 118,120 150,250 L150,300 L0,300', purple, { depth: 12 }) +
  line('M-30,100 L0,190 L30,100', gold[1], 7) +
  both(moved(158, 206, ball(0, 0, 27, skin) + line('M-10,-22 V-6 M4,-25 V-8', skin[2], 3.4))) +
  solid('M0,-84 C70,-86 108,-40 100,8 C94,52 56,80 0,82', skin, { depth: 10 }) +
  both(disc(70, 28, 15, '#f0908a70') + eye) +
  line('M-5,14 v6 M5,14 v6', skin[2], 3.4) +
  shape('M-36,36 Q0,72 36,36 Q0,46 -36,36Z', '#8a2c34', `stroke="${LINE}" stroke-width="3"`) +
  lit('M-34,66 C-60,100 -34,150 0,186 C34,150 60,100 34,66 Q0,88 -34,66Z', white, {
    depth: 8,
    over: line('M-14,92 Q-16,124 -4,152 M14,92 Q16,124 4,152', white[2], 3),
  }) +
  both(lit('M6,52 C40,44 70,60 96,92 C64,90 30,80 6,66Z', white, { depth: 5 })) +
  solid('M0,-118 L10,-100 L28,-112 L30,-78 Q0,-70 0,-70', gold, { depth: 5 }) +
  ball(0, -92, 7, red);

/** A strip of it: it is as long as the screen is wide. */
const altar =
  rect(0, 4, 40, 146, 0, down('#c83c48', '#7c1830')) +
  rect(-4, 1, 48, 8, 0, gold[1], `stroke="${LINE}" stroke-width="2"`) +
  rect(0, 124, 40, 5, 0, gold[2]);

/**
 * The curtains start RISE higher and are RISE longer, so their hems stay at 430 while the cloth
 * also fills the part above the stage. That part begins with the same blue as the sky.
 */
export default {
  'tortoise.webp': picture(400, 410, moved(200, 120, tortoise, 0.98)),
  'altar.webp': picture(40, 148, altar),
  'divination.jpg': risen(
    stage(
      550,
      '#3a1028',
      sky(550, '#141238', '#32205c 55%', '#5a3470'),
      specks(0, 400, 70, 8) + shine(375, 190, 300, '#a070d8', '90') + moved(375, 196, chart),
      moved(0, -RISE, curtain(0, 430 + RISE, red, 1) + curtain(750, 430 + RISE, red, -1)),
      rect(0, 400, 750, 150, 0, '#7c1830'),
      sparks('530,110,9 232,70,6 566,170,6') + dusk(550, '#3a1028'),
    ),
    '#141238',
    specks(0, RISE, 60, 5) + moon(375, 210, 56),
  ),
} satisfies Recipes;
