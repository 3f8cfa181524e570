/**
 * The city's ground in four layers that move past each other. All are drawn for one map of 2000 x
 * 1704 pixels; the numbers in their names are where on it they begin.
 */

import { oldPine } from './brushes';
import { hall } from './buildings';
import { chance, cloud, hills, mist, orb, peaks, stars, strewn } from './land';
import { across, down, glow } from './paint';
import { disc, faded, line, moved, oval, type Picture, picture, rect, shape } from './picture';

/**
 * Paints the city as strings of shapes in which a later part covers an earlier one, so the order
 * of joining decides what stands in front. Four layers grow wider towards the viewer, from 900 to
 * 2000 pixels, and each reaches below the start of the next; the nearest ends at 800 + 904 = 1704,
 * the foot of the map. Clouds, a crane, a lantern and a floating rock are pictures of their own.
 * Scattered things get their places from one helper, and their variation comes from generators
 * started with fixed or passed seeds, so a changed seed or an added draw shifts what follows.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/** Something at regular places across a layer, none exactly like the other. */
function along(
  width: number,
  many: number,
  seed: number,
  draw: (x: number, i: number, chance: number) => string,
): string {
  // One generator serves the whole row, so the places and the luck of later things depend on how
  // many numbers were drawn before them.
  const next = chance(seed);
  // Each thing stays in the middle three fifths of its own share of the width. With 9 things on
  // 900 pixels the first lies between 20 and 80, the second between 120 and 180, so they come in
  // order from left to right. The place takes the first number, the luck passed to the drawing
  // takes the second.
  return Array.from({ length: many }, (_, at) =>
    draw(round(((at + 0.2 + next() * 0.6) / many) * width), at, next()),
  ).join('');
}

// ---- what grows and lies about -----------------------------------------------------------------

/** A tree in blossom, rooted at the point 0, 0. */
function blossoms(size: number, seed: number, tones = ['#b5597f', '#e58aa6', '#ffc4d0']): string {
  // The tufts are worked out once and drawn three times, so that shadow, colour and light fall on
  // the same places.
  const next = chance(seed);
  const tufts = Array.from({ length: 11 }, (_, at) => {
    const turn = (at / 11) * Math.PI * 2 + next();
    // Tufts 0, 3, 6 and 9 fill the middle and draw no number here; the others form the rim. At
    // size 100 these are 20 to 34 away, which the factors below stretch to at most 46 sideways and
    // flatten to 27 up or down, around a point 74 above the root.
    const away = at % 3 ? size * (0.2 + next() * 0.14) : size * 0.06;
    return [Math.cos(turn) * away * 1.35, -size * 0.74 + Math.sin(turn) * away * 0.8] as const;
  });
  // The three calls go from deep to light with shrinking discs: the first is moved down, the last
  // up and to the left, which makes the light seem to come from there. This needs three tones in
  // that order.
  const crown = (color: string, radius: number, dx: number, dy: number) =>
    tufts.map(([x, y]) => disc(round(x + dx), round(y + dy), round(size * radius), color)).join('');
  // Boughs leave the trunk at about a third of the size and end among the tufts, which are drawn
  // later and hide their tips.
  const bough = (x: number, y: number) =>
    line(`M0,${-size * 0.34} Q${x * 0.3},${-size * 0.5} ${x},${y}`, '#4a2c38', size * 0.035);
  return (
    line(
      `M${-size * 0.05},0 C${size * 0.04},${-size * 0.2} ${-size * 0.07},${-size * 0.3} 0,${-size * 0.6}`,
      '#4a2c38',
      size * 0.075,
    ) +
    bough(-size * 0.26, -size * 0.62) +
    bough(size * 0.27, -size * 0.66) +
    crown(tones[0]!, 0.155, 0, size * 0.05) +
    crown(tones[1]!, 0.14, 0, 0) +
    crown(tones[2]!, 0.07, -size * 0.04, -size * 0.06)
  );
}

