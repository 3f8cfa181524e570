/**
 * Where wishes float away: a pond by night below the roofs of the town, with small lotuses alight
 * on it.
 */

import { chance, hill, lotus, type Paint, type Recipes, roofs, shine, sky, sparks, specks, stage, times, water } from '#art';

const SHORE = 326;
const ALIGHT: Paint = ['#fff0e4', '#ffb9b0', '#d8688c'];

/** Lotuses with a light in them; they lie at the sides, since the middle is for whoever comes. */
const lamps = () => {
  const places = [
    [168, 392, 0.34],
    [560, 386, 0.34],
    [292, 366, 0.24],
    [446, 364, 0.24],
    [62, 600, 0.74],
    [690, 606, 0.8],
    [120, 770, 0.5],
    [640, 782, 0.46],
  ] as const;
  return places.map(([x, y, size]) => shine(x, y, 110 * size + 20, '#ffb46a', '90') + lotus(x, y, size, ALIGHT)).join('');
};

const ripples = () => {
  const next = chance(23);
  return times(26, () => {
    const [x, y] = [next() * 750, SHORE + 30 + next() * 600];
    const half = 20 + next() * 60;
    return `<path d="M${x - half},${y} q${half},-5 ${half * 2},0" fill="none" stroke="#d8b4dc" stroke-width="2" stroke-linecap="round" opacity="${0.12 + next() * 0.2}"/>`;
  });
};

/** Yin and yang turn in the water, a half below each of the two lotuses. */
const turning = () => {
  const half = (turn: number, color: string, eye: string) =>
    `<g transform="rotate(${turn})"><path d="M0,-330 A330,330 0 0 1 0,330 A165,165 0 0 1 0,0 A165,165 0 0 0 0,-330Z" fill="${color}"/><circle cy="165" r="44" fill="${eye}"/></g>`;
  const [day, night] = ['#ffc46a', '#120c34'];
  return `<g transform="translate(378,586) scale(1,.38)" opacity=".55"><circle r="344" fill="none" stroke="#ffe8b0" stroke-width="8"/>${half(0, night, day)}${half(180, day, night)}</g>`;
};

/** Windows are dim, as bright ones beside the page's words look like punctuation. */
const DIM = '#6a4f9c';

const pond = (inWater = '') =>
  stage(
    900,
    '#1a1440',
    sky(SHORE, '#1a1440', '#35245c 60%', '#6a3c78') + specks(90, 250, 60, 5),
    hill(160, 226, 320, SHORE, '#2c2254') + hill(600, 236, 300, SHORE, '#2c2254', true) + roofs(SHORE, 84, '#4c3680', 8, 6, DIM),
    water(375, SHORE, 900, 12, { colors: ['#6a4478', '#4a3470 30%', '#2c2560 65%', '#161a48'], light: '#ffc9b0', rings: 0 }) +
      shine(375, 600, 370, '#ff9a8a', '60') +
      inWater +
      ripples(),
    lamps(),
    sparks('140,470,9 620,480,10 330,420,7 560,660,8 190,680,8 420,350,6'),
  );

export default {
  'wishPond.jpg': pond(),
  'yinyangPond.jpg': pond(turning()),
} satisfies Recipes;
