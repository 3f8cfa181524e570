/** Behind great moments: light that breaks out over far hills. Each has its own colours, so that it is known at a glance. */

import { down, glow, hill, oval, type Recipes, rect, shape, shine, sky, specks, stage } from '#art';

const HIGH = 1334;

interface Air {
  /** From the upper edge down to the hills. */
  sky: readonly string[];
  light: string;
  /** The far hills, and the near ones. */
  hills: readonly [string, string];
  /** Below the hills, where words and goods lie. */
  dark: string;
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

const moment = ({ sky: tones, light, hills: [far, near], dark, y, foot }: Air) =>
  stage(
    HIGH,
    dark,
    sky(foot, ...tones),
    beams(375, y, light) + shine(375, y, 330, light),
    hill(90, foot - 220, 190, foot, far) + hill(690, foot - 250, 210, foot, far),
    hill(-10, foot - 150, 170, foot, near) + hill(200, foot - 110, 150, foot, near),
    hill(560, foot - 120, 150, foot, near) + hill(770, foot - 170, 160, foot, near) + hill(375, foot - 96, 460, foot, near, true),
    oval(375, foot - 66, 280, 50, `${light}50`) + oval(375, foot - 66, 200, 34, `${light}60`),
    specks(40, foot - 200, 40, 7),
    rect(0, foot - 90, 750, 92, 0, down(`${dark}00`, dark)) + rect(0, foot, 750, HIGH - foot, 0, dark),
  );

export default {
  /** The player has risen. */
  'risen.jpg': moment({
    sky: ['#0e4a54', '#2f8f86 45%', '#a6dcc0'],
    light: '#e4ffdc',
    hills: ['#3f8f80', '#1f5c5e'],
    dark: '#0a1c2c',
    y: 470,
    foot: 830,
  }),
  /** A hero has gained something for good: a star, a link, a rank. */
  'starred.jpg': moment({
    sky: ['#21144e', '#5a3aa6 45%', '#a886e4'],
    light: '#dcc8ff',
    hills: ['#4c3290', '#2e1c64'],
    dark: '#100a28',
    y: 350,
    foot: 700,
  }),
  /** What the hunt has brought. */
  'hoard.jpg': moment({
    sky: ['#3a2a66', '#9a6a9c 50%', '#e8b49a'],
    light: '#fff0cc',
    hills: ['#6a4070', '#3a2450'],
    dark: '#120d22',
    y: 330,
    foot: 620,
  }),
} satisfies Recipes;