/** A round bush at the point 0, 0. */
const bush = (size: number, light: string, deep: string) =>
  [-0.5, 0.5, 0].map((x) => disc(x * size, -size * (x ? 0.26 : 0.42), size * 0.42, deep)).join('') +
  [-0.52, 0.44, -0.05]
    .map((x) => disc(x * size, -size * (Math.abs(x) > 0.3 ? 0.34 : 0.54), size * 0.27, light))
    .join('');

/** A lamp of stone with a light in it. */
const lamp = (size: number) =>
  disc(0, -size * 0.62, size * 0.9, glow('#ffd98a70', '#ffd98a00')) +
  shape(
    `M${-size * 0.2},0 H${size * 0.2} L${size * 0.1},${-size * 0.16} V${-size * 0.42} H${-size * 0.1} V${-size * 0.16}Z`,
    across('#d3d6e4', '#868aa6'),
    'stroke="#2a2130" stroke-width="2.5" stroke-linejoin="round"',
  ) +
  rect(
    -size * 0.17,
    -size * 0.72,
    size * 0.34,
    size * 0.3,
    2,
    down('#fff3c2', '#ffb64a'),
    'stroke="#2a2130" stroke-width="2.5"',
  ) +
  shape(
    `M${-size * 0.32},${-size * 0.7} Q0,${-size * 0.8} ${size * 0.32},${-size * 0.7} Q${size * 0.1},${-size * 0.92} 0,${-size} Q${-size * 0.1},${-size * 0.92} ${-size * 0.32},${-size * 0.7}Z`,
    across('#b9bdd2', '#6f7390'),
    'stroke="#2a2130" stroke-width="2.5" stroke-linejoin="round"',
  );

/** Leaves of a lotus on the water, one of them with its flower. */
function lotus(size: number, hasFlower: boolean): string {
  // The dark oval lies 2 lower and is slightly taller, so a thin shadow stays visible below the
  // leaf. The width given is half of the leaf's.
  const leaf = (x: number, y: number, wide: number) =>
    oval(x, y + 2, wide, wide * 0.36, '#12353c', 'opacity=".5"') +
    oval(x, y, wide, wide * 0.34, down('#7cc09a', '#3c8272')) +
    line(`M${x},${y} l${wide * 0.8},${wide * 0.1}`, '#2c6660', 2, 'opacity=".7"');
  // The petal points up from 0, 0 and is turned in degrees around that point, so all petals of a
  // flower meet there.
  const petal = (turn: number, color: string) =>
    `<path d="M0,0 Q${-size * 0.14},${-size * 0.2} 0,${-size * 0.46} Q${size * 0.14},${-size * 0.2} 0,0Z" transform="rotate(${turn})" fill="${color}"/>`;
  // The outer petals come first and the upright one last, so that each inner pair overlaps the one
  // behind it.
  const flower =
    [-72, 72, -44, 44].map((turn) => petal(turn, '#e98aa8')).join('') +
    [-22, 22, 0].map((turn) => petal(turn, down('#fff0f2', '#ffb3c6'))).join('');
  return (
    leaf(-size * 0.5, size * 0.1, size * 0.5) +
    leaf(size * 0.46, -size * 0.02, size * 0.4) +
    leaf(0, size * 0.26, size * 0.56) +
    (hasFlower ? moved(size * 0.06, size * 0.2, flower) : '')
  );
}

/** Stone posts and rails along a path. */
function balustrade(width: number, y: number, apart = 100): string {
  // The given y is the foot of the post; with the ball on it, it reaches 60 higher.
  const post = (x: number) =>
    rect(
      x - 8,
      y - 46,
      16,
      46,
      3,
      across('#f3f1ee', '#a9adc4'),
      'stroke="#2a2130" stroke-width="2.5"',
    ) + disc(x, y - 51, 9, across('#f8f6f2', '#b4b8cc'), 'stroke="#2a2130" stroke-width="2.5"');
  // A panel fills the gap to the next post: with posts 16 wide and 100 apart it runs from 8 to 92.
  // The distance must therefore be more than 16.
  const panel = (x: number) =>
    rect(
      x + 8,
      y - 36,
      apart - 16,
      9,
      2,
      down('#f0eeec', '#b4b8cc'),
      'stroke="#2a2130" stroke-width="2.2"',
    ) +
    rect(
      x + 8,
      y - 22,
      apart - 16,
      20,
      2,
      down('#dcdde6', '#9296b2'),
      'stroke="#2a2130" stroke-width="2.2"',
    ) +
    oval(x + apart / 2, y - 12, apart * 0.2, 5, '#6f7390', 'opacity=".6"');
  // Rounding up and adding one puts a post on or beyond the right edge: a width of 2000 gives 21
  // posts from 0 to 2000, a width of 2050 gives 22, the last at 2100.
  const places = Array.from({ length: Math.ceil(width / apart) + 1 }, (_, at) => at * apart);
  return places.map(panel).join('') + places.map(post).join('');
}

