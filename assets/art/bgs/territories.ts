/** The camp on its hill, from which one sees the towns in the fog. */

import {
  boulder,
  down,
  glow,
  hall,
  hill,
  moon,
  moved,
  oval,
  paints,
  type Recipes,
  RISE,
  risen,
  shine,
  sky,
  specks,
  stage,
  times,
  warFlag,
  wisp,
} from '#art';

/**
 * Builds the towns into one drawing, then lays it between the night sky and the hill of the camp.
 * Fog is painted both before and after the towns, so it lies behind them as well as over them; the
 * hill with its flags comes later and hides what reaches below its crest.
 */
const HIGH = 550;

/**
 * Each row holds x, y, size, roof and number of floors. Later rows are painted over earlier ones,
 * so the two largest stand last.
 */
const towns = [
  [92, 150, 0.5, 'jade', 1],
  [250, 96, 0.42, 'gold', 2],
  [434, 146, 0.52, 'red', 1],
  [602, 84, 0.44, 'jade', 1],
  [690, 190, 0.62, 'red', 2],
  [300, 236, 0.66, 'jade', 2],
  [140, 282, 0.74, 'gold', 1],
  [520, 268, 0.74, 'blue', 2],
] as const;

/** Farther ones are smaller and higher. */
const far = towns
  .map(([x, y, size, roof, floors]) =>
    moved(
      x,
      y,
      shine(0, -16, 70, '#ffd890', '70') +
        oval(0, 10, 74, 20, '#2c2450') +
        oval(0, 4, 74, 19, down('#8ccc94', '#3c7c74')) +
        moved(0, 6, hall({ width: 64, floors, tall: 18, roof }), 0.8),
      size,
    ),
  )
  .join('');

/**
 * The factor 197 scatters the fog without chance: at 4 gives 788 % 680 = 108, so x is 168 and y
 * 182.
 */
export default {
  'territories.jpg': risen(
    stage(
      HIGH,
      '#1c1840',
      sky(HIGH, '#1c1a48', '#4c3c84 34%', '#8c6ca8 70%'),
      specks(0, 220, 60, 4),
      moon(664, 36, 30) + times(9, (at) => wisp(60 + ((at * 197) % 680), 70 + at * 28, 1.3, '#c8b0e050')),
      far + times(6, (at) => wisp(40 + at * 140, 330 - (at % 2) * 24, 1.7, '#d8c4ec58')),
      hill(375, 330, 560, HIGH, down('#6cb080', '#2c5c58'), true) + oval(375, 470, 330, 60, glow('#e8f0a870', '#e8f0a800')),
      moved(38, 486, warFlag(paints.gold), 1.1) + moved(712, 486, boulder(paints.moss, 0.6)) + moved(664, 470, warFlag(paints.gold), 1.1),
      specks(300, HIGH, 26, 8, ['#ffe8a8'], 3),
    ),
    '#1c1a48',
    specks(0, RISE, 70, 5) + wisp(180, 300) + wisp(560, 200),
  ),
} satisfies Recipes;
