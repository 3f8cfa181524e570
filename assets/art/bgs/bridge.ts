/** The night on which magpies build a bridge: one of them had many feet on his head. */

import {
  ball,
  boxPath,
  disc,
  feast,
  line,
  lit,
  moved,
  oval,
  type Paint,
  paints,
  paperLamp,
  polygon,
  type Recipes,
  roundPath,
  shape,
  specks,
  within,
} from '#art';

const { cream, gold } = paints;
/**
 * Light, middle and dark tone of the plumage. Single tones are also taken by index, the dark one
 * for the eyelid, the middle one for the back of the body, so the order counts.
 */
const NIGHT: Paint = ['#6c7cc8', '#2f3578', '#1c1f50'];
const PLASTER: Paint = ['#ffe8cc', '#f4c898', '#c8946c'];
/**
 * For the legs it goes under the orange, and it also draws the rim of the eyes and the slit of the
 * beak.
 */
const DARK = '#2b1c2c';
const [WHITE, BLUE, ORANGE] = ['#fffaf2', '#5c9cf0', '#f0a03c'];

/** Half closed: he is tired. */
const eye = (x: number, y: number, size: number) =>
  moved(
    x,
    y,
    disc(0, 0, size, WHITE, `stroke="${DARK}" stroke-width="3"`) +
      disc(-size * 0.08, size * 0.06, size * 0.64, '#9c4cb4') +
      disc(-size * 0.08, 0, size * 0.42, '#1c1014') +
      disc(-size * 0.32, -size * 0.2, size * 0.2, '#ffffff') +
      within(
        roundPath(0, 0, size),
        shape(`M${-size},${-size} H${size} V${-size * 0.5} Q0,${-size * 0.9} ${-size},${-size * 0.4}Z`, NIGHT[2]),
      ),
  );

/**
 * Nothing cuts the stripe to the feather, so both paths have to be changed together.
 */
const feather = (path: string, stripe: string) => lit(path, NIGHT, { depth: 6 }) + line(stripe, BLUE, 6);

/**
 * It is drawn around its own middle and only then turned and moved. Two of them with different
 * turns therefore cross at one point, -43, -284, just below the top of the head.
 */
const plaster = (turn: number) =>
  moved(-43, -284, lit(boxPath(-21, -8, 42, 16, 7), PLASTER, { depth: 3, line: 2.6 }) + shape(boxPath(-6, -6, 12, 12), '#fff2e0'), 1, turn);

/**
 * Painted from back to front: tail and legs first, so that the body hides where they are attached,
 * then wing, head and face. The legs are one path drawn twice, 9 wide in dark and 5 wide in
 * orange, which leaves an outline of 2 on each side; both copies must stay equal. The cord of the
 * lamp comes before the beak, which covers its upper end.
 */
const magpie =
  feather('M92,-143C122,-160 164,-197 206,-227Q223,-229 222,-216C206,-176 172,-126 126,-105Z', 'M111,-126C147,-143 181,-176 207,-211') +
  feather('M76,-155C113,-176 147,-227 178,-273Q191,-281 197,-269C181,-218 160,-168 113,-122Z', 'M97,-147C130,-176 160,-218 183,-252') +
  line('M-29,-43V5M-29,-4L-44,2M-29,-4L-13,2M26,-43V5M26,-4L10,2M26,-4L41,2', DARK, 9) +
  line('M-29,-43V5M-29,-4L-44,2M-29,-4L-13,2M26,-43V5M26,-4L10,2M26,-4L41,2', ORANGE, 5) +
  lit('M-92,-172C-109,-143 -111,-105 -88,-71C-63,-34 -21,-33 13,-38C55,-43 92,-67 105,-101C97,-143 55,-193 13,-204Z', cream, {
    depth: 8,
    inside: shape('M-113,-215H10V-122Q-71,-118 -113,-126Z', NIGHT[1]),
  }) +
  lit(
    'M-29,-168C-17,-185 21,-189 50,-176C92,-155 118,-122 134,-81C122,-82 113,-80 103,-78C97,-67 71,-63 50,-63C13,-71 -34,-109 -34,-143Z',
    NIGHT,
    {
      depth: 5,
      inside:
        shape('M-38,-190H21Q42,-168 53,-146Q8,-139 -38,-130Z', WHITE) +
        shape('M21,-67Q50,-105 97,-106H139V-59H21Z', BLUE) +
        line('M66,-120L34,-81M89,-113L62,-74M109,-102L88,-74', NIGHT[2], 3),
    },
  ) +
  lit(roundPath(-56, -225, 68), NIGHT, { depth: 10 }) +
  oval(-34, -202, 14, 9, '#e07c9c', 'opacity=".6"') +
  eye(-99, -242, 16) +
  eye(-54, -238, 23) +
  plaster(28) +
  plaster(-42) +
  line('M-151,-196V-170', '#e8402c', 3) +
  lit('M-177,-199C-160,-223 -139,-235 -117,-236L-113,-201C-134,-192 -160,-193 -177,-199Z', gold, { depth: 4 }) +
  line('M-172,-201Q-147,-214 -118,-214', DARK, 2.6) +
  moved(-151, -168, paperLamp(14, ['#ffb070', '#e8402c', '#8c1420']));

/** Wing to wing. */
const small = (x: number, y: number, turn: number) =>
  moved(
    x,
    y,
    [-1, 1]
      .map((side) =>
        moved(
          0,
          0,
          lit('M8,-4 C24,-16 40,-18 52,-14 C44,-2 30,10 10,8Z', NIGHT, { depth: 3, line: 2.4 }) + line('M20,4 Q34,2 44,-8', BLUE, 3),
          [side, 1],
        ),
      )
      .join('') +
      lit(roundPath(0, 0, 15, 19), NIGHT, { depth: 4, line: 2.4 }) +
      oval(0, 9, 9, 8, WHITE) +
      ball(-5, -6, 3.4, cream) +
      ball(5, -6, 3.4, cream) +
      shape('M-3,-1 H3 L0,5Z', ORANGE),
    1,
    turn,
  );

/**
 * Half a sine wave makes the arch: the birds stand 92 apart at heights 300, 276, 266, 276, 300.
 * Their turn goes from -14 over 0 to 14 degrees, so each leans along the slope, rising on the left
 * and sinking on the right.
 */
const bridge = [0, 1, 2, 3, 4].map((at) => small(24 + at * 92, 300 - Math.round(34 * Math.sin((at * Math.PI) / 4)), (at - 2) * 7)).join('');

/** The river of stars that it crosses. */
const river = polygon([
  [-620, 170],
  [-60, -220],
  [200, -220],
  [-420, 170],
]);

/**
 * The river is laid behind at less than a quarter of full strength, so the colours of the sky show
 * through. Within the land the birds follow the specks, or dots of light would lie on their
 * feathers.
 */
export default {
  'bridge.jpg': feast({
    sky: ['#201460', '#5c3cb0', '#f08cc8'],
    behind: shape(river, '#c8b4ff', 'opacity=".22"'),
    land: specks(0, 220, 60, 11) + bridge,
    host: moved(0, 4, magpie, 1.08),
  }),
} satisfies Recipes;
