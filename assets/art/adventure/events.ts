/**
 * What comes towards the player on the road of 神秘探险: everything the city has lost, on a way
 * through thin fog.
 */

import {
  along,
  ball,
  both,
  bough,
  boulder,
  disc,
  down,
  gleam,
  grounded,
  heroAt,
  hill,
  line,
  lit,
  moved,
  oval,
  type Paint,
  paints,
  person,
  picture,
  type Recipes,
  rect,
  rod,
  roundPath,
  shape,
  shine,
  sparks,
  steam,
  things,
  times,
  tuft,
  wisp,
  words,
} from '#art';
import { cat } from '../bgs/mall';

/**
 * Paints are lists of colours, so a scene may also write its own three in place, as the sandal and
 * the wall do.
 */
const { bronze, grey, iron, leather, moss, navy, paper, red, stone, white, wood } = paints;

/**
 * MID has to stay half of WIDE. The ground in `road` and several scenes write 400 and 200 out in
 * their paths, so changing these numbers alone would not resize the pictures.
 */
const [WIDE, HIGH, MID] = [400, 230, 200];
/** Where things stand. */
const FOOT = 196;

/**
 * All three colours make the sky's gradient, in this order. The second also colours the hills with
 * two digits for opacity put behind it, `#8478a8` becoming `#8478a890`, so it has to stay a
 * six-digit hex colour.
 */
const moods = {
  find: ['#2c4470', '#8478a8', '#f0bc98'],
  talk: ['#24506c', '#6ca0ac', '#f6dcaa'],
  choice: ['#3c2c68', '#8c68a8', '#f4b4a4'],
  fight: ['#401c40', '#984858', '#f4a878'],
} as const;

/** The road at dusk, with what waits there; fog drifts behind and before it. */
const road = (mood: keyof typeof moods, ...drawings: string[]) =>
  picture(
    WIDE,
    HIGH,
    rect(0, 0, WIDE, HIGH, 0, down(...moods[mood])) +
      shine(MID, 120, 170, '#fff0cc', '90') +
      hill(70, 70, 150, 170, `${moods[mood][1]}90`) +
      hill(330, 92, 130, 170, `${moods[mood][1]}b0`, true) +
      shape('M0,162 C110,148 290,148 400,164 V230 H0Z', down('#a88ca0', '#54466c')) +
      shape('M150,156 C180,170 96,196 40,230 H360 C304,196 220,170 250,156Z', '#e8c8a4', 'opacity=".5"') +
      wisp(60, 158, 1, '#ffffff60') +
      wisp(340, 150, 1.2, '#ffffff50') +
      drawings.join('') +
      wisp(20, 226, 1.1, '#fff4f060') +
      wisp(372, 222, 1.3, '#fff4f070'),
  );

/** A drawing around 0, 0 that reaches down to the ground. */
const on = (x: number, drawing: string, size = 1, turn = 0, half = 50) =>
  grounded(x, FOOT + 2, half * size * 0.9, '#2a1c40') + moved(x, FOOT - half * size, drawing, size, turn);

/** Somebody who has a word. */
const somebody = (id: number, ...drawings: string[]) =>
  road('talk', ...drawings.slice(1), grounded(MID - 20, 218, 66, '#2a1c40') + heroAt(MID - 20, 218, id, 0.45), drawings[0] ?? '');
/**
 * Sets a hero down at 214, a little nearer than FOOT. The shadow comes first in the string, so it
 * is painted below the figure; its width stays 50 whatever the size. `way` touches only the
 * horizontal scale, so a minus mirrors the hero without turning him upside down.
 */
const at = (x: number, id: number, size = 0.45, way = 1) => grounded(x, 214, 50, '#2a1c40') + heroAt(x, 214, id, [size * way, size]);

/** Things here look back. */
const eyes = (x: number, y: number, size = 1) =>
  moved(
    x,
    y,
    both(oval(11, 0, 5.5, 7.5, '#2b1a26') + disc(9.5, -2.6, 2.2, '#ffffff') + oval(22, 9, 6, 3.4, '#f08c9c', 'opacity=".7"')),
    size,
  );
/**
 * Centred on x, with the corners at the height y. The curve sinks half as deep as its control
 * point: with 7 it runs from x - 7 to x + 7 and is 3.5 lower in the middle.
 */
