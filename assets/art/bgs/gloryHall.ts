/** The hall of glory: pillars, a red carpet, and a window in the colours of each camp. */

import {
  curtain,
  disc,
  dusk,
  glow,
  moved,
  type Paint,
  paints,
  pillar,
  type Recipes,
  rays,
  rect,
  shape,
  shine,
  sky,
  slabs,
  sparks,
  stage,
  times,
} from '#art';

/**
 * Builds four pictures from one plan: each entry passes its paint, ground and floor to the same
 * hall, which calls window for the round glass. MID keeps window, rays and shine on one axis, and
 * the carpet's fixed numbers are centred on it too.
 */
const [MID, EDGE] = [375, 860];

/**
 * Discs go from large to small, each covering the middle of the last. A pane spans about 28.6 of
 * its 30 degrees, and twelve, being even, lets the two colours alternate all the way round.
 */
const window = ([light, middle, deep]: Paint) =>
  moved(
    MID,
    190,
    disc(0, 0, 134, '#2a1020') +
      disc(0, 0, 128, paints.gold[1]) +
      disc(0, 0, 114, '#2a1020') +
      times(
        12,
        (at) =>
          `<path transform="rotate(${at * 30})" d="M0,0 L-27,-106 A109,109 0 0 1 27,-106 Z" fill="${at % 2 ? middle : light}" stroke="#2a1020" stroke-width="4"/>`,
      ) +
      disc(0, 0, 56, deep, 'stroke="#2a1020" stroke-width="5"') +
      disc(0, 0, 46, glow(`${light}`, `${middle}`)),
  );

/**
 * The inner carpet is 10 narrower on each side at y 420 and 20 at EDGE, so its border widens
 * towards the viewer.
 */
const hall = (paint: Paint, ground: string, floor: [string, string]) =>
  stage(
    EDGE,
    ground,
    sky(424, paint[2], ground),
    rays(MID, 190, 640, paint[0], 18, 0.16) + shine(MID, 190, 330, paint[0]),
    slabs(420, EDGE, floor, '#1d1018', 0.3),
    shape(`M320,420 H430 L560,${EDGE} H190 Z`, paint[2]) + shape(`M330,420 H420 L540,${EDGE} H210 Z`, paint[1], 'opacity=".55"'),
    window(paint),
    pillar(52, 0, 470) + pillar(698, 0, 470) + curtain(0, 380, paint, 1) + curtain(750, 380, paint, -1),
    rect(0, EDGE - 160, 750, 160, 0, '#1d101830') + sparks('180,120,7 590,90,8 420,330,6'),
    dusk(EDGE, '#1d1018'),
  );

export default {
  'gloryHall1.jpg': hall(['#ffc4dc', '#e0679c', '#7a2450'], '#4a1c3c', ['#6a3050', '#3a1830']),
  'gloryHall2.jpg': hall(['#ffd878', '#d8922c', '#8a3a1c'], '#52202c', ['#74383c', '#421c28']),
  'gloryHall3.jpg': hall(['#a8e8b4', '#4a9c68', '#1c5a40'], '#1c3c38', ['#34604e', '#183830']),
  'gloryHall4.jpg': hall(['#d0b8ff', '#7a58c8', '#3c2478'], '#2a1c50', ['#4a3a78', '#241a48']),
} satisfies Recipes;
