/**
 * The stand of the championship in the evening: all lights meet on the cup. The cup across cities
 * is blue.
 */

import {
  around,
  chance,
  crowd,
  down,
  line,
  moved,
  oval,
  type Paint,
  paints,
  pedestal,
  type Recipes,
  RISE,
  rays,
  rect,
  risen,
  shape,
  shine,
  shown,
  sky,
  sparks,
  specks,
  stage,
  things,
} from '#art';

/**
 * STONE is the height of the pedestal and also where the beams end, so the light stays on it when
 * it is moved.
 */
const [HIGH, FLOOR, STONE] = [810, 400, 556];

/**
 * The stands need three colours, from the back row to the front. The light must have six digits,
 * because opacity is appended to it.
 */
interface Evening {
  top: string;
  sky: string[];
  stands: string[];
  floor: string[];
  light: string;
  cup: string;
}

/**
 * Both evenings draw their crowds from this one source, in the order in which they are exported.
 */
const next = chance(8);

/**
 * Twelve wide at the lamp and 240 at the foot, fading to nothing. From 60 to 330 it starts between
 * 54 and 66 and ends between 210 and 450.
 */
const beam = (x: number, to: number, light: string) =>
  shape(`M${x - 6},40 h12 L${to + 120},${STONE} h-240Z`, down(`${light}70`, `${light}00`));

/**
 * Six short trails and six long ones, the long turned by 30 degrees to fall between the short.
 * With r at 70 all start 24.5 from the middle and end at 56 or 70.
 */
const firework = (x: number, y: number, r: number, color: string) => {
  const trail = (share: number) => line(`M0,${-0.35 * r} V${-share * r}`, color, 4, 'opacity=".85"');
  return moved(x, y, around(6, trail(0.8)) + around(6, trail(1), 30)) + shine(x, y, r, color, '40');
};

/**
 * The cup follows the pedestal, so that it stands in front of it, and the sparks lie over both.
 * The top colour goes to the sky and to the added part, which keeps the sky in one piece.
 */
const evening = ({ top, sky: colors, stands, floor, light, cup }: Evening) =>
  risen(
    stage(
      HIGH,
      '#1a1430',
      sky(HIGH, top, ...colors) + specks(0, 180, 50, 7),
      firework(108, 214, 62, '#ffb070') + firework(650, 232, 70, '#90c8ff') + firework(560, 120, 40, '#ff9ac0'),
      crowd(next, 312, stands[0]!, 0) + crowd(next, 342, stands[1]!, 16) + crowd(next, 372, stands[2]!, 4),
      rect(0, FLOOR, 750, HIGH - FLOOR, 0, down(...floor)),
      oval(375, 600, 430, 130, 'none', `stroke="${light}" stroke-width="3" opacity=".25"`),
      beam(60, 330, light) + beam(690, 420, light),
      shine(375, 400, 330, light, '90') + rays(375, 400, 380, light, 18, 0.3),
      pedestal(375, STONE, 150, paints.red),
      cup,
      sparks('250,300,12 505,268,14 470,420,9 286,470,8'),
    ),
    top,
    specks(0, RISE, 70, 9),
  );

/**
 * It shares the middle at 375 with the pedestal, so neither can be shifted alone.
 */
const cup = (paint: Paint, gem: Paint) => shown(things.trophy(paint, gem), 375, 416, 3);

export default {
  'championship.jpg': evening({
    top: '#1c1440',
    sky: ['#4a2c74 30%', '#a0567c 52%'],
    stands: ['#54346c', '#40285a', '#2e1e46'],
    floor: ['#6a3c6c', '#3c2454 40%', '#1e1638'],
    light: '#ffd890',
    cup: cup(paints.gold, paints.red),
  }),
  'crossChampionship.jpg': evening({
    top: '#0c1840',
    sky: ['#1c4478 30%', '#4a8ca0 52%'],
    stands: ['#2c4c74', '#203a60', '#182a4a'],
    floor: ['#2e5478', '#1c3458 40%', '#101c3a'],
    light: '#a8e0ff',
    cup: cup(paints.blue, paints.gold),
  }),
} satisfies Recipes;