const smile = (x: number, y: number, wide = 7) => line(`M${x - wide},${y} q${wide},${wide} ${wide * 2},0`, '#2b1a26', 2.8);
/**
 * Two lids of 12 each, from x - 17 to x - 5 and from x + 5 to x + 17, so x is the middle of the
 * face, as it is for `eyes` and `smile`.
 */
const shut = (x: number, y: number) => line(`M${x - 17},${y} q6,5 12,0 M${x + 5},${y} q6,5 12,0`, '#2b1a26', 2.8);
/**
 * Sheet and words are drawn around 0, 0 and moved as one, so they tilt together. The text is not
 * fitted to the sheet: three Chinese characters at 18 take about 54 of its 60, and a fourth would
 * stick out.
 */
const note = (x: number, y: number, text: string, turn = -4) =>
  moved(
    x,
    y,
    lit('M-30,-17 H30 V17 H-30Z', paper, { depth: 3 }) + words(text, 18, { fill: '#6a3c34', edge: '#ffffff00', width: 0 }),
    1,
    turn,
  );
/**
 * `top` is a height in the picture, not a length, and a smaller one is higher: post(300, 70) runs
 * from 202 up to 70. The foot goes 6 below FOOT, so that the post seems to stand in the ground.
 */
const post = (x: number, top: number) => rod(`M${x},${FOOT + 6} V${top}`, wood, 11);
/**
 * The glow is painted first, behind the ingot, and keeps its radius of 30; `size` changes the
 * ingot alone.
 */
const coin = (x: number, y: number, size = 0.34) => shine(x, y, 30, '#ffe48c', 'c0') + moved(x, y, things.ingot(), size);

// ---- finds --------------------------------------------------------------------------------------

const sandal =
  lit(roundPath(0, 0, 66, 25), ['#ffe6a8', '#d8aa5c', '#8a5c2c'], { depth: 8 }) +
  times(6, (n) => line(`M${-46 + n * 18},-17 q8,17 0,34`, '#a8783c', 2)) +
  rod('M40,0 C20,-30 -4,-40 -24,-20 M40,0 C24,14 0,28 -24,18', red, 8);

/**
 * Painted from back to front: the ears come before the head, which covers their lower ends, and
 * the slot and the face come after it. The slot at -60 has to stay just below the top of the head
 * at -62.
 */
const clayCat =
  lit('M-44,46 C-56,6 -42,-12 0,-12 C42,-12 56,6 44,46Z', leather, { depth: 8 }) +
  both(lit('M14,-52 L44,-74 L46,-34Z', leather, { depth: 4 })) +
  lit(roundPath(0, -28, 46, 34), leather, { depth: 7 }) +
  rect(-16, -60, 32, 6, 3, '#2b1a26') +
  eyes(0, -30, 1) +
  smile(0, -16) +
  gleam(-24, -42, 4, 9, 20);

/**
 * The base ends at 50, which is the default `half` of `on`. At size 1.16 the middle is put at 196
 * - 58 = 138, and the base, 58 lower, comes to stand exactly on 196.
 */
const kitchen =
  lit('M-56,50 L-48,0 H48 L56,50Z', stone, { depth: 8 }) +
  shape('M-24,50 V28 a24,20 0 0 1 48,0 V50Z', down('#ffd86a', '#e8542c')) +
  lit('M-44,0 C-48,-34 48,-34 44,0Z', iron, { depth: 6 }) +
  ball(0, -30, 6, bronze) +
  moved(0, -38, steam(0.8));

/** Nobody's: it waves. */
const shadow = shape(
  `${along('0,-74 0,-20 0,40', '20 26 18', true)}Z M-20,-74 a20,20 0 1 0 40,0 a20,20 0 1 0 -40,0Z ${along('14,-38 44,-60 50,-88', '9 8 7', true)}Z ${along('-14,-38 -32,-14 -34,6', '9 8 7', true)}Z ${along('-9,34 -14,66 -18,96', '11 9 8', true)}Z ${along('9,34 14,66 20,96', '11 9 8', true)}Z`,
  '#2c2048',
  'opacity=".78"',
);

