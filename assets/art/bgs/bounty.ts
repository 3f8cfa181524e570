/**
 * The counter of the teahouse, where errands are handed out: notes on the wall, tea on the stove.
 */

import {
  disc,
  down,
  dusk,
  line,
  moved,
  paints,
  paperLamp,
  picture,
  type Recipes,
  rect,
  shine,
  stage,
  steam,
  things,
  times,
  wall,
} from '#art';

/**
 * Height of the room. The board for the notes is given this height too, although it starts at 96,
 * so its lower edge and round corners fall outside the picture.
 */
const HIGH = 316;
/**
 * Thickness of the counter. Its picture is 70 higher, 126 in all, to leave room for the pot and
 * its steam.
 */
const COUNTER = 56;

/** A note with its pin. */
const note = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})">${rect(0, 0, 52, 62, 4, '#f3e2b8', 'stroke="#5a3a20" stroke-width="2.5"')}${line('M10,20 H42 M10,32 H42 M10,44 H30', '#b08a58', 3)}${disc(26, 5, 5, '#c62b2b')}</g>`;

/**
 * The counter is a picture of its own, as webp, because jpg knows no transparency and the space
 * above the wood must stay open. In the room the cups stand at 452 and 488, on the shelf that runs
 * from 430 to 506.
 */
export default {
  'bounty.jpg': stage(
    HIGH,
    '#5a2a2c',
    wall(HIGH, ['#8a4a34', '#b06a40'], '#4a2028'),
    rect(0, 96, 420, HIGH, 12, down('#6e3a2a', '#4a2420'), 'stroke="#2e1614" stroke-width="4"'),
    rect(8, 104, 404, HIGH, 8, '#7e4632'),
    note(346, 116, 7) + note(352, 196, -6),
    moved(468, 0, paperLamp(22)) + moved(700, 6, paperLamp(28)),
    shine(580, 150, 210, '#ffd08a', '80'),
    times(2, (at) => moved(452 + at * 36, 150, things.teaCup(paints.white), 0.22)) + line('M430,156 H506', '#3a1c18', 6),
    dusk(HIGH, '#2a1018'),
  ),
  // She stands behind it.
  'bountyCounter.webp': picture(
    750,
    COUNTER + 70,
    rect(0, 70, 750, COUNTER, 0, down('#c07a44', '#7a4428')) +
      line('M0,71 H750', '#f0b878', 4) +
      line('M0,96 H750', '#5a2e1c70', 3) +
      moved(454, 66, things.teapot(), 0.62) +
      moved(470, 32, steam(0.42)) +
      moved(690, 72, things.teaCup(paints.white), 0.34),
  ),
} satisfies Recipes;