/** A long thin cloud at the point 0, 0. */
const streak = (size: number, color: string) =>
  oval(0, 0, size * 0.5, size * 0.022, color) +
  oval(-size * 0.16, -size * 0.03, size * 0.26, size * 0.024, color) +
  oval(size * 0.2, size * 0.03, size * 0.24, size * 0.018, color);

/** A cloud with curls, which drifts through the sky. */
export function drifting(width: number, color = '#f7b9bc', light = '#ffd9cf'): Picture {
  const height = width * 0.42;
  // Places are shares of the width and the height, but the radius is a share of the width alone,
  // which keeps the puffs round.
  const puff = (x: number, y: number, radius: number, fill: string) =>
    disc(round(x * width), round(y * height), round(radius * width), fill);
  // Three quarters of a circle around the given point, then a half circle of about half the radius
  // that winds inwards. At size 20 the second has a radius of 11 and ends 2 above the point.
  const curl = (x: number, y: number, size: number) =>
    line(
      `M${round(x * width - size)},${round(y * height)} a${size},${size} 0 1 1 ${size},${size} a${round(size * 0.55)},${round(size * 0.55)} 0 0 1 0,${round(-size * 1.1)}`,
      '#e58f9e',
      3,
      'opacity=".5"',
    );
  // Each entry is x, y and radius. The third almost touches the upper edge: at a width of 100 its
  // middle is 16.8 down and its radius 16.5, so it can hardly grow or rise.
  const puffs: [number, number, number][] = [
    [0.2, 0.66, 0.1],
    [0.36, 0.48, 0.15],
    [0.56, 0.4, 0.165],
    [0.74, 0.56, 0.125],
    [0.87, 0.7, 0.08],
  ];
  // The bar joins the puffs into one flat base. The lighter puffs, smaller and a little higher,
  // must follow it or it would cover part of them.
  return picture(
    width,
    height,
    puffs.map(([x, y, radius]) => puff(x, y, radius, color)).join('') +
      rect(width * 0.06, height * 0.72, width * 0.9, height * 0.2, height * 0.1, color) +
      puffs.map(([x, y, radius]) => puff(x - 0.01, y - 0.03, radius * 0.74, light)).join('') +
      curl(0.38, 0.6, width * 0.05) +
      curl(0.62, 0.55, width * 0.062),
  );
}

/** A crane in flight, seen from the side; it beats its wings when it is squeezed. */
export const crane = (): Picture =>
  picture(
    96,
    60,
    shape('M40,30 Q26,6 2,2 Q14,16 24,32Z', down('#ffffff', '#e9dfee')) +
      shape('M2,2 Q10,6 16,12 Q12,12 9,13Z', '#3a3052') +
      shape('M46,31 Q52,8 78,0 Q68,18 58,34Z', down('#fffdfa', '#efe6ee')) +
      shape('M78,0 Q70,5 64,11 Q70,11 73,10Z', '#3a3052') +
      shape('M18,34 Q38,24 62,30 Q76,32 88,25 Q80,36 64,37 Q38,44 18,34Z', '#fffaf6') +
      line('M18,35 L2,42', '#3a3052', 2.5) +
      line('M86,27 L95,25', '#d9902e', 2.5) +
      disc(85, 26, 2.6, '#c8323a'),
  );

