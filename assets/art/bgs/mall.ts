/**
 * The mall at night: shelves below a striped awning, one lantern, and the cat to whom all of it
 * belongs.
 */

import {
  ball,
  bookshelf,
  both,
  dusk,
  gleam,
  line,
  lit,
  moved,
  oval,
  paints,
  paperLamp,
  type Recipes,
  rect,
  roundPath,
  shape,
  shine,
  sparks,
  stage,
  things,
  times,
} from '#art';

/**
 * Stacks the shop from back to front. A half-transparent dark sheet lies over the shelves alone,
 * because the lamp, awning, cat and counter are painted after it and keep their full colours.
 * Moving a layer across that sheet changes its brightness.
 */
const HIGH = 330;
/**
 * The upper edge of the counter, at 290. The board drawn from there is 46 high and ends at 336, so
 * its lower outline falls outside the picture.
 */
const COUNTER = HIGH - 40;

/**
 * Ten stripes of 75 fill the width of 750. Number 3 runs from 225 to 300 and is cream, as the odd
 * ones are. The curve's control point at 114 makes the scallop hang down to 99, not to 114.
 */
const stripe = (at: number) =>
  shape(
    `M${at * 75},0 H${at * 75 + 75} V84 Q${at * 75 + 37},114 ${at * 75},84 Z`,
    at % 2 ? '#f6ead0' : '#c8323c',
    'stroke="#2a1020" stroke-width="3"',
  );

/** With a blue cap and a paw for every customer; it sits on the point 0, 0. */
export const cat =
  lit('M-44,4 C-50,-44 -30,-62 0,-62 C30,-62 50,-44 44,4Z', paints.white, { depth: 7 }) +
  lit('M-33,-48 Q0,-30 33,-48 L30,-36 Q0,-18 -30,-36Z', paints.red, { depth: 3 }) +
  ball(0, -27, 8, paints.gold) +
  lit('M-46,-98 L-50,-146 L-14,-126Z', paints.orange, { depth: 4 }) +
  lit('M46,-98 L50,-146 L14,-126Z', paints.black, { depth: 4 }) +
  lit(roundPath(0, -88, 53, 42), paints.white, {
    depth: 7,
    inside: oval(-42, -112, 30, 26, '#f4983a') + oval(46, -112, 26, 24, '#4a3f5c'),
  }) +
  lit('M-33,-122 C-30,-154 30,-154 33,-122 Q0,-110 -33,-122Z', paints.blue, { depth: 6 }) +
  lit('M-38,-124 Q0,-108 38,-124 L36,-114 Q0,-98 -36,-114Z', paints.navy, { depth: 2 }) +
  both(
    oval(20, -88, 6, 8, '#2b1a26') +
      oval(18, -91, 2, 2.6, '#ffffff') +
      oval(34, -74, 9, 5, '#f9a6bc') +
      line('M44,-82 l20,-5 M44,-76 l20,2', '#6a5a68', 2),
  ) +
  oval(0, -78, 5, 3.6, '#e0607c') +
  line('M-10,-72 q5,7 10,0 q5,7 10,0', '#2b1a26', 2.6) +
  lit(roundPath(58, -62, 15, 20), paints.white, { depth: 5 }) +
  oval(58, -62, 6, 7, '#f9a6bc') +
  gleam(-26, -104, 4, 8, 14);

/**
 * The cat comes before the counter, which hides its lowest few pixels so that it seems to sit
 * behind; teapot and coins come after and stand in front.
 */
export default {
  'mall.jpg': stage(
    HIGH,
    '#241a48',
    moved(0, 30, bookshelf(250, 5, 4)) + moved(500, 30, bookshelf(250, 5, 9)),
    rect(0, 0, 750, HIGH, 0, '#1c143c60') + shine(430, 200, 240, '#9a8cff') + shine(600, 240, 200, '#ffd08a'),
    moved(60, 128, paperLamp(20)),
    times(10, stripe),
    moved(672, COUNTER + 4, cat, 0.84),
    rect(0, COUNTER, 750, 46, 0, '#7a4428', 'stroke="#2a1020" stroke-width="3"') + rect(0, COUNTER, 750, 9, 0, '#b87848'),
    moved(64, COUNTER - 20, things.teapot(), 0.46) + moved(322, COUNTER - 22, things.coins(), 0.48),
    sparks('250,140,7 560,150,8 470,230,6') + dusk(HIGH, '#140c20'),
  ),
} satisfies Recipes;
