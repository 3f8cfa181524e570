/**
 * The islands of the guild war: each kind in the season of the guild that holds it, or bare as long
 * as nobody does.
 */

import {
  crown,
  disc,
  down,
  line,
  lit,
  mix,
  moon,
  moved,
  oval,
  type Paint,
  type Picture,
  type Point,
  paints,
  paperLamp,
  picture,
  polygon,
  type Recipes,
  rect,
  shape,
  shine,
  skillMotifs,
  spark,
} from '#art';

/**
 * Draws everything while the module loads and hands it out by name in one object. A season gives
 * the colours, a function such as harbour or mine puts a scene together from trees, towers and
 * cottages, and island lays soil, scene and flag over one another in a picture. Drawings are
 * strings of SVG joined with +, so what comes later covers what came before. The rings of light
 * trace the outline of the ground again, and the view of home reuses the harbour with its soil and
 * flag.
 */
const INK = '#2c2340';

/**
 * The paints run from light to dark, and the drawings pick tones by place: a tower has roof[1] on
 * its left side and the darker roof[2] on its right. The roof paint also colours the cloth of the
 * flag.
 */
interface Season {
  ground: Paint;
  roof: Paint;
  leaf: Paint;
  shore: string;
  /** What is on its flag, around the point 0, 0. */
  emblem?: string;
}

/**
 * Has to stand above the seasons, because their emblems are drawn with it as soon as the list is
 * built.
 */
const white = '#ffffff';
/**
 * The place in this list becomes the last number in a picture's name, so a new season belongs at
 * the end. The first is the bare one and has no emblem, and the view of home takes the second by
 * its index.
 */
const seasons: readonly Season[] = [
  {
    ground: ['#f0ece0', '#d2cec4', '#9c98a0'],
    roof: ['#e4e0dc', '#a8a6ac', '#6c6a7c'],
    leaf: ['#dce4dc', '#a4b4ac', '#6c8084'],
    shore: '#d8e8e8',
  },
  {
    ground: ['#fbc8a6', '#eba282', '#bc6c54'],
    roof: ['#ff8a6c', '#d8443c', '#861c2c'],
    leaf: ['#ff9c74', '#d84c3c', '#8a2430'],
    shore: '#e0443a',
    emblem: spark(0, 0, 8),
  },
  {
    ground: ['#cdf0a8', '#9cd47c', '#64a45c'],
    roof: ['#8cdc98', '#3ca468', '#1c6048'],
    leaf: ['#a4e088', '#4ca45c', '#22644c'],
    shore: '#3cb46c',
    emblem: shape('M0,-9 L7,1 H3 L8,8 H-8 L-3,1 H-7Z', white),
  },
  {
    ground: ['#e6d4fa', '#c2a8ea', '#8a6cbc'],
    roof: ['#c8a4f4', '#8a58cc', '#4c2884'],
    leaf: ['#d8b0f8', '#a06cdc', '#5c3494'],
    shore: '#9258dc',
    emblem: shape('M3,-8 A8,8 0 1 0 3,8 A10,10 0 0 1 3,-8Z', white),
  },
  {
    ground: ['#fff0b8', '#f2d084', '#c09450'],
    roof: ['#ffe08c', '#e0a438', '#94601c'],
    leaf: ['#ffe494', '#e4ac3c', '#a06c20'],
    shore: '#f0b43c',
    emblem: shape('M0,-8 L8,7 H-8Z', white),
  },
];

// ---- the ground ---------------------------------------------------------------------------------

const rim =
  'M-67,-5 L-51,-26 Q-43,-36 -26,-37 L26,-38 Q42,-37 51,-28 L67,-7 Q72,3 64,12 L41,30 Q32,37 16,37 L-22,36 Q-35,35 -45,28 L-65,11 Q-72,4 -67,-5Z';
/**
 * The cliff below the rim. Its upper edge repeats the lower curve of the rim point by point, and
 * its lower edge is the same curve 14 or 15 further down, so a change to one path needs the same
 * change in the other.
 */