/** A paper lantern that rises by the heat of its flame. */
export const skyLantern = (): Picture =>
  picture(
    60,
    70,
    disc(30, 34, 30, glow('#ffca6a90', '#ffca6a00')) +
      shape('M16,16 Q30,4 44,16 L41,50 Q30,55 19,50Z', down('#ff9a4e', '#ffd27a 60%', '#fff2b8')) +
      line('M24,10 L25,51 M36,10 L35,51', '#c85a2a', 1.5, 'opacity=".6"') +
      oval(30, 50, 11, 3, '#a8482a'),
  );

// ---- the layers --------------------------------------------------------------------------------

/** From -30 on: the evening sky, and peaks so far that they are hardly there. */
export const citySky = (width = 900, height = 1000): Picture =>
  picture(
    width,
    height,
    rect(
      0,
      0,
      width,
      height,
      0,
      down('#232a5c', '#4d4a8c 24%', '#96659c 44%', '#e08f94 60%', '#f9c39a 74%', '#fbdcb0 84%'),
    ) +
      stars(width, 430, 5, 90) +
      orb(width * 0.56, 500, 92, glow('#fffdf2', '#ffeecb 70%', '#ffe2b0'), '#ffdfae') +
      along(width, 9, 8, (x, at, luck) =>
        moved(x, 250 + at * 44, faded(0.1 + luck * 0.16, streak(260 + luck * 220, '#ffc9b8'))),
      ) +
      faded(0.75, peaks(width, 860, 400, '#a982ac', '#f5c3a2', 21, 7)) +
      mist(width, 640, 240, '#fbd2ac'),
  );

/** From 370 on: peaks over a sea of clouds. */
export function cityFar(width = 1200, height = 520): Picture {
  // Roofs, clouds and mist are all placed from this line, so changing it moves them together.
  const foot = 400;
  // The halls have 2, 3, 4, 2 and 3 floors and stand in turn at y 386 and 396, so that they form
  // no even row.
  const roofs = along(width, 5, 12, (x, i) =>
    moved(
      x,
      foot - 14 + (i % 2) * 10,
      hall({ width: 70, floors: 2 + (i % 3), tall: 24, roof: 'purple', taper: 0.84 }),
      0.62,
    ),
  );
  // The same luck lowers a cloud and enlarges it, so the lower ones, which seem nearer, are also
  // bigger: up to 26 down and from 0.8 to 1.3 of the size.
  const sea = (y: number, color: string, seed: number, size: number) =>
    along(width, 9, seed, (x, at, luck) =>
      moved(x, y + luck * 26, cloud(size * (0.8 + luck * 0.5), color, at + seed)),
    );
  return picture(
    width,
    height,
    // Where the mist is thick the sky behind it ends.
    rect(0, 330, width, height - 330, 0, down('#f6bf9e', '#fbd2ac')) +
      peaks(width, foot + 40, 390, '#6d5c98', '#dc9ca0', 33, 9) +
      mist(width, foot - 190, 240, '#f0b8a0') +
      faded(0.9, roofs) +
      faded(0.8, sea(foot + 10, '#f7c9b0', 3, 230)) +
      sea(foot + 56, '#fbdcc4', 7, 260) +
      rect(0, foot + 46, width, height - foot - 46, 0, down('#fbdcc4', '#c9a0a8')),
  );
}

/** From 564 on: a wooded terrace for the houses behind. */
export function cityMiddle(width = 1600, height = 430): Picture {
  // The ground begins near here; the space above it is for the crowns of the trees.
  const top = 170;
  // Trees 1, 5, 9, 13 and 17 blossom, the other sixteen are pines. They are rooted at 196 to 206,
  // and the hills drawn after them start from 184, so that the ground covers their feet.
  const trees = along(width, 21, 9, (x, i, luck) =>
    moved(
      x,
      top + 26 + luck * 10,
      i % 4 === 1
        ? blossoms(116 + luck * 30, i + 2, ['#8c4a78', '#b8698f', '#dd93a9'])
        : oldPine(130 + luck * 50, ['#8cb4b0', '#5c8a8e', '#2f5266'], '#3a2830', i + 4),
    ),
  );
  const wall = 266;
  // The stones take four rows in turn, at y 280, 302, 324 and 346. Two in the same row are four
  // shares apart, at least 60 pixels on a width of 1600, so stones 34 wide do not overlap.
  const stones = along(width, 90, 18, (x, at) =>
    rect(x, wall + 14 + (at % 4) * 22, 34, 13, 4, '#3b4668', 'opacity=".35"'),
  );
  return picture(
    width,
    height,
    trees +
      hills(width, height, top + 14, 12, down('#5f8c88', '#35606c'), 41) +
      strewn(width, top + 40, wall - 12, '#93c0a8', '#274a58', 42, 70) +
      rect(0, wall, width, height - wall, 0, down('#77809f', '#424b70 60%')) +
      stones +
      rect(
        0,
        wall - 6,
        width,
        13,
        4,
        down('#c9cddc', '#8489a6'),
        'stroke="#2a2130" stroke-width="2.5"',
      ),
  );
}

