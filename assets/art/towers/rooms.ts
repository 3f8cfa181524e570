/**
 * The floors of the three towers, 750 x 366 each: the room behind, its two doors, and in front of
 * it the roof, the posts with their lanterns, and the beam on which the floor's number stands.
 */

import {
  across,
  disc,
  down,
  fire,
  glow,
  LINE,
  line,
  lit,
  mirrored,
  moved,
  oval,
  type Paint,
  paints,
  paperLamp,
  picture,
  type Recipes,
  range,
  rect,
  shape,
  shine,
  spark,
  sparks,
  specks,
  steam,
  things,
  times,
} from '#art';

/**
 * Draws three tower floors in separate layers that a scene can stack: room, door, front and sky. A
 * house record holds the paints and some ready-drawn strings, and one function for each of the
 * first three layers turns that record into a picture. Fronts are measured over the whole floor,
 * rooms and doors from the room's own corner. The drawings in the records are built while the
 * module loads, so their constants must stand above the list of houses. Within a picture, later
 * strings cover earlier ones.
 */
const { gold, iron, bronze, red, wood, white } = paints;

const WIDE = 750;
const HIGH = 366;
/** Where the room lies behind its front. */
const ROOM = { x: 34, y: 44, width: 682, height: 258 };
/**
 * Both the middle of the room and the width of one door: two doors of 341 side by side fill the
 * 682.
 */
const MID = ROOM.width / 2;
/**
 * Measured from the top of the room, which leaves 258 - 204 = 54 for the boards.
 */
const FLOOR = 204;

interface House {
  tiles: Paint;
  posts: Paint;
  beam: Paint;
  /**
   * Wall and boards are spread into a downward gradient, so the first colour is the uppermost.
   */
  wall: readonly string[];
  boards: readonly string[];
  /** What is in the room, where its light comes from. */
  inside: string;
  /**
   * The light paint draws only the thin inner frame; the other two fill the door itself.
   */
  door: Paint;
  /** On the left door; the right one has it the other way round. */
  bars: string;
}

// ---- what is in the rooms -----------------------------------------------------------------------

const paperWindow = (x: number) =>
  rect(x - 24, 44, 48, 128, 4, down('#fff2c0', '#f6c070'), `stroke="#7c3c30" stroke-width="5"`) +
  line(`M${x},44 v128 M${x - 24},86 h48 M${x - 24},130 h48`, '#7c3c30', 3, 'opacity=".7"');

/**
 * Windows stand at 70 and 160 and again at 682 - 70 and 682 - 160, so both sides match. The bell
 * comes last, in front of the round window and the rod it hangs from.
 */
const bellRoom =
  shine(MID, 110, 300, '#ffd48a', 'c0') +
  disc(MID, 112, 98, down('#ffeec0', '#f8a860'), 'stroke="#7c3c30" stroke-width="7"') +
  line(`M${MID - 98},112 h196 M${MID},14 v196`, '#7c3c30', 4, 'opacity=".45"') +
  [70, 160].map((x) => paperWindow(x) + paperWindow(ROOM.width - x)).join('') +
  line(`M${MID},0 V30`, '#5a2a24', 8) +
  moved(MID, 112, things.bell(bronze, red), 1.7);

/**
 * Centred on x. Bricks, opening, fire and pan are painted from back to front. The stove reaches
 * down to 212, but the room paints its boards afterwards from 204 on, so the lowest 8 are hidden
 * and it stands firmly on the floor.
 */
const stove = (x: number) =>
  rect(x - 62, 148, 124, 64, 5, across('#a85848', '#743440'), `stroke="${LINE}" stroke-width="4"`) +
  line(`M${x - 62},170 h124 M${x - 62},192 h124 M${x - 30},148 v22 M${x + 26},148 v22`, '#4c2030', 3, 'opacity=".6"') +
  shape(`M${x - 24},212 V184 A24,20 0 0 1 ${x + 24},184 V212Z`, '#2c0c14') +
  fire(x, 212, 15, 26, 4) +
  lit(`M${x - 68},126 H${x + 68} Q${x + 54},158 ${x},160 Q${x - 54},158 ${x - 68},126Z`, iron, { depth: 8 }) +
  oval(x, 126, 64, 10, '#ffb458') +
  moved(x, 112, steam(0.7, '#ffe8d0'));

/**
 * Five ladles, 42 apart, from 257 to 425 with the third at the middle. The second and fourth have
 * handles of 54 instead of 40, and their bowls start 14 lower to meet them.
 */
const ladles = times(5, (at) => {
  const x = MID - 84 + at * 42;
  return (
    line(`M${x},14 v${40 + (at % 2) * 14}`, '#3c1c28', 6) +
    lit(`M${x - 13},${54 + (at % 2) * 14} h26 a13,14 0 0 1 -26,0Z`, bronze, { depth: 4 })
  );
});

