/** Who stands for each window of events, with a sky and one thing of his own. */

import {
  around,
  bamboo,
  cloudSea,
  cloudySky,
  corners,
  counter,
  curtain,
  disc,
  farHills,
  feast,
  floatingRock,
  forest,
  heroAt,
  line,
  lit,
  lotus,
  moon,
  moved,
  paints,
  paperLamp,
  pennant,
  planks,
  type Recipes,
  RISE,
  rays,
  roundWindow,
  shine,
  starrySky,
  sun,
  things,
  tied,
  times,
  water,
} from '#art';

/**
 * Describes one scene per event as plain data and leaves the arranging to `feast`. What stands
 * `behind` is drawn around 0, 0, so `feast` has to bring it to its place, while `land` is given in
 * the picture's own measures and mostly ends at EDGE. The small builders make strings that go into
 * those fields: a ship and stepping stones for the land, a wheel and a star dial for the back.
 * `host` puts the hero with the given number in front, a little smaller and 74 lower unless an
 * entry says otherwise. Nothing is shared between entries but these constants, so one can change
 * without the others.
 */
const EDGE = 370;

/** With red sails, far out. */
const junk =
  lit('M-70,-14 L-52,20 H52 L76,-22 L48,-6Z', paints.wood, { depth: 6 }) +
  lit('M-6,-14 L-4,-120 Q40,-96 46,-14Z', paints.red, { depth: 6, over: line('M-5,-44 H44 M-5,-74 H38', '#5c1420', 2) }) +
  lit('M-14,-14 V-92 Q-52,-66 -56,-14Z', paints.red, { depth: 5, over: line('M-14,-40 H-54', '#5c1420', 2) });

/** His feet lie below the edge. */
const host = (id: number, size = 0.92, below = 74) => heroAt(0, below, id, size);

/** With a lamp at the end of each spoke. */
const wheel =
  disc(0, 0, 150, 'none', 'stroke="#ffe0a0" stroke-width="5"') +
  around(12, line('M0,0 V-150', '#ffe0a080', 3)) +
  corners(12, 150)
    .map(([x, y]) => moved(x, y, paperLamp(13)))
    .join('');

/** The sky's twelve houses. */
const starDial =
  disc(0, 0, 150, '#f0d89030', 'stroke="#ffe0a0" stroke-width="4"') +
  disc(0, 0, 104, 'none', 'stroke="#ffe0a0" stroke-width="2"') +
  around(12, line('M0,-104 V-150', '#ffe0a0', 3) + disc(0, -127, 7, '#fff0c0'));

/** Each higher than the one before. */
const steps = times(
  4,
  (at) => floatingRock(60 + at * 104, 344 - at * 22, 44 - at * 5) + moved(60 + at * 104, 290 - at * 22, paperLamp(15)),
);

/**
 * Fields that a scene doesn't need are left out, but `host` is given even when it is empty. `tied`
 * takes a size as its second argument, so it is called through a small function: passed straight
 * to `map`, it would get the place in the list as the size. The pennants repeat gold, cyan and
 * red, and `at % 3` stays between 0 and 2, so the `!` holds. The three lotuses stand at y 330, 322
 * and 314, each with its light 10 higher. Curtains begin RISE above the picture and still end at
 * EDGE.
 */
