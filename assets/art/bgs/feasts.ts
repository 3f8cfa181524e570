/** The other feasts of the year, each with its host and the weather of its season. */

import {
  bamboo,
  cloudSea,
  cloudySky,
  farHills,
  feast,
  heroAt,
  line,
  lit,
  moon,
  moved,
  type Paint,
  paints,
  paperLamp,
  pennant,
  type Recipes,
  rays,
  starrySky,
  sun,
  things,
  tied,
  water,
} from '#art';

/**
 * Gives each feast its colours, its background and its host, and lets `feast` put them together.
 * EDGE is where the land ends, and pieces such as hills and water are measured from it. Suns,
 * moons and rays are drawn around 0, 0 instead. Optional fields are simply missing, as the land is
 * for the lamps.
 */
const EDGE = 370;
/**
 * All hosts here share one size and, since no entry passes `below`, one depth.
 */
const host = (id: number, below = 74) => heroAt(0, below, id, 0.92);

/**
 * The tail starts at the lowest corner, y 40. Its `t` mirrors the first bend, so it swings right,
 * then left, and ends at 90.
 */
const kite = (paint: Paint) =>
  lit('M0,-34 L27,-4 L0,40 L-27,-4Z', paint, { depth: 5, over: line('M0,-30 V36 M-24,-4 H24', '#fff4d8', 2.4) }) +
  line('M0,40 q12,14 0,26 t0,24', paint[1], 3);
const { red, gold, cyan, jade } = paints;

/**
 * The kites hang at x 90, 210 and 330, with the middle one 36 lower, and turn by 14, 2 and -10
 * degrees. `tied` is wrapped in a function because `map` would otherwise pass it the place in the
 * list as a size.
 */
export default {
  'feast_flowers.jpg': feast({
    sky: ['#e0709c', '#f8b0b4', '#fff2d0'],
    behind: sun(0, 0, 120),
    land: farHills(EDGE, '#7cb468', '#4c8c50'),
    hung: [things.blossom(), things.orchid(), things.blossom(), things.orchid()].map((thing) => tied(thing)),
    above: cloudySky,
    host: host(1017),
  }),
  'feast_kites.jpg': feast({
    sky: ['#3890c4', '#98d4dc', '#f4f4c8'],
    behind: sun(0, 0, 110),
    land:
      farHills(EDGE, '#8cbc74', '#5c9458') +
      [red, cyan, gold].map((paint, at) => moved(90 + at * 120, 216 + (at % 2) * 36, kite(paint), 1, 14 - at * 12)).join(''),
    above: cloudySky,
    host: host(1033),
  }),
  'feast_lamps.jpg': feast({
    sky: ['#1c1c5c', '#6c3c8c', '#ffa070'],
    behind: rays(0, 0, 250, '#ffe0a0', 16, 0.4) + moon(0, 0, 130),
    hung: [red, gold, cyan, jade, red].map((paint) => paperLamp(21, paint)),
    above: starrySky,
    host: host(1907),
  }),
  'feast_boats.jpg': feast({
    sky: ['#147c94', '#5cc0b8', '#f4f0b8'],
    behind: sun(0, 0, 120),
    land: water(566, EDGE - 90, EDGE, 5, { rings: 2 }),
    hung: [red, gold, jade, red, gold, jade].map(pennant),
    lying: [things.drum()],
    above: cloudySky,
    host: host(1001),
  }),
  'feast_moon.jpg': feast({
    sky: ['#142050', '#3c4c94', '#d8a0b8'],
    behind: moon(0, 0, 158),
    land: farHills(EDGE, '#34407c', '#242c5c'),
    lying: [things.mooncake(), things.teapot(), things.mooncake()],
    above: starrySky,
    host: host(1027),
  }),
  'feast_heights.jpg': feast({
    sky: ['#4c7cbc', '#e8b48c', '#ffe8b0'],
    behind: sun(0, 0, 120),
    land: cloudSea(EDGE - 60, '#fff0dc', 6) + farHills(EDGE, '#d0783c', '#a0502c'),
    lying: [things.gourd(), things.sunflower()],
    above: cloudySky,
    host: host(1028),
  }),
  'feast_solstice.jpg': feast({
    sky: ['#101c44', '#2c5484', '#a8c8e0'],
    behind: moon(0, 0, 110),
    land: farHills(EDGE, '#8cacd0', '#dcecf8') + bamboo(24, EDGE, 300, 26, '#1c3c4c', '#8cc4c0'),
    hung: [paperLamp(20), tied(things.snowflake()), paperLamp(20), tied(things.snowflake())],
    lying: [things.bowl()],
    above: starrySky,
    host: host(1021),
  }),
} satisfies Recipes;
