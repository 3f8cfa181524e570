/**
 * The feasts: a lion wakes among lanterns, and the beast of the new year comes to visit, a little
 * shy.
 */

import {
  ball,
  both,
  boxPath,
  disc,
  feast,
  gleam,
  line,
  lit,
  moon,
  moved,
  oval,
  type Paint,
  paints,
  paperLamp,
  polygon,
  type Recipes,
  rays,
  roofs,
  roundPath,
  shape,
  solid,
  spark,
  things,
  times,
  within,
  words,
} from '#art';

/**
 * Draws the lion and the beast out of shared parts, then sets them into two full feasts and two
 * low pictures without a host. Both animals stand with their feet at y 0 and grow upwards into
 * negative numbers, so a recipe can place them by their feet. Their strings run from back to
 * front: mane, ears, face, then muzzle and paws. Each feast and its low picture share the same
 * sky.
 */
const { gold, red, white, cream, jade } = paints;
/**
 * Light, middle, dark, like the other paints. The paws and the eyelids pick single tones by their
 * place, so the order must stay.
 */
const TEAL: Paint = ['#8ce0dc', '#38a4ac', '#1c6080'];
const TANGERINE: Paint = ['#fff0a0', '#ffb52c', '#c86c1c'];
const DARK = '#2b1c2c';

/** A ring of points around 0, 0. */
const star = (many: number, outer: number, inner: number, turn = 0) =>
  polygon(
    Array.from({ length: 2 * many }, (_, at) => {
      // Half a step between points: a star of 18 has 36 corners, 10 degrees apart. `turn` is in
      // radians.
      const angle = (at * Math.PI) / many + turn;
      // Even corners are tips and odd ones are notches. The count is always even, so the last
      // notch meets the first tip.
      const reach = at % 2 ? inner : outer;
      // Angle 0 points up and grows clockwise, because y runs downwards. For `star(18, 32, 26)`
      // the second corner is 26 away at 10 degrees, which rounds to 5, -26.
      return [Math.round(Math.sin(angle) * reach), Math.round(-Math.cos(angle) * reach)] as const;
    }),
  );

/** He looks to the left, where the event's name stands. */
const eye = (size: number) =>
  disc(0, 0, size, '#fffdf4', `stroke="${DARK}" stroke-width="3"`) +
  disc(-size * 0.22, 2, size * 0.66, '#b8601c') +
  disc(-size * 0.22, 8, size * 0.5, '#f09a3c') +
  disc(-size * 0.22, 1, size * 0.4, '#1c1014') +
  disc(-size * 0.42, -size * 0.3, size * 0.2, '#ffffff') +
  disc(0, size * 0.34, size * 0.1, '#ffffff');

/**
 * `half` is half the width at the foot, and the tip is 86 above `y`. The stripes run from -30 to
 * 30, wider than either horn, so they count on `inside` to cut them off at the outline.
 */
const horn = (y: number, half: number) =>
  moved(
    0,
    y,
    solid(`M0,-86 C${half * 0.5},-64 ${half},-34 ${half},0 Q${half / 2},8 0,8`, gold, {
      depth: 8,
      inside: [-20, -38, -56].map((at) => line(`M-30,${at} Q0,${at + 8} 30,${at}`, gold[2], 3)).join(''),
    }),
  );

/**
 * The whole paw is painted as a sole first, and the fur is laid over its upper part, so a pale
 * edge stays at the bottom. The fur is wider than the paw and has to be cut to it.
 */
const paw = (x: number, fur: Paint, sole: Paint) =>
  moved(
    x,
    0,
    lit('M-29,-16 C-32,-58 32,-58 29,-16 Q28,0 0,0 Q-28,0 -29,-16Z', sole, {
      depth: 5,
      inside: shape('M-40,-70 H40 V-26 Q0,-18 -40,-26Z', fur[1]) + oval(-8, -42, 14, 6, fur[0]),
    }) + line('M-9,-3 V-14 M10,-3 V-14', DARK, 3),
  );

// ---- the lion -----------------------------------------------------------------------------------

const pearls = times(7, (at) => ball((at - 3) * 22, -119 + (at % 2 ? 4 : 0) + Math.abs(at - 3) * -2, 8, at % 2 ? white : jade));

/**
 * The eyes are placed one by one rather than through `both`, since a mirrored eye would look the
 * other way. The golden lip comes after the mouth and hides its upper edge: the mouth begins at
 * -118, and the lip reaches down to -110. The pearls then lie on the lip.
 */
