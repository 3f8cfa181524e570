/**
 * Towns in the fog: each on its piece of land, the map on which they lie, the areas, and the camp's
 * chests.
 */

import {
  across,
  chance,
  down,
  hall,
  line,
  lit,
  many,
  moved,
  oval,
  type Paint,
  paints,
  picture,
  type Recipes,
  range,
  rect,
  shape,
  shine,
  specks,
  things,
  times,
  tree,
  wisp,
  within,
} from '#art';

const { gold, wood, red } = paints;

// ---- a town -------------------------------------------------------------------------------------

const LAND = { width: 300, height: 220 };
const MIDDLE = LAND.width / 2;
/**
 * The height from which land, houses, trees, lamps and the dome's outline are measured, so that
 * they move together. The glint on the dome has fixed numbers that suit 146.
 */
const SHORE = 146;
const meadow: Paint = ['#a8dc94', '#5ca47c', '#2c5c64'];
const leaves: Paint = ['#b4e09c', '#5ca474', '#2c6054'];

/**
 * Looked up by the number of the town, 0 to 9. A further town needs a further entry, or it has no
 * roof colour.
 */
const roofs = ['jade', 'red', 'gold', 'blue', 'jade', 'purple', 'gold', 'red', 'blue', 'jade'] as const;

/** The land on which it stands, with its light; `edge` is what shows whose it is. */
const land = (edge: string) =>
  shine(MIDDLE, SHORE - 30, 120, '#ffd890', '70') +
  oval(MIDDLE, SHORE + 22, 138, 44, '#2c2450') +
  oval(MIDDLE, SHORE + 8, 138, 44, down(...meadow), `stroke="${edge}" stroke-width="4"`) +
  oval(MIDDLE - 16, SHORE, 100, 28, '#c8f0a8', 'opacity=".35"');

/**
 * Gives only the drawing of what stands on the land, without land or picture. The recipes wrap it
 * in a picture of LAND's size; area lays it over its own land and shrinks both to 0.62.
 */
function town(at: number) {
  const next = chance(at + 3);
  const roof = roofs[at]!;
  const isTall = at % 5 === 0;
  const hasTwo = at % 3 === 1;
  // Towns 0 and 5 get a single hall of three floors. Towns 1, 4 and 7 get a small house at the
  // left and move the main one 30 to the right to make room; the others have one wide house in the
  // middle. The main house has two floors when the number is even: town 4 has two houses, the
  // larger with 1 + 5 % 2 = 2 floors.
  const houses = isTall
    ? moved(MIDDLE, SHORE + 10, hall({ width: 92, floors: 3, tall: 24, roof }), 0.92)
    : (hasTwo ? moved(MIDDLE - 58, SHORE - 4, hall({ width: 78, tall: 24, roof }), 0.8) : '') +
      moved(MIDDLE + (hasTwo ? 30 : 0), SHORE + 10, hall({ width: hasTwo ? 94 : 124, floors: 1 + ((at + 1) % 2), tall: 28, roof }), 0.9);
  // Each tree gets a number of its own, at * 4 + i, so no two of the forty trees in the ten towns
  // share one: town 2 uses 8 to 11. The second and fourth stand 10 lower than their neighbours.
  const trees = [-112, -92, 96, 116]
    .map((x, i) => moved(MIDDLE + x, SHORE + 6 + (i % 2) * 10, tree(52 + next() * 18, leaves, '#5c3c44', at * 4 + i)))
    .join('');
  const lamps = [-70, 72]
    .map((x) => shine(MIDDLE + x, SHORE + 16, 26, '#ffb860', 'c0') + oval(MIDDLE + x, SHORE + 16, 6, 8, '#ff8c4c'))
    .join('');
  // Later drawings cover earlier ones: the trees stand behind the houses, the lamps before them.
  return trees + houses + lamps;
}

/** Nobody gets through it. */
const dome = picture(
  LAND.width,
  LAND.height,
  shape(`M14,${SHORE + 14} A136,150 0 0 1 286,${SHORE + 14} A136,44 0 0 1 14,${SHORE + 14}Z`, down('#b8fff0', '#58c8d8'), 'opacity=".34"') +
    line(`M14,${SHORE + 14} A136,150 0 0 1 286,${SHORE + 14}`, '#c8fff4', 4, 'opacity=".9"') +
    line(`M52,96 A110,110 0 0 1 108,36`, '#ffffff', 7, 'opacity=".7"'),
);

// ---- the map ------------------------------------------------------------------------------------

const WIDE = 750;
const HIGH = 1700;