/**
 * Reaches from -124 to 80, so it does not fit the `half` of `on` and its scene places it with
 * `moved`: around 126 at size 0.94 the lower end comes to about 201, near its shadow at 200.
 */
const oar = rod('M0,80 V-60', wood, 10) + lit('M0,-50 C-22,-66 -20,-116 0,-124 C20,-116 22,-66 0,-50Z', wood, { depth: 6 });

/**
 * The size scales the gap between sole and toe along with both ovals, so a print keeps its shape:
 * the sole is 42 wide at 1.4 and 15 at 0.5.
 */
const footprint = (x: number, y: number, size: number) =>
  moved(x, y, oval(0, 0, 15, 9, '#4a3454', 'opacity=".6"') + oval(-22, 2, 7, 7, '#4a3454', 'opacity=".6"'), size);

/**
 * The scenes are drawn as soon as this table is built, so the constants they use have to stand
 * above it. Later drawings cover earlier ones: the boulder comes after the pill and hides a part
 * of it. Boulders go to `on` with a `half` of 0, which puts their own origin on 196 and leaves the
 * shadow no width. The arcs of the echo start 16 further left and grow by 32 each time, so they
 * stay centred on 200.
 */
const finds: Recipes = {
  peach: road(
    'find',
    moved(40, 30, bough(['#d8f6a8', '#68b84e', '#25683c']), 1.02),
    shine(218, 112, 60, '#ffe0a0'),
    line('M214,52 V80', '#4a2438', 4),
    moved(216, 112, things.peach(), 0.92),
    line('M250,66 V122', '#8a5c3c', 2),
    note(262, 138, '第九'),
  ),
  sandal: road(
    'find',
    grounded(196, 196, 92, '#2a1c40'),
    moved(196, 170, sandal, 1.15, -8),
    coin(168, 158, 0.5),
    sparks('150,120,8 230,116,6'),
  ),
  shyPill: road(
    'find',
    moved(248, 160, disc(0, 0, 40, '#00000000') + ball(0, 0, 34, red) + eyes(-2, -4, 1.1)),
    on(176, boulder(stone, 1.1), 1, 0, 0),
  ),
  letter: road(
    'find',
    grounded(MID, 192, 80, '#2a1c40'),
    moved(190, 152, things.letter(), 1.1, -8),
    moved(236, 128, things.blossom(), 0.62),
    moved(150, 196, boulder(stone, 0.5)),
  ),
  clothesline: road(
    'find',
    line('M-6,60 Q200,104 406,56', '#6a4838', 4),
    moved(
      206,
      80,
      lit('M-44,0 Q0,8 44,0 C40,40 56,62 38,92 C22,76 12,100 -8,84 C-22,74 -34,92 -48,78 C-38,50 -46,30 -44,0Z', red, { depth: 9 }),
    ),
    line('M176,74 v16 M238,74 v16', '#f4d890', 7),
    wisp(24, 70, 1.1, '#fff4f0d0') + wisp(386, 66, 1.1, '#fff4f0d0'),
  ),
  clayCat: road('find', on(MID, clayCat, 1.26), coin(274, 182, 0.36)),
  lateRose: road('find', grounded(MID, 196, 60, '#2a1c40'), moved(178, 132, things.rose(), 1.2, -10), note(256, 162, '对不起', 6)),
  stove: road('find', on(180, kitchen, 1.16), moved(290, 158, things.fan(), 0.66, 10), note(300, 118, '扇两下', 6)),
  shadow: road('find', moved(176, 112, shadow, 0.86), coin(268, 184, 0.46)),
  echo: road(
    'find',
    hill(60, 10, 160, 200, '#5c5484') + hill(350, 0, 170, 200, '#4c4474'),
    times(3, (n) => line(`M${150 - n * 16},${96 - n * 16} q50,-34 ${100 + n * 32},0`, '#fff4d8', 5, `opacity="${0.9 - n * 0.25}"`)),
    moved(206, 130, things.peach(), 0.74, 20),
  ),
  parcel: road(
    'find',
    on(MID, things.crate(), 1.26),
    moved(150, 116, tuft(20, '#6c9c58', 3)) + moved(226, 106, tuft(16, '#8cb46c', 5)),
    moved(204, 138, things.seal(), 0.5),
  ),
  oar: road(
    'find',
    oval(290, 206, 130, 18, '#7cc0cc', 'opacity=".8"'),
    grounded(176, 200, 40, '#2a1c40'),
    moved(176, 126, oar, 0.94, 7),
    moved(150, 204, tuft(24, '#6c8c58', 2)),
  ),
  steam: road(
    'find',
    [60, 130, 200, 270, 340].map((x, n) => moved(x, 226 - (n % 2) * 16, steam(1.7 + (n % 3) * 0.4, '#fff8ec'))).join(''),
    shine(MID, 200, 110, '#fff0c8'),
    on(MID, things.bowl(), 1),
    moved(MID, 144, steam(1, '#ffffff')),
  ),
  footprints: road(
    'find',
    [
      [70, 214, 1.1],
      [130, 196, 0.6],
      [196, 200, 1.4],
      [262, 178, 0.5],
      [312, 172, 0.9],
    ]
      .map(([x, y, size]) => footprint(x!, y!, size!))
      .join(''),
    coin(352, 150, 0.4),
  ),
  carvedStone: road(
    'find',
    on(MID, boulder(stone, 2), 1, 0, 0),
    [
      [160, 148, 30],
      [204, 122, 38],
      [248, 152, 28],
      [200, 170, 24],
    ]
      .map(([x, y, size]) => moved(x!, y!, words('晴', size!, { fill: '#fff0c8', edge: '#434865', width: 2 })))
      .join(''),
  ),
};