/** From 800 on: the square with its road, and a pond in front of it. */
export function cityNear(width = 2000, height = 904): Picture {
  // These three lines divide the picture into green, road and pond. They must increase in this
  // order and stay below the height, as the heights of road and water are their differences.
  const top = 170;
  const road = 336;
  const water = 502;
  const trees = along(width, 15, 27, (x, i, luck) =>
    moved(
      x,
      top + 30 + luck * 14,
      i % 3 === 2
        ? oldPine(136 + luck * 30, ['#94c4a8', '#5f9a86', '#2a5a5a'], '#3a2830', i + 1)
        : blossoms(112 + luck * 30, i + 11),
    ),
  );
  // Bushes 0, 5, 10, 15, 20 and 25 are pink, the rest green; both colours use the same test and so
  // stay matched.
  const bushes = along(width, 26, 31, (x, i, luck) =>
    moved(
      x,
      top + 52 + luck * 26,
      bush(30 + luck * 20, i % 5 ? '#74b08c' : '#e58aa6', i % 5 ? '#2f6a5c' : '#a84c74'),
    ),
  );
  // The rows are 33 apart and the slabs 29 high, which leaves joints of 4, the same as between
  // slabs 76 wide at steps of 80. The last row ends at 480, above the kerb at 494.
  const slabs = [0, 1, 2, 3].map((row) =>
    Array.from({ length: 26 }, (_, at) => {
      // Odd rows are moved by half a step, so that joints do not meet. Even rows run from -20 to
      // 2056; a wider picture would need more than 26 slabs.
      const x = at * 80 + (row % 2) * 40 - 20;
      return rect(
        x,
        road + 16 + row * 33,
        76,
        29,
        6,
        row % 2 ? '#e2cda4' : '#d7bf95',
        'opacity=".75"',
      );
    }).join(''),
  );
  // Eleven lines are used in turn, from y 528 to 868. The opacity is rounded to one decimal and so
  // takes one of four steps from 0.1 to 0.4.
  const ripples = along(width, 70, 44, (x, at, luck) =>
    line(
      `M${x},${water + 26 + (at % 11) * 34} h${40 + luck * 90}`,
      at % 3 ? '#8fc3cc' : '#ffd9b4',
      3,
      `opacity="${round(0.12 + luck * 0.25)}"`,
    ),
  );
  // Each of the four rows is 84 lower and its leaves 9 bigger, as they are nearer. Flowers go to
  // even numbers, which fall in the first and third rows.
  const leaves = along(width, 19, 51, (x, i, luck) =>
    moved(
      x,
      water + 44 + (i % 4) * 84 + luck * 20,
      lotus(46 + (i % 4) * 9 + luck * 12, i % 2 === 0),
    ),
  );
  // Road and water cover the lower part of what comes before them. The kerb follows the ripples
  // and leaves to close the edge of the pond, and the railing and lamps come last because they
  // stand in front of the road.
  return picture(
    width,
    height,
    trees +
      hills(width, water, top, 16, down('#79ab85', '#3f7a6c'), 51) +
      bushes +
      strewn(width, top + 70, road - 10, '#a9d2a4', '#2f5c54', 52, 130) +
      rect(0, road, width, water - road, 0, down('#c9ae82', '#a88b62')) +
      slabs.join('') +
      line(`M0,${road} H${width}`, '#6b5340', 5) +
      rect(0, road + 2, width, 9, 0, down('#f4e6c6', '#cdb084')) +
      rect(0, water, width, height - water, 0, down('#4f93a2', '#2c6680 30%', '#143448')) +
      rect(0, water, width, 60, 0, down('#ffd0a060', '#ffd0a000')) +
      ripples +
      leaves +
      rect(
        0,
        water - 8,
        width,
        18,
        0,
        down('#b9bdd0', '#686d8c'),
        'stroke="#2a2130" stroke-width="2.5"',
      ) +
      balustrade(width, water - 6) +
      along(width, 7, 60, (x) => moved(x, water - 2, lamp(74))),
  );
}