export default {
  'event_welfare.jpg': feast({
    sky: ['#4a2030', '#8c4440', '#d89870'],
    behind: roundWindow(0, 0, 150, disc(0, 0, 150, '#a8d8d0') + moon(30, -30, 50)),
    land: counter(EDGE),
    hung: [tied(things.herbs()), tied(things.herbs())],
    lying: [things.calendar(), things.teapot(), things.teaCup()],
    host: host(1024, 1),
  }),
  'event_climb.jpg': feast({
    sky: ['#5c9cdc', '#a8d4e8', '#ffe4b8'],
    behind: sun(0, 0, 110),
    land: cloudSea(EDGE - 20, '#fff6e8', 4) + steps,
    above: cloudySky,
    host: host(1036, 1, 72),
  }),
  'event_harbour.jpg': feast({
    sky: ['#2c80cc', '#84c8ec', '#fff0cc'],
    behind: sun(0, 0, 110),
    land: water(566, EDGE - 90, EDGE, 5, { rings: 0 }) + moved(300, EDGE - 62, junk),
    lying: [things.crate(), things.basket()],
    above: cloudySky,
    host: host(1034),
  }),
  'event_week.jpg': feast({
    sky: ['#20507c', '#6c8cc0', '#ffb8b0'],
    behind: moon(0, 0, 140),
    land: farHills(EDGE, '#3c4c80', '#2c3868'),
    hung: Array.from({ length: 7 }, () => paperLamp(17)),
    above: starrySky,
    host: host(1904, 0.9, 96),
  }),
  'event_cities.jpg': feast({
    sky: ['#1c84a0', '#6cc8c4', '#e8f6d0'],
    behind: sun(0, 0, 110),
    land: cloudSea(EDGE - 40, '#d8f0e8', 8) + floatingRock(110, 300, 90) + floatingRock(330, 320, 70),
    hung: [paperLamp(24), paperLamp(24, paints.cyan)],
    above: cloudySky,
    host: host(50002),
  }),
  'event_carnival.jpg': feast({
    sky: ['#7c1484', '#dc3c8c', '#ffb464'],
    behind: wheel,
    hung: Array.from({ length: 9 }, (_, at) => pennant([paints.gold, paints.cyan, paints.red][at % 3]!)),
    above: starrySky,
    host: host(1022, 0.88, 74),
  }),
  'event_divination.jpg': feast({
    sky: ['#1c1c54', '#4c4c9c', '#b494d0'],
    behind: starDial,
    land: farHills(EDGE, '#343470', '#24244c'),
    hung: [things.tally(), things.starDice(), things.tally(), things.yinYang()].map((thing) => tied(thing)),
    above: starrySky,
    host: host(1002),
  }),
  'event_newHero.jpg': feast({
    sky: ['#0f2c44', '#1c5c74', '#3c8c94'],
    behind: rays(0, 0, 260, '#d8f4ff', 16, 0.5),
    land: planks(EDGE - 50, EDGE, ['#3c6c74', '#1c3c4c'], '#0c2430') + moved(0, -RISE, curtain(0, EDGE + RISE, paints.red)),
    hung: [paperLamp(40)],
    host: host(1013, 0.88, 96),
  }),
  'event_hundred.jpg': feast({
    low: true,
    sky: ['#12483c', '#3c8c64', '#ecd890'],
    behind: moon(0, 0, 140),
    land: water(566, EDGE - 90, EDGE, 5, { rings: 3 }),
    hung: Array.from({ length: 4 }, () => tied(things.commandFlag())),
    host: host(1041, 0.9, 80),
  }),
  // Their host stands there himself.
  'event_gathering.jpg': feast({
    sky: ['#241440', '#54407c', '#9c88b4'],
    behind: rays(0, 0, 240, '#d8c8ff', 12, 0.35) + moon(0, 0, 120),
    land:
      water(566, EDGE - 100, EDGE, 7, { rings: 3 }) +
      [90, 210, 330].map((x, at) => shine(x, EDGE - 50 - at * 8, 70, '#8cffe8', '90') + lotus(x, EDGE - 40 - at * 8, 0.7)).join(''),
    above: starrySky,
    host: '',
  }),
  'event_errands.jpg': feast({
    sky: ['#2c5c34', '#7cac58', '#f8e4a0'],
    behind: sun(0, 0, 110),
    land: forest(EDGE, 120, '#3c6c3c', 4) + bamboo(24, EDGE, 330, 30, '#1c4424', '#7cb45c'),
    hung: [things.letter(), things.contract(), things.notebook()].map((thing) => tied(thing, 0.7)),
    above: cloudySky,
    host: host(1023),
  }),
  'event_gifts.jpg': feast({
    sky: ['#4c1c24', '#b04438', '#ffc070'],
    behind: sun(0, 0, 130),
    land: farHills(EDGE, '#a04840', '#742c34'),
    hung: [things.gift(), things.luckyBag(), things.redPacket(), things.gift()].map((thing) => tied(thing, 0.66)),
    above: cloudySky,
    host: host(1042, 0.96, 66),
  }),
  'event_choice.jpg': feast({
    sky: ['#241c3c', '#5c4478', '#d8a088'],
    behind: roundWindow(0, 0, 150, disc(0, 0, 150, '#e8c890')),
    land: counter(EDGE),
    lying: [things.openBook(), things.inkstone(), things.seal()],
    host: host(1020),
  }),
  'event_stage.jpg': feast({
    sky: ['#14284c', '#345c94', '#c8a8c8'],
    behind: rays(0, 0, 260, '#fff0c0', 14, 0.5),
    land: planks(EDGE - 50, EDGE, ['#a8644c', '#5c2c34'], '#3c1c28') + moved(0, -RISE, curtain(0, EDGE + RISE, paints.purple)),
    lying: [things.drum(), things.zither()],
    host: host(1049, 1),
  }),
} satisfies Recipes;
