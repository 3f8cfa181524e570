/** What was won lies on a scroll: silk with golden flowers, paper, a rod at each end. */

import { across, disc, down, line, moved, oval, picture, type Recipes, rect, sweep, times } from '#art';

const INK = '#2b1a26';
const WIDE = 754;
const SILK = 31;
/** From one flower to the next. */
const STEP = 38;

/**
 * Five petals, 72 degrees apart, close the circle; the disc comes last and covers their inner
 * ends.
 */
const flower =
  times(5, (at) => moved(0, 0, oval(0, -6, 4, 5.4, '#ffd982', 'stroke="#a8641c" stroke-width="1"'), 1, at * 72)) + disc(0, 0, 3, '#d8742a');

/**
 * There are 21 flowers, from 754 / 38 rounded up, plus one. Number 10 sits in the middle at 377,
 * the first at -3 and the last at 757, so the pattern is cut alike at both edges. The 10 is half
 * of the 20 steps and must follow a change of width or step.
 */
const border = (y: number) =>
  rect(0, y, WIDE, SILK, 0, down('#8a2a4c', '#5c1838')) +
  line(`M0,${y + 2} H${WIDE} M0,${y + SILK - 2} H${WIDE}`, '#e5a83c', 2.5) +
  times(Math.ceil(WIDE / STEP) + 1, (at) => moved(WIDE / 2 + (at - 10) * STEP, y + SILK / 2, flower));

/**
 * The upper border and the shadow below it take 40 of the scroll's height, the lower border 31;
 * the 42 and 34 in its grid are just larger than these.
 */
export default {
  scroll: picture(
    WIDE,
    150,
    rect(0, 0, WIDE, 150, 0, down('#fffaf0', '#eedcb4')) +
      rect(0, SILK, WIDE, 9, 0, down('#5c183855', '#5c183800')) +
      border(0) +
      border(150 - SILK),
    { grid: '42,2,34,2' },
  ),
  rod: picture(
    36,
    120,
    disc(18, 14, 11, '#f0b94a', `stroke="${INK}" stroke-width="3"`) +
      disc(18, 106, 11, '#d89a34', `stroke="${INK}" stroke-width="3"`) +
      rect(4, 24, 28, 72, 5, across('#f08078', '#c9313a 45%', '#7a1430'), `stroke="${INK}" stroke-width="3"`) +
      rect(2, 22, 32, 9, 3, across('#ffe59e', '#c98a2c'), `stroke="${INK}" stroke-width="2.5"`) +
      rect(2, 89, 32, 9, 3, across('#ffe59e', '#c98a2c'), `stroke="${INK}" stroke-width="2.5"`),
    { grid: '34,2,34,2' },
  ),
  sweep: picture(560, 130, sweep()),
} satisfies Recipes;
