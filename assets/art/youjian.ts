/** Mail: envelopes, sealed and opened, and the paper of a letter with its airmail edge. */

import { down, ink, picture, type Recipes, rect, shape, sign } from '#art';

const WIDTH = 670;
const HEIGHT = 630;
const EDGE = 14;
const STEP = 44;

/** Slanted stripes in the city's two colours, cut to a band along the upper edge. */
const stripes = (length: number) =>
  Array.from({ length: Math.ceil(length / STEP) + 1 }, (_, at) =>
    shape(`M${at * STEP - 14},0 h18 l10,${EDGE} h-18Z`, at % 2 ? '#4fa89c' : '#d8574a'),
  ).join('');

const band = (x: number, y: number, length: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><svg width="${length}" height="${EDGE}" overflow="hidden">${stripes(length)}</svg></g>`;

const letter = picture(
  WIDTH,
  HEIGHT,
  rect(2, 4, WIDTH - 4, HEIGHT - 6, 10, ink, 'opacity=".35"') +
    rect(2, 2, WIDTH - 4, HEIGHT - 8, 10, down('#fffdf4', '#f6ead0'), `stroke="${ink}" stroke-width="3"`) +
    band(12, 8, WIDTH - 24, 0) +
    band(12, HEIGHT - 12 - EDGE, WIDTH - 24, 0) +
    band(8 + EDGE, 24, HEIGHT - 52, 90) +
    band(WIDTH - 8, 24, HEIGHT - 52, 90),
  { grid: '60,40,60,40' },
);

export default {
  yidu: sign('envelope', 76, 'grey'),
  weidu: sign('envelope', 76, 'gold'),
  letter,
} satisfies Recipes;