const stem =
  'M-71,2 L-66,11 L-45,28 Q-35,35 -22,36 L16,37 Q32,37 41,30 L64,12 L71,2 V16 L64,26 L41,45 Q32,52 16,52 L-22,51 Q-35,50 -45,43 L-66,25 L-71,16Z';

/**
 * The rim once more, enlarged and filled. The shift by 9 and the extra 1.06 in height make room
 * for the cliff, which hangs below the rim; the rings of light use the same two numbers to follow
 * the shore.
 */
const around = (scale: number, fill: string, more = '') => moved(0, 9, shape(rim, fill, more), [scale, scale * 1.06]);

/**
 * From the water up: shadow, shore, foam and shallows are the same outline at falling sizes, so of
 * the shore just the band between 1.21 and 1.15 stays in sight. The rim comes after the cliff and
 * its cracks and hides the seam where they meet.
 */
const soil = ({ ground, shore }: Season) =>
  around(1.3, '#123c5c', 'opacity=".22"') +
  around(1.21, shore) +
  around(1.15, '#eafcff') +
  around(1.08, '#9cdce4') +
  lit(stem, ['#a8807c', '#865c64', '#543848'], { depth: 6 }) +
  line('M-50,30 V38 M-20,40 V48 M8,41 V49 M38,36 V44 M58,20 V28', INK, 1.6, 'opacity=".5"') +
  lit(rim, ground, { depth: 5 }) +
  line('M-40,12 l3,5 l3,-6 M-10,25 l3,5 l3,-6 M24,22 l3,5 l3,-6 M44,4 l3,5 l3,-6', ground[2], 2, 'opacity=".7"');

/**
 * The foot of the trunk is at x, y. Dark shapes a little larger lie beneath and serve as the
 * outline: a stroke of 6 under one of 3 leaves 1.5 on both sides.
 */
const tree = (x: number, y: number, leaf: Paint, size = 1) =>
  moved(
    x,
    y,
    line('M0,2 V-12', INK, 6) + line('M0,1 V-12', '#8a5c50', 3) + disc(0, -20, 11.5, INK) + moved(0, -20, crown(24, 24, leaf, 4)),
    size,
  );

/**
 * Without an emblem there is no flag at all, and the empty string adds nothing to the picture. The
 * emblem is drawn around its own middle, then shrunk and moved onto the cloth as the last step.
 */
const flag = ({ roof, emblem }: Season) =>
  emblem
    ? moved(
        54,
        2,
        line('M0,2 V-58', INK, 6) +
          line('M0,1 V-57', '#c08c5c', 2.6) +
          disc(0, -60, 3.4, '#ffe08c', `stroke="${INK}" stroke-width="2"`) +
          lit('M3,-55 Q14,-60 22,-54 Q28,-50 34,-54 L31,-42 L34,-30 Q26,-26 18,-31 Q10,-35 3,-31Z', roof, { depth: 3, line: 2.6 }) +
          moved(17, -43, emblem, 0.8),
      )
    : '';

// ---- houses, seen from above at a slant ---------------------------------------------------------

const face = (points: readonly Point[], fill: string) =>
  shape(polygon(points), fill, `stroke="${INK}" stroke-width="2.4" stroke-linejoin="round"`);

/** Two walls and a pointed roof over the corner 0, 0; `half` is how far it reaches to each side. */
const tower = (half: number, tall: number, { roof }: Season, wall: Paint = ['#fffaf0', '#ece0d4', '#a898b0']) => {
  // Both follow from the half width: the eaves stand out by 28 percent, and the slant is how much
  // higher the far end of a wall lies than the corner in front. A half of 20 gives 25.6 and 10.
  const [eave, slant] = [half * 1.28, half * 0.5];
  // Up is negative. The city's keep, with a half of 20 and 54 tall, has its tip at -54 - 34 = -88.
  const top: Point = [0, -tall - half * 1.7];
  // Walls, then windows, then roof. The front corner of the roof hangs below the top of the walls,
  // at -tall + half * 0.22, so it has to be painted after them to cover their upper edge.
  return (
    face(
      [
        [-half, -slant],
        [0, 0],
        [0, -tall],
        [-half, -tall - slant],
      ],
      wall[1],
    ) +
    face(
      [
        [half, -slant],
        [0, 0],
        [0, -tall],
        [half, -tall - slant],
      ],
      wall[2],
    ) +
    rect(-half * 0.62, -tall * 0.72 - slant * 0.4, half * 0.32, tall * 0.34, 1, '#5c4060') +
    rect(half * 0.34, -tall * 0.72 - slant * 0.4, half * 0.32, tall * 0.34, 1, '#ffd88c') +
    face([[-eave, -tall - slant * 0.7], [0, -tall + half * 0.22], top], roof[1]) +
    face([[eave, -tall - slant * 0.7], [0, -tall + half * 0.22], top], roof[2]) +
    line(`M${-eave * 0.5},${-tall - half * 0.5} L${-half * 0.1},${-tall - half * 1.4}`, roof[0], 2, 'opacity=".8"')
  );
};