/**
 * A rock that floats in the sky and carries a house on its grass; the middle of that is at 50, 24
 * percent.
 */
export function isle(width = 320, seed = 1): Picture {
  const height = width * 0.66;
  const next = chance(seed);
  const half = width / 2;
  // The line where rock and grass meet; rocks, waterfalls and turf are all measured from it.
  const ground = height * 0.24;
  // The points must go from left to right, since their pieces form one continuous outline, and
  // stay between 0 and 1, where the sine is positive and its power a real number.
  const rocks = [0.08, 0.2, 0.34, 0.5, 0.64, 0.8, 0.92].map((x) => {
    // Deepest in the middle and about a third of that at x 0.08. The longest tip reaches at most
    // 0.24 + 0.52 + 0.24 = 1 of the height, just the lower edge of the picture.
    const deep = Math.sin(x * Math.PI) ** 0.8 * height * (0.52 + next() * 0.24);
    // One curve goes down to the tip, the next climbs back to less than half its depth, which
    // makes the jagged teeth.
    return `Q${round((x - 0.05) * width)},${round(ground + deep * 0.5)} ${round(x * width)},${round(ground + deep)} Q${round((x + 0.035) * width)},${round(ground + deep * 0.6)} ${round((x + 0.06) * width)},${round(ground + deep * 0.46)}`;
  });
  // T mirrors the first curve, so the hill is even on both sides. Its top is at 0.04 of the
  // height. The path stays open, and the turf below adds the front edge and closes it.
  const edge = (y: number) =>
    `M4,${y} Q${half * 0.3},${y - height * 0.2} ${half},${y - height * 0.2} T${width - 4},${y}`;
  // It fades to nothing at its foot. The turf is drawn later and covers its upper end, so the
  // water seems to come from under the grass.
  const fall = (x: number, wide: number, long: number) =>
    rect(x, ground + 6, wide, long, wide / 2, down('#e8fbff', '#bfe6f0c0 50%', '#ffffff00')) +
    line(`M${x + wide * 0.4},${ground + 12} v${long * 0.5}`, '#ffffff', 2, 'opacity=".7"');
  // The cracks are spread over 80 pixels less than the width and moved by 40, which keeps both
  // thin ends free. Cracks and tufts use seeds derived from the given one, so a single number sets
  // the look of the rock.
  return picture(
    width,
    height,
    shape(
      `M6,${ground} ${rocks.join(' ')} Q${width - 12},${ground + 20} ${width - 6},${ground}Z`,
      down('#8d82a8', '#5a4f80 50%', '#3a3262'),
      'stroke="#2a2130" stroke-width="3" stroke-linejoin="round"',
    ) +
      along(width - 80, 8, seed + 3, (x, at, luck) =>
        line(
          `M${x + 40},${ground + 16 + (at % 3) * 18} l${8 + luck * 10},${20 + luck * 20}`,
          '#2a2130',
          2.5,
          'opacity=".35"',
        ),
      ) +
      fall(width * 0.2, 15, height * 0.62) +
      fall(width * 0.78, 10, height * 0.46) +
      shape(
        `${edge(ground)} Q${width * 0.8},${ground + height * 0.16} ${half},${ground + height * 0.15} T4,${ground}Z`,
        down('#9ccf9a', '#4f8c7c'),
        'stroke="#2a2130" stroke-width="3"',
      ) +
      strewn(width - 60, ground - 8, ground + height * 0.08, '#c9ecb4', '#35685e', seed + 5, 12),
  );
}