const lion =
  moved(0, -166, lit(star(26, 148, 118), cream, { depth: 9 })) +
  shape('M-50,-54 H50 L22,-10 L0,-26 L-22,-10Z', '#fff6e2', `stroke="${DARK}" stroke-width="3"`) +
  both(
    lit('M74,-256 C84,-286 108,-306 130,-304 C140,-270 130,-236 104,-214Z', red, {
      depth: 6,
      inside: shape('M88,-252 C96,-276 110,-288 122,-290 C126,-266 118,-244 104,-230Z', '#ffb0a0'),
    }) + ball(132, -308, 12, gold),
  ) +
  lit(roundPath(0, -162, 116, 114), red, {
    depth: 12,
    inside:
      both(oval(88, -116, 26, 18, '#ff9c78', 'opacity=".6"')) +
      // The mouth stands open from ear to ear.
      shape('M-72,-118 H72 C70,-70 44,-50 0,-50 C-44,-50 -70,-70 -72,-118Z', '#6c1026') +
      oval(0, -66, 40, 16, '#ff9484'),
  }) +
  both(line('M34,-262 Q92,-246 102,-190', '#ffc84a', 5)) +
  horn(-262, 20) +
  both(
    moved(48, -180, lit(star(18, 44, 35), white, { depth: 4, line: 2.6 })) +
      lit('M10,-210 C26,-236 58,-238 86,-204 C60,-220 34,-218 14,-204Z', gold, { depth: 3 }),
  ) +
  moved(-48, -180, eye(27)) +
  moved(48, -180, eye(27)) +
  moved(0, -240, lit(star(18, 32, 26), gold, { depth: 4, line: 2.6 })) +
  disc(0, -240, 19, '#8cc8f8', `stroke="${DARK}" stroke-width="2.6"`) +
  within(roundPath(0, -240, 17), line('M-14,-222 L12,-260', '#ffffff', 8, 'opacity=".7"')) +
  both(shape('M34,-112 l16,0 l-8,20Z', '#ffffff', `stroke="${DARK}" stroke-width="2"`)) +
  lit('M-92,-130 C-92,-152 -40,-150 0,-148 C40,-150 92,-152 92,-130 C90,-112 56,-110 0,-110 C-56,-110 -90,-112 -92,-130Z', gold, {
    depth: 6,
  }) +
  pearls +
  lit(roundPath(0, -149, 26, 16), red, { depth: 5 }) +
  gleam(-9, -155, 8, 4, -10) +
  paw(-58, red, white) +
  paw(58, red, white);

// ---- the beast of the new year ------------------------------------------------------------------

/** 拜: he has come to wish a good year. */
const card = moved(
  -74,
  -60,
  lit(boxPath(-33, -42, 66, 84, 4), red, { depth: 5 }) +
    line('M-33,-14 Q0,10 33,-14', '#ffc84a', 3) +
    disc(0, -4, 15, gold[1], `stroke="${DARK}" stroke-width="2.4"`) +
    moved(0, -4, words('拜', 22, { fill: '#a81e28', edge: '#ffe9b0', width: 0, block: true })),
  1,
  -7,
);

const curl = line('M0,0 C-12,2 -12,-14 0,-14 C16,-14 16,8 0,9 C-10,10 -18,4 -18,-4', '#ffdc78', 4);

/**
 * The mane's turn of .24 is nearly half the way from one tip to the next, so a notch stands at the
 * top and both sides match. The lid is cut to the eye's own radius of 28, so the two numbers must
 * change together. The card is drawn before the paws: its middle is at -74, halfway between the
 * paws at -106 and -42, which therefore overlap its edges and hold it.
 */
