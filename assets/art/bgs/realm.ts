/**
 * A rock before the full moon, on which somebody sits in silence while a ribbon of silk flies
 * around him.
 */

import { disc, floatingRock, line, moon, paints, type Recipes, shape, sky, sparks, specks, stage, wisp } from '#art';

const NIGHT = '#2c2468';

/**
 * Drawn around the point where he sits: y 0 is his seat and what lies above is negative, so
 * scaling him does not lift him off the rock.
 */
const sitter =
  shape(
    'M-118,0 C-128,-26 -84,-46 -52,-52 C-58,-92 -40,-118 -18,-124 H18 C40,-118 58,-92 52,-52 C84,-46 128,-26 118,0Z',
    NIGHT,
    'stroke="#7c6cd8" stroke-width="2"',
  ) +
  disc(0, -148, 32, NIGHT, 'stroke="#7c6cd8" stroke-width="2"') +
  disc(0, -186, 15, NIGHT, 'stroke="#7c6cd8" stroke-width="2"') +
  line('M-17,-146 q6,5 12,0 M5,-146 q6,5 12,0', '#c8b8ff', 2.4) +
  line('M-34,-106 L0,-46 L34,-106 M-60,-34 Q0,-14 60,-34', '#7c6cd8', 2.6) +
  disc(0, -34, 6, '#fff6d0') +
  disc(0, -34, 18, '#ffe9a050');

/**
 * One path in three strokes, widest first. 21 under 15 leaves a dark rim of 3 on each side, and
 * the thin bright one on top gives the gloss.
 */
const silk = (path: string) => line(path, '#2b1a3a', 21) + line(path, '#a8486c', 15) + line(path, '#f0a878', 5, 'opacity=".7"');

/**
 * The order winds the ribbon around him: its first length is drawn before rock and sitter, the
 * second after them. The rock is pressed to half its height, which needs a transform with two
 * scales.
 */
export default {
  'realm.jpg': stage(
    1068,
    '#2a2058',
    sky(1068, '#0e1236', '#3a2f78 45%', '#4a3a80'),
    specks(0, 700, 110, 9) + moon(375, 172, 138),
    wisp(110, 220, 1.3, '#8a80c850') + wisp(660, 250, 1.3, '#8a80c850') + wisp(60, 300, 1.1, '#8a80c850'),
    silk('M350,200 C230,210 220,90 330,80 C440,76 480,120 566,70'),
    `<g transform="translate(375 276) scale(1 .5)">${floatingRock(0, 0, 150, paints.violet, paints.jade)}</g>`,
    `<g transform="translate(375 266) scale(.86)">${sitter}</g>`,
    silk('M410,206 C470,180 560,196 552,248'),
    sparks('250,70,7 520,140,7 300,30,5'),
  ),
} satisfies Recipes;