// ---- talks --------------------------------------------------------------------------------------

const sign = (x: number, y: number, text: string, way = 1) =>
  moved(x, y, lit('M-46,-17 H38 L56,0 L38,17 H-46Z', wood, { depth: 4 }), [way, 1]) +
  moved(x, y, words(text, 24, { fill: '#fff4d8', edge: '#4a2828', width: 2 }));

/** Whoever eats it can't be seen. */
const bitten =
  moved(
    200,
    104,
    lit('M-34,16 C-40,-22 -14,-34 2,-32 q-4,10 6,14 q-2,12 10,14 q0,10 14,12 C30,22 20,26 -6,26 C-22,26 -32,24 -34,16Z', white, {
      depth: 6,
    }),
  ) + disc(218, 92, 3, '#a8583c');

/**
 * The face lies above 0, so the stone is placed by its foot: at 210 and size 1.1 the eyes come to
 * about 181. The string in its scene ends at 306,178, beside them, and has to be moved along with
 * the stone.
 */
const pebble = moved(0, 0, boulder(stone, 0.62) + eyes(0, -26, 0.7) + smile(0, -14, 4));

/**
 * The first drawing given to `somebody` is painted after the hero and stands in front, like the
 * swordsman's table; the others go behind. That is why the hermit and the sun start with an empty
 * string: their scenery belongs in the background. The bench uses `road` directly, as it has no
 * hero to show.
 */
const talks: Recipes = {
  lanternBoy: somebody(1036),
  hermit: somebody(1023, '', post(300, 70) + sign(300, 92, '静')),
  strategist: somebody(1030, note(300, 120, '扇子？', 8)),
  guard: somebody(1032, moved(304, 214, cat, 0.52)),
  judge: somebody(1020, moved(306, 170, things.openBook(), 0.9) + oval(318, 164, 9, 6, '#1d1738')),
  moonRabbit: somebody(1027, moved(300, 176, things.mortar(), 0.8) + moved(300, 134, steam(0.9, '#9cf08c'))),
  swordsman: somebody(
    1018,
    lit('M244,168 H366 V182 H244Z', wood, { depth: 4 }) +
      rod('M258,182 V214 M352,182 V214', wood, 9) +
      moved(276, 150, things.bowl(), 0.44) +
      moved(334, 150, things.bowl(), 0.44),
  ),
  sun: somebody(
    1039,
    '',
    shine(300, 66, 110, '#fff0a0') + disc(300, 66, 38, down('#fff8c8', '#ffc23c')) + eyes(300, 62, 1) + smile(300, 76),
  ),
  pebble: somebody(1012, line('M230,150 Q270,190 306,178', '#e8c890', 3) + moved(318, 210, pebble, 1.1)),
  bench: road(
    'talk',
    lit('M90,150 H310 V166 H90Z', wood, { depth: 5 }) + rod('M112,166 V206 M288,166 V206', wood, 11),
    bitten,
    line('M150,96 q-10,-12 0,-24 M262,120 q12,-8 22,0', '#ffffff', 3, 'opacity=".7"'),
  ),
};