/** A cottage whose ridge runs to the upper right. */
const cottage = (x: number, y: number, { roof }: Season) =>
  moved(
    x,
    y,
    face(
      [
        [-14, -8],
        [0, 0],
        [0, -11],
        [-14, -19],
      ],
      '#fff6e4',
    ) +
      face(
        [
          [0, 0],
          [20, -11],
          [20, -22],
          [0, -11],
        ],
        '#c8b4bc',
      ) +
      rect(6, -12, 5, 8, 0, '#5c4060', 'transform="skewY(-28)"') +
      face(
        [
          [-18, -17],
          [-7, -32],
          [15, -45],
          [4, -30],
        ],
        roof[0],
      ) +
      face(
        [
          [-7, -32],
          [15, -45],
          [25, -22],
          [3, -9],
        ],
        roof[1],
      ) +
      line('M0,-30 L9,-14 M7,-34 L16,-18', roof[2], 1.6, 'opacity=".7"'),
  );

// ---- what stands on them ------------------------------------------------------------------------

const harbour = (season: Season) =>
  tree(-50, 2, season.leaf, 0.8) +
  moved(0, -10, tower(17, 44, season)) +
  moved(-27, -4, tower(11, 26, season)) +
  moved(27, -4, tower(11, 26, season)) +
  moved(0, 14, tower(19, 20, season)) +
  shape('M-12,9 V1 Q-9,-5 -5,-1 V12Z', '#5c3444') +
  tree(-30, 24, season.leaf, 0.7) +
  tree(34, 22, season.leaf, 0.7);

/**
 * The cottages go from back to front, with y at -10, 8 and 16, so that a nearer one covers what
 * stands behind it.
 */
const village = (season: Season) =>
  tree(-46, -8, season.leaf) + cottage(6, -10, season) + cottage(-24, 8, season) + cottage(14, 16, season) + tree(40, 4, season.leaf, 0.7);

/**
 * Stays the same whoever holds the mine; its season shows in the tree, the soil and the flag.
 */
const gems: Paint = ['#fff6b0', '#f4bc3c', '#b0702c'];
/**
 * The foot is at x, y, and the height moves just the shoulders and the tip, not the width. The
 * middle one of the mine, at y 20 and 30 tall, ends at -10.
 */
const shard = (x: number, y: number, tall: number, paint: Paint) =>
  moved(x, y, lit(`M-5,0 L-6,${-tall * 0.7} L0,${-tall} L6,${-tall * 0.66} L5,0Z`, paint, { depth: 3, line: 2.4 }));
/**
 * The rock comes before the entrance, whose smaller dark opening leaves the brown around it as a
 * frame. The shards are last because they lie in front of the rock.
 */
const mine = (season: Season) =>
  tree(-48, 4, season.leaf, 0.8) +
  lit('M-38,14 L-28,-20 L-12,-34 L0,-66 L16,-50 L24,-24 L38,-8 L42,12 L20,20 L-14,22Z', ['#c8c8dc', '#8c8cac', '#4c4c70'], {
    depth: 12,
    inside: line('M0,-66 L4,-30 L-8,-12 M4,-30 L22,-20', '#e8e8f8', 2, 'opacity=".6"'),
  }) +
  shape('M-14,21 V2 Q-12,-12 0,-12 Q12,-12 13,2 V20Z', '#7c5444', `stroke="${INK}" stroke-width="2.6"`) +
  shape('M-8,21 V5 Q-7,-6 0,-6 Q7,-6 8,5 V20Z', '#2c1c34') +
  shard(22, 22, 22, gems) +
  shard(32, 20, 30, gems) +
  shard(41, 22, 18, gems);