const shyBeast =
  moved(0, -186, lit(star(13, 172, 128, 0.24), TANGERINE, { depth: 10 })) +
  lit('M-142,0 C-146,-70 -108,-104 0,-104 C108,-104 146,-70 142,0Z', TEAL, { depth: 10 }) +
  both(
    lit('M84,-252 C92,-284 118,-300 146,-298 C150,-262 140,-232 112,-212Z', TEAL, {
      depth: 6,
      inside: shape('M96,-248 C104,-270 118,-282 134,-284 C136,-258 128,-238 114,-226Z', '#ff9cb0'),
    }) +
      // Cotton against the crackers.
      ball(117, -254, 16, white),
  ) +
  lit(roundPath(0, -164, 127, 111), TEAL, {
    depth: 12,
    inside: shape('M-22,-270 H22 C20,-244 10,-226 0,-212 C-10,-226 -20,-244 -22,-270Z', '#ffc84a'),
  }) +
  horn(-264, 24) +
  both(lit('M18,-212 C28,-236 52,-238 84,-202 C60,-216 40,-216 22,-206Z', TANGERINE, { depth: 3 }) + moved(92, -126, curl)) +
  [-48, 48]
    .map((x) =>
      moved(
        x,
        -176,
        eye(28) +
          // Half closed: he isn't sure that he is welcome.
          within(roundPath(0, 0, 28), shape('M-30,-30 H30 V-12 Q0,-22 -30,-10Z', TEAL[2])) +
          line('M-27,-10 Q0,-22 27,-12', DARK, 3),
      ),
    )
    .join('') +
  lit('M0,-132 C40,-134 78,-118 78,-92 C76,-68 40,-66 0,-66 C-40,-66 -76,-68 -78,-92 C-78,-118 -40,-134 0,-132Z', cream, { depth: 6 }) +
  lit('M-46,-98 Q0,-90 52,-102 C46,-78 28,-70 0,-70 C-26,-70 -42,-80 -46,-98Z', ['#8c2430', '#7a1c2c', '#5a1020'], {
    depth: 3,
    inside: oval(0, -72, 22, 9, '#f08a8a'),
  }) +
  both(shape('M30,-97 l13,-2 l-4,15Z', '#ffffff')) +
  lit(roundPath(0, -131, 28, 17), red, { depth: 5 }) +
  gleam(-10, -137, 9, 5, -10) +
  card +
  paw(-106, TEAL, cream) +
  paw(-42, TEAL, cream) +
  paw(90, TEAL, cream);

// ---- what hangs there ---------------------------------------------------------------------------

const luck =
  line('M0,0 V14', '#ffd070', 3) +
  moved(
    0,
    50,
    moved(0, 0, lit(boxPath(-27, -27, 54, 54, 3), red, { depth: 5, over: line(boxPath(-21, -21, 42, 42), '#ffc84a', 2) }), 1, 45),
  ) +
  moved(0, 50, words('福', 36, { fill: '#ffe08c', edge: '#8c1a24', width: 1 }));
/**
 * Lowered by 52, so that 0, 0 is the point it hangs from, as with `luck`.
 */
const bangers = moved(0, 52, things.crackers(), 0.9);

/**
 * Twelve spokes, 30 degrees apart, make the full circle. They start at .3 of `size`, so for 30
 * they run from 9 to 30 and leave a gap around the spark.
 */
const firework = (x: number, y: number, size: number, color: string) =>
  moved(
    x,
    y,
    times(12, (at) => moved(0, 0, line(`M0,${-size * 0.3} V${-size}`, color, 3) + disc(0, -size, 3, '#fff6d8'), 1, at * 30)) +
      spark(0, 0, 7, '#fff6d8'),
  );

const red3 = (size: number) => paperLamp(size, ['#ffb070', '#e8402c', '#8c1420']);
const lamps = [red3(22), red3(27), red3(22), red3(26)];
/**
 * The far row stands 30 higher and is painted first, so the near one covers its foot.
 */
const street = (high: number, far: string, near: string) => roofs(high - 30, 90, far, 9) + roofs(high, 80, near, 4);

const LANTERNS: [string, string, string] = ['#22124c', '#5c2070', '#c8405c'];
const SPRING: [string, string, string] = ['#94101f', '#d8302c', '#ff9a54'];
/** Of passes, where somebody else stands in front of it. */
const PASS_HIGH = 360;

/**
 * In the low pictures nothing hangs and nobody stands. Their single lamp or string of crackers is
 * part of `behind`, and so is placed from its centre.
 */
export default {
  'lanterns.jpg': feast({
    sky: LANTERNS,
    behind: moon(0, 0, 158, '#ffd08a') + firework(-204, -70, 30, '#ff9c5c'),
    hung: lamps,
    host: moved(0, 0, lion, 0.98, 3),
  }),
  'spring.jpg': feast({
    sky: SPRING,
    behind: disc(0, 0, 158, '#ffc05c') + firework(-204, -70, 30, '#ffe08c'),
    land: street(370, '#a01c28', '#70101f'),
    hung: [luck, bangers, luck, bangers],
    host: moved(0, 0, shyBeast, 0.98, 2),
  }),
  'lanterns_pass.jpg': feast({
    low: true,
    high: PASS_HIGH,
    sky: LANTERNS,
    hung: [],
    host: '',
    behind: rays(0, 0, 330, '#ffb8e8', 18, 0.4) + moved(-96, -172, red3(24)),
  }),
  'spring_pass.jpg': feast({
    low: true,
    high: PASS_HIGH,
    sky: SPRING,
    hung: [],
    host: '',
    behind: rays(0, 0, 330, '#ffe9a0', 18, 0.5) + moved(-112, -172, bangers),
    land: street(PASS_HIGH, '#a01c28', '#70101f'),
  }),
} satisfies Recipes;
