/** The street of the neon market by night, and the bridge behind its exchange. */

import {
  chance,
  disc,
  down,
  lightSign,
  line,
  moved,
  neonHouse,
  paperLamp,
  type Recipes,
  rect,
  shine,
  sky,
  specks,
  stage,
  times,
  wisp,
} from '#art';

/**
 * Both pictures share one street, built for a given height, and add their own signs to it. In the
 * market a dark ground from 566 covers the feet of the houses; at the exchange the picture's edge
 * cuts them off.
 */
const SKY = ['#14103c', '#4a2a86 45%', '#b0488c'] as const;

/**
 * Houses from the back to the front: where they stand, how high they are, which light runs along
 * them.
 */
const houses = [
  { x: 250, floors: 7, size: 0.62, light: '#4ce0f0' },
  { x: 470, floors: 6, size: 0.62, light: '#ff5a9c' },
  { x: 150, floors: 8, size: 0.86, light: '#ff5a9c' },
  { x: 610, floors: 7, size: 0.86, light: '#ffc24a' },
] as const;

const street = (high: number) => {
  // The four houses are handed the same `next` one after another, so their order matters to what
  // they take from it.
  const next = chance(5);
  return [
    sky(high, ...SKY),
    specks(0, high * 0.4, 46, 5),
    shine(375, high * 0.8, 340, '#ff9ac0', '90'),
    ...houses.map(({ x, floors, size, light }) => moved(x, high + 20, neonHouse(floors, 230, light, next), [x > 375 ? -size : size, size])),
    rect(0, high * 0.3, 750, high * 0.7, 0, down('#5a2c8800', '#2c1a5ccc')),
  ];
};

const rope = (y: number) =>
  line(`M-10,${y} Q375,${y + 90} 760,${y - 20}`, '#1c1444', 4) +
  times(9, (at) => {
    const share = (at + 0.6) / 9;
    const light = ['#ffd06a', '#ff7ab0', '#6ae4f0'][at % 3]!;
    // This is the height of the rope's own curve at `share`, plus 8 so that the bulb hangs below
    // it. For y 96 and bulb 4, share is 0.511 and the result about 144. Whoever changes the 90 or
    // the 20 in the path must change 180 and 20 here too.
    const sunk = y + 180 * share * (1 - share) - 20 * share * share + 8;
    return shine(750 * share, sunk, 26, light, 'a0') + disc(Math.round(750 * share), Math.round(sunk), 7, light);
  });

export default {
  'market.jpg': stage(
    660,
    '#1a1446',
    ...street(570),
    rope(96),
    moved(14, 250, lightSign('夜市', '#ff5a9c')),
    moved(150, 176, lightSign('面馆', '#ffc24a'), 0.8),
    moved(534, 236, lightSign('当铺', '#ff5a9c'), 0.9),
    moved(676, 130, lightSign('修表', '#4ce0f0')),
    moved(640, 330, paperLamp(20)),
    rect(0, 566, 750, 94, 0, '#241a4c'),
  ),
  'marketExchange.jpg': stage(362, '#1a1446', ...street(362), moved(8, 190, lightSign('夜市', '#ff5a9c'), 0.9), wisp(480, 330)),
} satisfies Recipes;
