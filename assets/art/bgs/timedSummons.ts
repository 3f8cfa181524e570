/**
 * The nights of the summons that last for a time: a street with lanterns, a sky full of lights, and
 * a hero's own stage.
 */

import {
  blurred,
  chance,
  curtain,
  down,
  glow,
  lotus,
  moved,
  oval,
  paints,
  paperLamp,
  pedestal,
  picture,
  type Recipes,
  rays,
  rect,
  roofs,
  shine,
  sky,
  sparks,
  specks,
  stage,
  times,
  vignette,
  water,
} from '#art';

const WIDE = 750;
const HIGH = 1624;

/** The canal in front of the street, with lights that swim on it: tall screens show all of it. */
const canal = (top: number, light: string) =>
  rect(0, top - 14, WIDE, 18, 0, '#160c22') +
  water(375, top, HIGH, 12, { colors: ['#3c2450', '#24163c 40%', '#120a24'], light, rings: 2 }) +
  [
    [112, 60, 0.5],
    [628, 96, 0.6],
    [236, 170, 0.85],
    [560, 214, 1],
  ]
    .map(([x, y, size]) => shine(x!, top + y!, 90 * size!, light, '60') + lotus(x!, top + y!, size))
    .join('');

/** Lights that rise from the street: small and pale far away, large and warm near by. */
const risingLights = () => {
  const next = chance(41);
  return times(96, (at) => {
    const near = (at / 96) ** 2;
    const y = 300 + next() ** 0.7 * 1060;
    const x = 375 + (next() - 0.5) * (260 + (y - 300) * 0.75);
    return moved(Math.round(x), Math.round(y), paperLamp(4 + near * 14, ['#ffe0a0', '#f09448', '#a8442c']));
  });
};

export default {
  'freeTens.jpg': picture(
    WIDE,
    HIGH,
    rect(0, 0, WIDE, HIGH, 0, down('#150d30', '#241848 40%', '#3a2258 72%', '#1c1232')) +
      specks(0, 900, 90, 7, ['#fff6dc', '#c8b8ff']) +
      blurred(2, roofs(1300, 240, '#4c2e68', 9)) +
      roofs(1320, 150, '#2e1c4a', 4) +
      canal(1322, '#c89ad8') +
      vignette('#0c0718', HIGH),
  ),
  'thousandLights.jpg': picture(
    WIDE,
    HIGH,
    rect(0, 0, WIDE, HIGH, 0, down('#120b2c', '#241848 34%', '#5a2c68 66%', '#a84c64 82%', '#2a1638')) +
      specks(0, 700, 80, 3, ['#fff6dc']) +
      shine(375, 1240, 480, '#ff9a5a', '70') +
      blurred(2, roofs(1330, 260, '#5c2c58', 12)) +
      risingLights() +
      // Texts stand here.
      [346, 614, 762].map((y) => oval(375, y, 330, 74, glow('#160e34f0', '#160e34b0 50%', '#160e3400'))).join('') +
      roofs(1350, 160, '#341c48', 5) +
      canal(1352, '#ff9a5a') +
      vignette('#0c0718', HIGH),
  ),
  'recruit.jpg': stage(
    640,
    '#120a24',
    sky(640, '#160e34', '#3c2064 55%', '#8c3c6c'),
    specks(0, 420, 50, 8),
    shine(375, 330, 330, '#ffb45c', 'b0') + rays(375, 330, 460, '#ffd98a', 18, 0.2),
    roofs(560, 130, '#3a1e50', 6),
    oval(375, 600, 420, 70, '#2a1638') + pedestal(375, 540, 170),
    curtain(0, 600, paints.red) + moved(WIDE, 0, curtain(0, 600, paints.red), [-1, 1]),
    moved(190, 0, paperLamp(34)) + moved(560, 0, paperLamp(34)),
    sparks('300,110,9 452,150,7 250,420,7 520,390,8'),
  ),
} satisfies Recipes;