const kitchen =
  shine(150, 190, 260, '#ff9050', 'b0') +
  shine(ROOM.width - 150, 190, 260, '#ff9050', 'b0') +
  line(`M0,14 H${ROOM.width}`, '#3c1c28', 8) +
  ladles +
  stove(150) +
  stove(ROOM.width - 150) +
  specks(20, 190, 24, 8, ['#ffd08a'], 3);

/**
 * The sparks sit on the corners of the thin lines: 60,60, then 130,96, then 190,50 and so on.
 * Their x and y stand in two lists matched by position, so moving a star means changing the path
 * and both lists.
 */
const starRoom =
  shine(MID, 112, 270, '#c8dcff', 'b0') +
  disc(MID, 112, 96, '#2c4494', 'stroke="#e5b04f" stroke-width="8"') +
  disc(MID, 112, 84, 'none', 'stroke="#e5b04f" stroke-width="2.5"') +
  shape(`M${MID + 14},44 a68,68 0 1 0 46,108 a54,54 0 1 1 -46,-108Z`, down('#ffffff', '#f4dca0')) +
  line('M60,60 L130,96 L190,50 M500,70 L560,40 L620,96 L584,150', '#b8ccff', 2.4, 'opacity=".7"') +
  [60, 130, 190, 500, 560, 620, 584].map((x, at) => spark(x, [60, 96, 50, 70, 40, 96, 150][at]!, 11, '#fff4c8')).join('') +
  sparks('250,40,6 440,170,6 90,160,5 660,40,6');

// ---- the house ----------------------------------------------------------------------------------

const room = ({ wall, boards, inside }: House) =>
  picture(
    ROOM.width,
    ROOM.height,
    rect(0, 0, ROOM.width, ROOM.height, 0, down(...wall)) +
      inside +
      rect(0, FLOOR, ROOM.width, ROOM.height - FLOOR, 0, down(...boards)) +
      line(`M0,${FLOOR} H${ROOM.width}`, LINE, 4, 'opacity=".5"') +
      line(
        times(9, (at) => `M${MID + (at - 4) * 76},${FLOOR} l${(at - 4) * 34},${ROOM.height - FLOOR}`),
        LINE,
        2.4,
        'opacity=".3"',
      ) +
      oval(MID, FLOOR + 18, 330, 34, glow('#ffe8b870', '#ffe8b800')),
  );

/**
 * Drawn as the left door: the dark edge and the ring lie at the right, where the two doors meet.
 * The ring comes after the bars, so no pattern covers it.
 */
const door = ({ door: [light, middle, deep], bars }: House) =>
  picture(
    MID,
    ROOM.height,
    rect(0, 0, MID, ROOM.height, 0, down(middle, deep)) +
      rect(12, 12, MID - 20, ROOM.height - 24, 5, 'none', `stroke="${light}" stroke-width="3" opacity=".5"`) +
      bars +
      line(`M${MID - 2},0 V${ROOM.height}`, LINE, 5) +
      disc(MID - 26, 140, 12, 'none', 'stroke="#e5b04f" stroke-width="5"'),
  );

/**
 * 30 tiles of 25 fill the width of 750; another size needs other counts in the roof. The dark
 * seams number 31 because both outer edges get one.
 */
const TILE = 25;
const roofOf = ([light, middle, deep]: Paint) =>
  rect(0, 0, WIDE, 50, 0, down(deep, middle)) +
  line(
    times(31, (at) => `M${at * TILE},0 V50`),
    LINE,
    3,
    'opacity=".45"',
  ) +
  line(
    times(30, (at) => `M${at * TILE + 9},2 V48`),
    light,
    3,
    'opacity=".4"',
  ) +
  times(30, (at) => disc((at + 0.5) * TILE, 50, 12, down(light, middle), `stroke="${LINE}" stroke-width="3"`)) +
  line(`M0,64 H${WIDE}`, gold[1], 4) +
  times(60, (at) => disc(at * 12.6 + 4, 67, 3.6, gold[0]));

/**
 * The post runs from 62 to 304, further than is seen: the front paints the roof over its top and
 * the beam, from 300, over its end.
 */
const post = ([light, middle, deep]: Paint) =>
  rect(12, 62, 30, 242, 0, across(deep, light, middle, deep), `stroke="${LINE}" stroke-width="3"`) +
  rect(6, 284, 42, 18, 3, down(gold[1], gold[2]), `stroke="${LINE}" stroke-width="3"`);

/**
 * Post and lantern are drawn once at the left and mirrored about 375. Nothing is painted between
 * roof and beam apart from these, so the layers behind show through.
 */