// ---- choices ------------------------------------------------------------------------------------

/** It could sleep anywhere. */
const sleeper = (colour: Paint) =>
  lit('M-92,0 C-104,-46 -52,-66 0,-62 C56,-60 96,-40 86,0Z', colour, { depth: 9 }) +
  rod('M80,-6 C116,-10 110,-44 86,-40', colour, 17) +
  both(lit('M18,-66 L40,-88 L44,-52Z', colour, { depth: 3 }))
    .replace(/^/, '<g transform="translate(-52 10)">')
    .concat('</g>') +
  moved(-52, -30, lit(roundPath(0, 0, 44, 34), colour, { depth: 7 }) + shut(0, 0) + oval(0, 8, 4, 3, '#e0607c') + smile(0, 12, 4));

/**
 * Looks to the right, with the legs painted first so that the wool covers their upper ends. The
 * two that wait are scaled by [-0.8, 0.8], which makes them look left and still stand upright;
 * their legs end at 190 + 13, about 203.
 */
const sheep = moved(
  0,
  0,
  rod('M-18,-6 V16 M18,-6 V16', navy, 6) +
    lit('M-34,-22 a15,15 0 0 1 12,-22 a18,16 0 0 1 32,-4 a16,16 0 0 1 24,18 a14,14 0 0 1 -8,24 H-22 a14,14 0 0 1 -12,-16Z', white, {
      depth: 6,
    }) +
    lit(roundPath(36, -26, 13, 15), navy, { depth: 3 }) +
    disc(39, -28, 3, '#ffffff'),
);

/**
 * Body, head and beak are one outline, so the wing has to come after it to lie on top. The feet
 * reach down to 44, near the 50 that `on` reckons with.
 */
const dove =
  lit('M-40,10 C-50,-26 -10,-40 14,-30 C20,-58 54,-58 54,-32 L66,-26 L52,-20 C48,18 4,34 -40,10Z', grey, { depth: 7 }) +
  lit('M-60,-10 C-34,-24 -6,-18 8,0 C-10,16 -36,16 -60,-10Z', white, { depth: 4 }) +
  disc(42, -36, 4.4, '#2b1a26') +
  rod('M-4,22 V44 M12,22 V44', bronze, 5);

/**
 * The order makes the lion: the mane goes over the body, then the head covers the inner half of
 * the mane, and the face and paws come last. With the head before the mane, the balls would lie
 * over its edge.
 */
const lionOfStone =
  lit('M-56,50 C-62,-4 -36,-30 0,-30 C36,-30 62,-4 56,50Z', stone, { depth: 9 }) +
  times(9, (n) => {
    // Nine steps of 40 degrees close the circle at 360; with another number of balls the 40 has to
    // change too. Math.cos and Math.sin want radians.
    const turn = (n * 40 * Math.PI) / 180;
    // The ring has the radii of the head, 40 and 34, so each ball sits about on its edge and
    // sticks out by half. The first is at 40,-46; the second, at 40 degrees, near 31,-24, since y
    // grows downwards.
    return ball(Math.cos(turn) * 40, -46 + Math.sin(turn) * 34, 15, stone);
  }) +
  lit(roundPath(0, -44, 40, 34), stone, { depth: 7 }) +
  shut(0, -50) +
  oval(0, -38, 8, 5, '#434865') +
  smile(0, -30, 9) +
  both(lit('M18,50 C16,30 44,30 44,50Z', stone, { depth: 4 }));

/**
 * Undefined counts as no argument, so a lit lantern gets the default paint and an unlit one iron.
 * The glow is painted last, over the lantern, and shares its middle at 62, just above the top of
 * the post.
 */
const lamp = (isLit: boolean) =>
  post(MID, 64) + moved(MID, 62, things.lantern(isLit ? undefined : iron), 0.8) + (isLit ? shine(MID, 62, 80, '#ffd46a') : '');