/**
 * Stands on x, y. The capital reaches from -32 to -27 and so overlaps the top of the shaft at -28,
 * which hides the joint.
 */
const column = (x: number, y: number) =>
  moved(
    x,
    y,
    lit('M-4,0 V-28 H4 V0Z', paints.grey, { depth: 2, line: 2.2 }) +
      rect(-6, -32, 12, 5, 1.5, '#f4f6fc', `stroke="${INK}" stroke-width="2"`),
  );
/**
 * Depth comes from the order: two columns at y -8 before the crystal, two at y 14 after it. The
 * two equal ovals, 5 apart, make the thickness of the platform.
 */
const crystal = (season: Season) =>
  tree(-50, 0, season.leaf, 0.85) +
  oval(0, 6, 44, 21, '#8890b0', `stroke="${INK}" stroke-width="2.6"`) +
  oval(0, 1, 44, 21, '#dce2f0', `stroke="${INK}" stroke-width="2.6"`) +
  oval(0, -2, 31, 14, '#b0bcd8', `stroke="${INK}" stroke-width="2"`) +
  column(-28, -8) +
  column(28, -8) +
  oval(0, -3, 23, 10, '#8cf0ec') +
  shine(0, -34, 44, '#a4fff4', 'c0') +
  lit('M0,-74 L13,-42 L0,-14 L-13,-42Z', ['#f4fffc', '#7cdcdc', '#2c8c98'], { depth: 6, line: 2.6 }) +
  line('M-12,-42 L0,-37 L12,-42 M0,-72 V-16', white, 1.6, 'opacity=".8"') +
  column(-20, 14) +
  column(20, 14);

/**
 * The keep and its side towers come first, and the broad low tower at y 14 is painted over their
 * feet. Its gate and the trees in front follow after it.
 */
const city = (season: Season) =>
  tree(-52, -4, season.leaf, 0.7) +
  moved(0, -16, tower(20, 54, season)) +
  moved(-34, -8, tower(10, 36, season)) +
  moved(34, -8, tower(10, 36, season)) +
  moved(0, 14, tower(30, 24, season)) +
  line('M-30,-22 L0,-8 L30,-22', white, 3, 'stroke-dasharray="5 4"') +
  shape('M-18,6 V-4 Q-14,-11 -9,-6 V10Z', '#5c3444') +
  tree(-38, 20, season.leaf, 0.6) +
  tree(36, 20, season.leaf, 0.6) +
  tree(4, 30, season.leaf, 0.5);

// ---- pictures -----------------------------------------------------------------------------------

const [WIDE, HIGH] = [174, 150];
/** The city is larger than all others, and taller. */
const LARGE = 1.5;
/**
 * Added above the city after scaling. Its keep ends 104 above the origin, about 153 once scaled by
 * 1.47; the origin lies at 129 + 30 = 159, so the tip fits, while without this it would be cut
 * off.
 */
const TALLER = 30;

/**
 * Takes the scene first and the season later, so that one entry in the list of kinds serves all
 * seasons. The extra height goes into both the picture and the origin, which puts the room at the
 * top. The city comes to 261 by 255, the others to 174 by 150.
 */
const island =
  (thing: (season: Season) => string, scale = 1, taller = 0) =>
  (season: Season) =>
    picture(
      WIDE * scale,
      HIGH * scale + taller,
      moved((WIDE / 2) * scale, 86 * scale + taller, soil(season) + thing(season) + flag(season), scale * 0.98),
    );

/** By the number of their kind. */
const kinds = [island(harbour), island(village), island(mine), island(city, LARGE, TALLER), island(crystal)];

