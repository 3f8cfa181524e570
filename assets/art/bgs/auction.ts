/**
 * The hall of the auction house: panelled walls, a round window, and curtains that open for what is
 * to be sold.
 */

import { curtain, down, line, moved, paperLamp, type Recipes, rect, roundWindow, shine, sky, stage, times } from '#art';

const HIGH = 300;

/** A panel of dark wood, with light on its upper edge. */
const panel = (x: number) =>
  rect(x, 120, 112, 200, 8, down('#5c2438', '#3c162a'), 'stroke="#2a0c1c" stroke-width="3"') +
  rect(x + 12, 132, 88, 176, 6, 'none', 'stroke="#8a3c4c" stroke-width="2"');

export default {
  'auction.jpg': stage(
    HIGH,
    '#2a0e1e',
    rect(0, 0, 750, HIGH, 0, down('#7a2c40', '#4a1a30')),
    times(6, (at) => panel(at * 126 + 4)),
    rect(0, 104, 750, 10, 0, '#a8623a') + line('M0,104 H750', '#e5b04f', 2),
    roundWindow(560, 96, 84, sky(240, '#1c1648', '#4a3480 60%', '#8a4a78')),
    shine(560, 150, 220, '#ffb070', '70') + shine(120, 60, 150, '#ff9060', '50'),
    moved(330, 0, paperLamp(22)),
    curtain(0, 300, undefined, 1) + curtain(750, 300, undefined, -1),
  ),
} satisfies Recipes;