/**
 * Sizes multiply: the eyes are drawn at 1.3 and the scene enlarges the whole stone by 1.3 again,
 * so they end up at 1.69. The foot at 50 is what `on` expects.
 */
const blankStone = lit('M-48,50 V-44 C-48,-76 48,-76 48,-44 V50Z', stone, { depth: 9 }) + eyes(0, -20, 1.3) + smile(0, 4, 6);

/**
 * The hull has no inside, so its scene paints the person first and the boat over the legs. Placed
 * at 186 with size 1.1, the keel reaches about 215, a little below its shadow's middle at 210.
 */
const boat = lit('M-96,-26 C-60,-10 60,-10 96,-30 C90,14 56,26 0,26 C-56,26 -88,14 -96,-26Z', wood, { depth: 9 });

/**
 * On the signpost `sign` mirrors only the board, so the words on the left one can still be read.
 * The bridge's curve is 159 high at its middle above and 178 below; the person at 164 therefore
 * stands on the planks, and has to be painted after them. A turn of 180 puts the cups beside the
 * teapot and the pigeon's map upside down.
 */
const choices: Recipes = {
  signpost: road('choice', post(MID, 50), sign(266, 84, '那边') + sign(134, 124, '那边', -1), moved(176, 204, tuft(24, '#6c8c58', 4))),
  sleepingCat: road(
    'choice',
    coin(256, 196, 0.5),
    grounded(196, 204, 120, '#2a1c40'),
    moved(196, 202, sleeper(paints.orange), 1.2),
    moved(96, 92, words('z', 34, { block: true })) + moved(70, 62, words('z', 24, { block: true })),
  ),
  poet: road('choice', at(176, 1042), moved(300, 168, things.teaCup(), 0.8)),
  teapot: road(
    'choice',
    on(190, things.teapot() + eyes(0, 2, 0.8) + smile(0, 16, 5), 1.3),
    [96, 306].map((x) => grounded(x, 206, 30, '#2a1c40') + moved(x, 186, things.teaCup(), 0.66, 180)).join(''),
  ),
  stoneLion: road('choice', post(282, 60), on(196, lionOfStone, 1.24), line('M266,90 l14,-8 M268,112 l16,0 M266,134 l14,8', '#ffffff', 3)),
  bridge: road(
    'choice',
    oval(MID, 214, 190, 22, '#7cc0cc', 'opacity=".85"'),
    lit('M24,206 Q200,112 376,206 L356,214 Q200,142 44,214Z', wood, { depth: 6 }),
    moved(MID, 164, person(1037, 0.68)),
  ),
  pigeon: road('choice', on(176, dove, 1.36), moved(286, 148, things.map(), 0.86, 180)),
  streetLamp: road('choice', lamp(false), moved(120, 178, things.candleStick(), 0.6), shine(120, 150, 44, '#ffd46a')),
  painter: road(
    'choice',
    at(150, 1014),
    rod('M262,206 L286,90 L312,206', wood, 7) +
      lit('M246,86 H330 V154 H246Z', paper, { depth: 4 }) +
      moved(288, 122, things.littleTree(), 0.5),
  ),
  dryBoat: road(
    'choice',
    moved(176, 186, person(1034, 0.9)),
    grounded(192, 210, 110, '#2a1c40'),
    moved(192, 186, boat, 1.1),
    line('M240,130 L300,206', '#8a5c3c', 8),
  ),
  sheep: road(
    'choice',
    rod('M176,200 V140 M232,200 V140 M164,156 H244 M164,178 H244', wood, 9),
    moved(204, 116, sheep, 0.94, -12) + [306, 364].map((x) => moved(x, 190, sheep, [-0.8, 0.8])).join(''),
    moved(90, 204, boulder(moss, 0.7)) + moved(92, 130, words('z', 30, { block: true })),
  ),
  blankStone: road('choice', on(MID, blankStone, 1.3)),
};

// ---- fights and the stall -----------------------------------------------------------------------