const front = ({ tiles, posts, beam: [light, middle, deep] }: House) =>
  picture(
    WIDE,
    HIGH,
    mirrored(WIDE / 2, post(posts) + line('M82,62 v26', LINE, 3) + shine(82, 112, 52, '#ffb050', '80') + moved(82, 108, paperLamp(21))) +
      roofOf(tiles) +
      rect(0, 300, WIDE, 66, 0, down(middle, deep)) +
      rect(0, 300, WIDE, 5, 0, light, 'opacity=".8"') +
      line(`M0,302 H${WIDE} M0,364 H${WIDE}`, gold[2], 3),
  );

const lattices = line(
  times(6, (at) => `M${38 + at * 48},22 V236`) + times(4, (at) => `M20,${62 + at * 44} H322`),
  '#3c1424',
  5,
  'opacity=".5"',
);
/**
 * Four rows of seven studs, from 42 to 294 across and from 48 to 210 down.
 */
const studs = times(4, (row) => times(7, (at) => disc(42 + at * 42, 48 + row * 54, 6, gold[2], `stroke="${LINE}" stroke-width="2"`)));
/**
 * On a door, MID is the right edge, so only the left half of the rings shows; the mirrored door
 * completes them.
 */
const orbit =
  disc(MID, 128, 96, 'none', 'stroke="#e5b04f" stroke-width="5"') +
  disc(MID, 128, 74, 'none', 'stroke="#e5b04f" stroke-width="2.5"') +
  [60, 130, 210].map((x, at) => spark(x, [70, 190, 60][at]!, 12, '#e8d8a0')).join('');

/**
 * The position gives the number in the picture names: the first house becomes room1, door1 and
 * front1.
 */
const houses: readonly House[] = [
  {
    tiles: paints.jade,
    posts: paints.red,
    beam: ['#d8705c', '#7c2c44', '#4a1c38'],
    wall: ['#a85850', '#e08c5c'],
    boards: ['#b06850', '#6c3840'],
    inside: bellRoom,
    door: ['#ffb088', '#7c4058', '#442450'],
    bars: lattices,
  },
  {
    tiles: ['#e8846c', '#a83c3c', '#6c1c30'],
    posts: wood,
    beam: ['#c85848', '#5c2038', '#38142c'],
    wall: ['#5c2838', '#a04c44'],
    boards: ['#8c4c44', '#4c2434'],
    inside: kitchen,
    door: ['#b890a8', '#4c3858', '#2c2444'],
    bars: studs,
  },
  {
    tiles: paints.blue,
    posts: white,
    beam: ['#88a8f0', '#34509c', '#20306c'],
    wall: ['#28408c', '#6c94dc'],
    boards: ['#a8bcec', '#5068b0'],
    inside: starRoom,
    door: ['#b8ccff', '#2c4488', '#1c2860'],
    bars: orbit,
  },
];
const each = range(1, houses.length);

const SKY_HIGH = 1334;
/**
 * Matched with the houses by position. A further house needs a further entry here, since spreading
 * a missing one would throw while the module loads.
 */
const skies: readonly (readonly string[])[] = [
  ['#1c2468', '#584c9c 45%', '#d0809c'],
  ['#2a1440', '#74305c 50%', '#c8584c'],
  ['#1c3080', '#5080cc 50%', '#b8d8f4'],
];

/**
 * Rooms and skies, named as JPEG, are filled to their edges; doors and fronts are not, and a front
 * needs its transparent gaps, which JPEG cannot hold.
 */
export default {
  ...Object.fromEntries(each.map((n) => [`room${n}.jpg`, room(houses[n - 1]!)])),
  ...Object.fromEntries(each.map((n) => [`door${n}`, door(houses[n - 1]!)])),
  ...Object.fromEntries(each.map((n) => [`front${n}`, front(houses[n - 1]!)])),
  ...Object.fromEntries(
    each.map((n) => [
      `sky${n}.jpg`,
      picture(WIDE, SKY_HIGH, rect(0, 0, WIDE, SKY_HIGH, 0, down(...skies[n - 1]!)) + specks(0, 900, 60, n)),
    ]),
  ),
  /** Lies on the rooms through which the player has gone. */
  veil: picture(8, 8, rect(0, 0, 8, 8, 0, '#2c1c58', 'opacity=".36"')),
  /** Behind the word on what costs nothing. */
  free: picture(66, 34, rect(2, 2, 62, 30, 9, down('#f0605c', '#b8182c'), `stroke="${LINE}" stroke-width="2.5"`)),
  /** Fog that the doors let out. */
  fog: picture(400, ROOM.height, oval(200, 150, 200, 120, glow('#f4ecffb0', '#f4ecff00'))),
} satisfies Recipes;
