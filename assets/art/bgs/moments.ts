/**
 * Behind great moments: light that breaks out over far hills, and a ground that reaches to the
 * lower edge, calm enough for words and goods. Each has its own colours, so that it is known at a
 * glance.
 */

import {
  cloudSea,
  down,
  glow,
  grounded,
  hill,
  moved,
  oval,
  type Recipes,
  rect,
  shape,
  shine,
  sky,
  specks,
  stage,
  things,
  tuft,
} from '#art';

const HIGH = 1334;

interface Air {
  /** From the upper edge down to the hills. */
  sky: readonly string[];
  light: string;
  /** The far hills, and the near ones. */
  hills: readonly [string, string];
  /** From the foot of the hills to the lower edge, where words and goods lie. */
  ground: readonly string[];
  /** What lies on it. */
  near: string;
  /** Where the light has its middle, and where the hills have their foot. */
  y: number;
  foot: number;
}

const BEAMS = 17;
const REACH = 1250;

/** Beams that widen as far as the corners, every other one narrower. */
function beams(x: number, y: number, light: string) {
  const at = (angle: number) => `${Math.round(x + Math.sin(angle) * REACH)},${Math.round(y + Math.cos(angle) * REACH)}`;
  const wedges = Array.from({ length: BEAMS }, (_, beam) => {
    const [middle, half] = [(beam * 2 * Math.PI) / BEAMS, beam % 2 ? 0.05 : 0.1];
    return `M${x},${y} L${at(middle - half)} L${at(middle + half)}Z`;
  });
  return shape(wedges.join(''), glow(`${light}d0`, `${light}70 34%`, `${light}20`));
}

const moment = ({ sky: tones, light, hills: [far, near], ground, near: nearby, y, foot }: Air) =>
  stage(
    HIGH,
    ground.at(-1)!.slice(0, 7),
    sky(foot, ...tones),
    beams(375, y, light) + shine(375, y, 330, light),
    hill(90, foot - 220, 190, foot, far) + hill(690, foot - 250, 210, foot, far),
    hill(-10, foot - 150, 170, foot, near) + hill(200, foot - 110, 150, foot, near),
    hill(560, foot - 120, 150, foot, near) + hill(770, foot - 170, 160, foot, near) + hill(375, foot - 96, 460, foot, near, true),
    oval(375, foot - 66, 280, 50, `${light}50`) + oval(375, foot - 66, 200, 34, `${light}60`),
    specks(40, foot - 200, 40, 7),
    rect(0, foot - 90, 750, 92, 0, down(`${ground[0]}00`, ground[0]!)) + rect(0, foot, 750, HIGH - foot, 0, down(...ground)),
    nearby,
  );

/** Slopes that follow each other down to the lower edge, each nearer and darker. */
const slopes = (foot: number, ...tones: string[]) =>
  tones
    .map((tone, at) => {
      const y = foot + at * 128;
      const [left, right] = at % 2 ? [y + 46, y - 8] : [y - 8, y + 52];
      return shape(
        `M0,${left} C200,${left - 46} 320,${y + 66} 480,${y + 40} S680,${right - 30} 750,${right} V${HIGH} H0Z`,
        down(tone, `${tone}00`),
      );
    })
    .join('');

/** Grass at the sides of a slope. */
const grass = (fill: string, ...places: [x: number, y: number, size: number][]) =>
  places.map(([x, y, size], at) => moved(x, y, tuft(size, fill, at + 1))).join('');

/** Coins that lie about, in the dusk of the lower corners. */
const treasure = (
  [
    [134, 1204, 0.9, -8],
    [618, 1200, 1, 6],
    [200, 1226, 0.7, 10],
    [556, 1226, 0.66, -12],
    [36, 1290, 1.5, 12],
    [712, 1284, 1.6, -6],
  ] as const
)
  .map(([x, y, size, turn]) => grounded(x, y + 34 * size, 60 * size) + moved(x, y, things.coins(), size, turn))
  .join('');

export default {
  /** The player has risen. */
  'risen.jpg': moment({
    sky: ['#0e4a54', '#2f8f86 45%', '#a6dcc0'],
    light: '#e4ffdc',
    hills: ['#3f8f80', '#1f5c5e'],
    ground: ['#12454e', '#0f3440 45%', '#0a1c2c'],
    near:
      slopes(846, '#1c5c5e', '#174e54', '#12404a', '#0d303c') +
      grass(
        '#2f8072',
        [60, 880, 44],
        [690, 900, 50],
        [24, 1010, 54],
        [722, 1040, 56],
        [84, 1170, 64],
        [664, 1190, 60],
        [30, 1316, 84],
        [716, 1322, 90],
      ) +
      specks(880, HIGH, 34, 4, ['#e4ffb0'], 2.6),
    y: 470,
    foot: 830,
  }),
  /** A hero has gained something for good: a star, a link, a rank. */
  'starred.jpg': moment({
    sky: ['#21144e', '#5a3aa6 45%', '#a886e4'],
    light: '#dcc8ff',
    hills: ['#4c3290', '#2e1c64'],
    ground: ['#3a2478', '#24165a 40%', '#140c34'],
    near:
      cloudSea(760, '#4a3090', 3, 1.1) +
      cloudSea(880, '#3c2680', 6, 1.3) +
      cloudSea(1016, '#2e1c6a', 9, 1.5) +
      cloudSea(1170, '#221454', 12, 1.7) +
      rect(0, 1240, 750, 94, 0, down('#22145400', '#140c34')) +
      specks(760, HIGH, 40, 8),
    y: 350,
    foot: 700,
  }),
  /** What the hunt has brought. */
  'hoard.jpg': moment({
    sky: ['#3a2a66', '#9a6a9c 50%', '#e8b49a'],
    light: '#fff0cc',
    hills: ['#6a4070', '#3a2450'],
    ground: ['#4c2c50', '#2e1c40 45%', '#160e28'],
    near: slopes(650, '#5a3452', '#4a2b4c', '#3c2344', '#2e1b3a', '#22142e') + specks(700, HIGH, 40, 3, ['#ffdf90'], 2.4) + treasure,
    y: 330,
    foot: 620,
  }),
} satisfies Recipes;
