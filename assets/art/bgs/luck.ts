/**
 * Where games of luck are played: a board lies below, and who looks after it stands above its edge.
 */

import {
  down,
  grounded,
  heroAt,
  line,
  moved,
  paints,
  paperLamp,
  type Recipes,
  RISE,
  rays,
  rect,
  risen,
  shine,
  specks,
  stage,
  wisp,
} from '#art';

/** The bar begins there; his feet lie behind the board's first row. */
const EDGE = 1218;
const FEET = 252;

interface Night {
  sky: [string, string, string];
  light: string;
  host: number;
  /**
   * What else is up there, behind him; and what only long screens show, where at the left the
   * page's name stands.
   */
  above: string;
  higher: string;
  /** Without a board he stands beside the egg, on the same ground. */
  besideEgg?: boolean;
}

const night = ({ sky, light, host, above, higher, besideEgg }: Night) =>
  risen(
    stage(
      EDGE,
      sky[0],
      rect(0, 0, 750, EDGE, 0, down(sky[0], `${sky[1]} 45%`, sky[2])) + specks(0, 900, 90, 7),
      shine(375, 600, 460, light, '70') + rays(375, 600, 560, light, 18, 0.14),
      above,
      besideEgg ? grounded(375, 866, 130) + grounded(598, 866, 80) + heroAt(598, 866, host, 0.56) : heroAt(610, FEET, host, 0.48),
    ),
    sky[0],
    specks(0, RISE, 50, 5) + higher,
  );

const rope = line('M340,-8 Q440,40 760,-8', '#c89a5a', 3);
const lamps = [384, 440, 496].map((x, at) => moved(x, [6, 14, 16][at]!, paperLamp(14, at % 2 ? paints.gold : undefined))).join('');

export default {
  'luckRing.jpg': night({
    sky: ['#1c1040', '#40206c', '#1a1030'],
    light: '#ffb870',
    host: 1030,
    above: rope + lamps,
    higher: [390, 530, 670].map((x, at) => moved(x, [220, 270, 190][at]!, paperLamp(24, at % 2 ? paints.gold : undefined))).join(''),
  }),
  'luckCards.jpg': night({
    sky: ['#2a0f38', '#5c1c48', '#1c0e2c'],
    light: '#ff9a70',
    host: 1046,
    above: rope + lamps,
    higher: [390, 530, 670].map((x, at) => moved(x, [262, 210, 240][at]!, paperLamp(22, paints.red))).join(''),
  }),
  'luckDice.jpg': night({
    sky: ['#0e2040', '#1e4a6c', '#0c1c34'],
    light: '#8ccfe0',
    host: 1027,
    above: wisp(70, 214) + wisp(330, 200) + wisp(470, 226),
    higher: wisp(120, 290) + wisp(420, 350) + wisp(610, 260),
  }),
  'adventure.jpg': night({
    sky: ['#1e1444', '#54407c', '#2a1c44'],
    light: '#d8a8ff',
    host: 1036,
    above: wisp(90, 236) + wisp(330, 220) + wisp(500, 238) + rope + lamps,
    higher: wisp(150, 300) + wisp(450, 350) + wisp(640, 280),
  }),
  'luckEggs.jpg': night({
    sky: ['#34102c', '#7c2c48', '#2c1028'],
    light: '#ffc870',
    host: 1009,
    besideEgg: true,
    above: rope + lamps,
    higher: [410, 560].map((x, at) => moved(x, [260, 190][at]!, paperLamp(28, at % 2 ? paints.gold : undefined))).join(''),
  }),
} satisfies Recipes;