/** Night, and fog in which the towns swim; dots lead from one to the next. */
const map = () => {
  // Nine arcs join ten places. Each piece begins with its own M, so the pieces can simply be
  // strung together into one path.
  const way = times(9, (at) => {
    // Even places lie at the left, odd ones at the right and 68 lower; each pair is 286 below the
    // last. Place 0 is at 196,300, place 1 at 556,368, place 2 at 196,586 and place 9 at 556,1512,
    // still within HIGH.
    const place = (n: number) => [n % 2 ? 556 : 196, 300 + Math.floor(n / 2) * 286 + (n % 2) * 68] as const;
    const [[x1, y1], [x2, y2]] = [place(at), place(at + 1)];
    // The control point lies halfway across and 30 below the lower end, so the road sags: from
    // place 0 to 1 it is 376,398.
    return `M${x1},${y1} Q${(x1 + x2) / 2},${Math.max(y1, y2) + 30} ${x2},${y2}`;
  });
  // The wisps step down by 96 while their x wraps at 620, which scatters them but keeps them
  // between 90 and 709: the one at 3 gives 789, wrapped to 169, so x is 259.
  return picture(
    WIDE,
    HIGH,
    rect(0, 0, WIDE, HIGH, 0, down('#2c2460', '#54408c 30%', '#6c549c 60%', '#3c3070')) +
      specks(0, HIGH, 90, 7, ['#fff0c8'], 2) +
      line(way, '#f4d890', 5, 'stroke-dasharray="1 16" opacity=".6"') +
      range(0, 16)
        .map((at) => wisp(90 + ((at * 263) % 620), 150 + at * 96, 1.3 + (at % 3) * 0.5, '#a890d838'))
        .join(''),
  );
};

// ---- the areas ----------------------------------------------------------------------------------

const ROW = { width: 640, height: 152 };
/**
 * Serves both as the cut for the contents and as the border. Its width follows ROW, but 136 and
 * 150 are written out for a height of 152 and must change with it.
 */
const FRAME = `M16,2 H${ROW.width - 16} Q${ROW.width - 2},2 ${ROW.width - 2},16 V136 Q${ROW.width - 2},150 ${ROW.width - 16},150 H16 Q2,150 2,136 V16 Q2,2 16,2Z`;

/**
 * Deep must be a colour of six hex digits, as two more are appended for its opacity. The towns
 * start at 300, 420 and 540; the last would reach 726, so the frame cuts it at the right. The dark
 * veil comes after towns and fog in order to cover both at the left, and the border is drawn
 * outside the cut so that its full width stays.
 */
const area = ([light, deep]: readonly [string, string], towns: readonly number[], fog: string) =>
  picture(
    ROW.width,
    ROW.height,
    within(
      FRAME,
      rect(0, 0, ROW.width, ROW.height, 0, down(deep, light)) +
        specks(0, 90, 24, 3) +
        towns.map((at, i) => moved(300 + i * 120, 10 - (i % 2) * 22, land('#2c2450') + town(at), 0.62)).join('') +
        [250, 420, 590].map((x, i) => wisp(x, 128 - i * 8, 1.5, fog)).join('') +
        rect(0, 0, 420, ROW.height, 0, across(deep, `${deep}d0 50%`, `${deep}00`)),
    ) +
      line(FRAME, '#5a3210', 5) +
      line(FRAME, '#f0c060', 3),
  );

// ---- the camp's chests --------------------------------------------------------------------------

const chest = (trim: Paint) => picture(190, 160, moved(95, 88, things.chest(wood, trim, 2), 1.5));
/**
 * As large as a chest, so the two match when laid over each other. The chain's lowest point is at
 * (66 + 2 * 150 + 66) / 4 = 108, and the lock hangs there at 110.
 */
const chain = picture(
  190,
  160,
  line('M10,66 Q95,150 180,66', '#4c5870', 15) +
    line('M10,66 Q95,150 180,66', '#d0d8e8', 9, 'stroke-dasharray="14 9"') +
    moved(95, 110, lit('M-20,-14 H20 V20 H-20Z', gold, { depth: 5 }) + line('M-11,-14 V-24 a11,11 0 0 1 22,0 V-14', '#8a6a2c', 6)),
);

export default {
  ...many('town', range(0, 9), (at) => picture(LAND.width, LAND.height, town(at))),
  land: picture(LAND.width, LAND.height, land('#3c3468')),
  land_own: picture(LAND.width, LAND.height, shine(MIDDLE, SHORE, 148, '#ffe08c', 'b0') + land('#ffd868')),
  dome,
  'map.jpg': map(),
  lamps: area(['#7c5498', '#2c2050'], [0, 3, 4], '#c8a0e050'),
  fog: area(['#5c7c98', '#202c50'], [5, 1, 2], '#d0e4f070'),
  clouds: area(['#b0788c', '#3c2450'], [7, 6, 9], '#ffe8e080'),
  chest: chest(gold),
  chest_paid: chest(red),
  chain,
} satisfies Recipes;