/** Light around an island that doesn't cover it. */
const light = (color: string, scale = 1): Picture => {
  // Strokes the rim instead of filling it, which keeps the middle free for the island.
  const ring = (size: number, width: number, opacity: number, tone = color) =>
    moved(0, 9, line(rim, tone, width, `opacity="${opacity}"`), [size, size * 1.06]);
  // The widest and faintest ring lies at the bottom, narrower and stronger ones above it, and a
  // thin one mixed with white on top, so the light fades outwards without a blur.
  const halo = ring(1.3, 26, 0.16) + ring(1.27, 19, 0.24) + ring(1.25, 12, 0.5) + ring(1.25, 3.4, 0.95, mix(color, white, 0.7));
  // The origin is at 108, 66 here but at 87, 86 in a land of the usual size. The two fit together
  // when these points meet, not when their corners do.
  return picture(216 * scale, 150 * scale, moved(108 * scale, 66 * scale, halo, scale));
};

/**
 * The keys become part of the picture names, as in colorRed or color5, so renaming one renames its
 * picture. Red and Yellow are also drawn at the size of the city.
 */
const guilds = {
  Red: '#ff4c3c',
  Green: '#3cdc78',
  Blue: '#a868ff',
  Yellow: '#ffd03c',
  5: '#3cb4ff',
  6: '#ff8c3c',
  7: '#3cf0e0',
  8: '#ff8cc0',
  9: '#e0e8f4',
  10: '#b07c48',
};

// ---- windows ------------------------------------------------------------------------------------

/** At the left of a window. */
const [LEFT, TALL] = [188, 394];
/**
 * Two strokes at fixed places, from x 14 to 70 and, 16 lower, from 104 to 160, made for the narrow
 * windows. The wide view of home shifts them with moved.
 */
const waves = (y: number, color: string) =>
  line(`M14,${y} q14,-7 28,0 q14,7 28,0 M104,${y + 16} q14,-7 28,0 q14,7 28,0`, color, 3, 'opacity=".5"');

/** A ship with the wind behind it. */
const hurry = picture(
  LEFT,
  TALL,
  rect(0, 0, LEFT, TALL, 0, down('#9ce0e4', '#3c9cac 46%', '#206484')) +
    line('M8,150 H66 M0,176 H48 M14,202 H58', white, 4, 'opacity=".7"') +
    moved(104, 198, skillMotifs.ship(paints.green), 1.3) +
    waves(292, white) +
    waves(340, '#9cdce4'),
);

/** Whoever waits to revive sees a lantern come down the dark river. */
const fallen = picture(
  LEFT,
  TALL,
  rect(0, 0, LEFT, TALL, 0, down('#141838', '#2c3c7c 55%', '#101c40')) +
    moon(94, 92, 40) +
    shine(94, 250, 92, '#ffb45c', 'a0') +
    moved(94, 190, paperLamp(34)) +
    oval(94, 290, 58, 12, '#ffcf7c', 'opacity=".45"') +
    waves(318, '#8cacec') +
    waves(356, '#5c78c0'),
);

/** Home from the war. */
const home = picture(
  670,
  244,
  rect(0, 0, 670, 244, 0, down('#8cd4dc', '#3c98ac 50%', '#24708c')) +
    shine(390, 130, 190, '#ffe9a8', 'c0') +
    moved(470, 160, soil(seasons[1]!) + harbour(seasons[1]!) + flag(seasons[1]!), 1.5) +
    moved(200, 150, skillMotifs.ship(paints.green), 1.25) +
    moved(20, -60, waves(270, white)) +
    moved(420, -60, waves(276, white)),
);

/**
 * Five kinds in five seasons give land0_0 to land4_4; land3_0 is the city that nobody holds. The
 * first number is the place in kinds, so reordering that list gives the pictures other names
 * without any error.
 */
export default {
  ...Object.fromEntries(kinds.flatMap((draw, kind) => seasons.map((season, at) => [`land${kind}_${at}`, draw(season)]))),
  ...Object.fromEntries(Object.entries(guilds).map(([name, color]) => [`color${name}`, light(color)])),
  colorYellowBig: light(guilds.Yellow, LARGE),
  colorRedBig: light(guilds.Red, LARGE),
  'hurry.webp': hurry,
  'fallen.webp': fallen,
  jiesuan: home,
} satisfies Recipes;