/** Common monsters, side by side; a minus turns one around. */
const gang = (...ids: number[]) =>
  ids
    .map((id, n) => {
      // Centres the row on MID whatever its length, 84 apart: three stand at 116, 200 and 284,
      // four at 74, 158, 242 and 326.
      const x = MID + (n - (ids.length - 1) / 2) * 84;
      // The sign of the id is only a direction, so `person` gets the bare number, and the sign
      // becomes the horizontal scale: -1050 is monster 1050, mirrored.
      return grounded(x, 208, 32, '#2a1c40') + moved(x, 208, person(Math.abs(id), 0.78), [Math.sign(id), 1]);
    })
    .join('');

/** The wall is polite, but it is a wall. */
const wall =
  lit('M-150,70 V-70 H-106 V-84 H-52 V-70 H-6 V-86 H54 V-70 H104 V-82 H150 V70Z', ['#d8a08c', '#a8645c', '#643440'], { depth: 10 }) +
  line(
    'M-146,-34 H146 M-146,4 H146 M-146,40 H146 M-90,-66 V-34 M0,-66 V-34 M90,-66 V-34 M-46,-34 V4 M48,-34 V4 M-100,4 V40 M0,4 V40 M96,4 V40 M-50,40 V68 M50,40 V68',
    '#643440',
    4,
    'opacity=".6"',
  ) +
  both(
    oval(40, -14, 15, 18, '#ffffff', 'stroke="#2b1a26" stroke-width="3"') +
      disc(37, -10, 7, '#2b1a26') +
      rod('M18,-44 Q44,-62 72,-42', paints.black, 13),
  ) +
  line('M-20,24 Q0,34 20,24', '#2b1a26', 5);

/**
 * The notes of the queue repeat the places that `gang` works out for three, so they have to follow
 * if its spacing changes; they tilt by 8, 0 and -8. The stall's awning is seven strips of 27, from
 * 190 to 379, orange at both ends because even ones are orange. In the gate five strokes turned by
 * 72 degrees fill the whole circle.
 */
const fights: Recipes = {
  circle: road('fight', gang(1050, 1053, -1050, -1052), moved(MID, 214, things.logs(), 0.34)),
  askFire: road('fight', gang(1051, 1055, 1056), shine(326, 140, 70, '#ffd46a') + moved(326, 150, things.lantern(), 0.7)),
  quarrel: road(
    'fight',
    gang(-1054, -1051, 1053, 1050),
    moved(92, 56, words('←', 44, { block: true })) + moved(308, 56, words('→', 44, { block: true })),
  ),
  queue: road(
    'fight',
    gang(1052, 1053, 1050),
    [
      [116, 3],
      [200, 2],
      [284, 1],
    ]
      .map(([x, n]) => note(x!, 54, `${n}`, (n! - 2) * 8))
      .join(''),
  ),
  wall: road('fight', grounded(MID, 206, 160, '#2a1c40'), moved(MID, 138, wall)),
  stall: road(
    'choice',
    at(108, 1008),
    lit('M196,150 H372 V208 H196Z', wood, { depth: 7 }) +
      moved(236, 130, things.rose(), 0.5) +
      moved(286, 128, things.pearl(), 0.46) +
      moved(336, 130, things.peach(), 0.5),
    times(7, (n) => lit(`M${190 + n * 27},54 h27 v26 a13.5,13.5 0 0 1 -27,0Z`, n % 2 ? white : paints.orange, { depth: 3 })) +
      rod('M202,84 V150 M368,84 V150', wood, 7),
  ),
  /** The gate, where the boy with the lantern waits. */
  gate: road(
    'find',
    rod('M110,214 V52 M290,214 V52', red, 16) + lit('M84,58 Q200,28 316,58 L310,38 Q200,10 90,38Z', red, { depth: 5 }),
    disc(MID, 128, 68, down('#d8a8ff', '#7c3cc8')) +
      times(5, (n) => moved(MID, 128, line('M0,-8 C30,-10 50,-30 46,-50', '#f4e0ff', 6, 'opacity=".8"'), 1, n * 72)),
    at(MID, 1036, 0.46),
  ),
};

/**
 * The four tables become one before the names get their ending, so `peach` turns into `peach.jpg`.
 * A name has to be unique across all four: of two equal ones the later table's drawing would
 * silently replace the earlier.
 */
export default Object.fromEntries(
  Object.entries({ ...finds, ...talks, ...choices, ...fights }).map(([name, drawn]) => [`${name}.jpg`, drawn]),
) satisfies Recipes;
