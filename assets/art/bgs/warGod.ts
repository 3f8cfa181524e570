/**
 * The war god's mountain: he looks over the clouds, and below him his arena burns. And the night in
 * which his altar stands.
 */

import {
  brazier,
  cloudSea,
  crystals,
  down,
  grounded,
  hill,
  line,
  moon,
  moved,
  oval,
  paints,
  pedestal,
  person,
  type Recipes,
  rays,
  rect,
  risen,
  shape,
  shine,
  sky,
  specks,
  stage,
  sun,
  things,
  times,
  warFlag,
} from '#art';

/**
 * Paints four scenes of the war god; these three numbers are the heights of the first three, which
 * are also raised by risen, while the last is a plain stage of 502. The altar and the lamps are
 * drawn around their own zero point and placed by moved, whereas ring takes its centre and half
 * its width and derives the rest. A half of 300 gives a ground 90 high to each side of its centre,
 * a red field of 228 by 66, and swords that reach 102 sideways and 30 up and down.
 */
const [HIGH, ALTAR, RING] = [1120, 426, 654];
/**
 * Used for the stage, the top of its sky and the raised part above it, so that no seam shows where
 * they meet; change it here for all three.
 */
const NIGHT = '#241a52';

/** The round ground of the arena, with the mark of two crossed swords. */
const ring = (x: number, y: number, half: number) =>
  oval(x, y + half * 0.14, half, half * 0.3, '#4a4468') +
  oval(x, y, half, half * 0.3, down('#c8c4d8', '#8c86a8'), 'stroke="#2b1a26" stroke-width="3"') +
  oval(x, y, half * 0.76, half * 0.22, down('#d84c44', '#8c2434'), 'stroke="#e5b04f" stroke-width="5"') +
  line(
    `M${x - half * 0.34},${y - half * 0.1} L${x + half * 0.34},${y + half * 0.1} M${x + half * 0.34},${y - half * 0.1} L${x - half * 0.34},${y + half * 0.1}`,
    '#f0b878',
    7,
    'opacity=".6"',
  );

/** Red stones in a golden ring. */
const altar =
  shine(0, -60, 150, '#ff9a5c', '90') +
  line('M0,-160 A78,78 0 1 1 -1,-160', '#5a3210', 20) +
  line('M0,-160 A78,78 0 1 1 -1,-160', '#e5b04f', 13) +
  pedestal(0, 0, 84) +
  moved(0, 0, crystals(1.1, paints.red, paints.orange));

/** The lanterns of the ranked season, the own one in the middle. */
const lamps =
  shine(0, -60, 170, '#a8c8ff', '90') +
  pedestal(0, 0, 84, paints.blue) +
  moved(-74, -96, things.gradeLantern(paints.silver), 0.9) +
  moved(74, -96, things.gradeLantern(paints.violet), 0.9) +
  moved(0, -76, things.gradeLantern(paints.gold), 1.5);

/**
 * In the city the god is painted before the clouds, and a plain band in the colour of the second
 * clouds hides the rest of him down to the hills. At the altar his sun and moon have their centres
 * above zero, at -106 and -116, so they need the raised part to be seen. The arena's crowd is
 * three rows of heads, 50 apart and 52 wide, so they overlap; each row shifts 16 to the left, and
 * 17 heads still cover the width. The last row ends at 360 + 24 = 384, where the floor begins.
 */
export default {
  'warGodCity.jpg': risen(
    stage(
      HIGH,
      '#2a1a44',
      sky(HIGH, '#3c2260', '#a04868 22%', '#f08a58 38%', '#ffc48c'),
      rays(375, 260, 520, '#ffe0a0', 20, 0.35) + sun(375, 250, 176, '#ffb070', '#ffe8b4'),
      moved(375, 706, person(1071, 2), 2.3),
      cloudSea(476, '#f8b898', 4, 1.2) + cloudSea(520, '#d88c94', 9, 1.3) + rect(0, 600, 750, 120, 0, '#d88c94'),
      hill(120, 570, 420, HIGH, '#8c4c78', true) + hill(640, 550, 420, HIGH, '#7c4472', true) + hill(375, 690, 620, HIGH, '#5c3468', true),
      moved(130, 640, altar) + moved(610, 620, lamps),
      shine(375, 960, 330, '#ffb060', 'a0') + ring(375, 980, 300),
      moved(96, 950, warFlag(paints.gold), 1.1) + moved(654, 950, warFlag(paints.gold), [-1.1, 1.1]),
      moved(130, 990, brazier(), 0.9) + moved(620, 990, brazier(), 0.9),
    ),
    '#3c2260',
  ),
  'warGodAltar.jpg': risen(
    stage(
      ALTAR,
      NIGHT,
      sky(ALTAR, NIGHT, '#5c3474 70%', '#84486c'),
      specks(0, 120, 30, 6),
      shine(516, -106, 240, '#ffb070', '80') + moon(516, -116, 146) + moved(516, 165, person(1071, 2), 1.55),
      cloudSea(44, '#6a4c90', 4) + cloudSea(84, '#54397c', 9),
      hill(120, 200, 260, ALTAR, '#3c2a60') + hill(620, 180, 280, ALTAR, '#362458') + hill(380, 230, 260, ALTAR, '#443068'),
      rect(0, 348, 750, 78, 0, down('#6c4c80', '#3a2858')) + rect(0, 346, 750, 5, 0, '#a078a8'),
    ),
    NIGHT,
  ),
  'warGodArena.jpg': risen(
    stage(
      RING,
      '#2a1640',
      sky(RING, '#2a1a58', '#6c3474 40%', '#c0606c 62%'),
      rays(375, 330, 460, '#ffd090', 18, 0.3) + shine(375, 300, 300, '#ffc890', '80'),
      times(3, (row) => times(17, (at) => oval(at * 50 - row * 16, 300 + row * 30, 26, 24, ['#5c346c', '#4a2a5c', '#3a204c'][row]!))) +
        rect(0, 384, 750, RING - 384, 0, down('#7a4470', '#2c1a44')),
      moved(84, 500, warFlag(paints.gold), 1.2) + moved(666, 500, warFlag(paints.gold), [-1.2, 1.2]),
      shine(375, 470, 300, '#ffb060', '80') + ring(375, 500, 270),
      moved(140, 510, brazier(), 0.9) + moved(610, 510, brazier(), 0.9) + grounded(375, 504, 70),
    ),
    '#2a1a58',
  ),
  'warGodBoss.jpg': stage(
    502,
    '#2a1030',
    sky(502, '#3c1a4c', '#a83c50 60%', '#f0985c'),
    rays(375, 250, 460, '#ffd890', 18, 0.35) + sun(375, 240, 130, '#ffb070', '#ffe4a8'),
    shape('M0,502 V400 Q90,350 190,404 T375,400 T560,404 T750,390 V502Z', '#5c2448'),
  ),
} satisfies Recipes;
