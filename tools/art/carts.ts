/** The carts of the escort: five that tell what they are worth without a number. */

import { ball, gleam, LINE, lit, type Paint, paints, paperLamp, rod, times } from './brushes';
import { disc, line, moved, oval } from './picture';
import * as things from './things';

/**
 * Builds each cart as one string of parts laid over each other from back to front: shadow, shaft,
 * load, bed, wheels. The five loads are put together once, while the module loads, so the helpers
 * they use must be defined above them. The bed's upper edge is at y 6 and is drawn after the load,
 * so it covers feet that reach down to y 8.
 */
const { wood, gold, blue, violet, red, paper, iron } = paints;

/**
 * Both rims have a radius of 18: the dark one is 11 wide, the wood on it 6, which leaves an
 * outline of 2.5 on either side. Four lines through the hub make eight spokes.
 */
const wheel = (x: number) =>
  moved(
    x,
    34,
    disc(0, 0, 18, 'none', `stroke="${LINE}" stroke-width="11"`) +
      disc(0, 0, 18, 'none', `stroke="${wood[1]}" stroke-width="6"`) +
      times(4, (at) => moved(0, 0, line('M0,-16 V16', wood[2], 4), 1, at * 45)) +
      ball(0, 0, 6, gold, { line: 2 }),
  );

const sack = (x: number, y: number, size: number) =>
  moved(
    x,
    y,
    lit('M-16,0 C-28,-2 -26,-26 -10,-32 L-15,-42 H13 L9,-32 C26,-26 28,-2 16,0Z', paper, {
      depth: 5,
      line: 3,
    }) + line('M-10,-32 H9', red[1], 4),
    size,
  );

const canvas = ([light, middle, deep]: Paint) =>
  lit('M-52,6 C-54,-52 54,-52 52,6Z', [light, middle, deep], { depth: 8, line: 3 }) +
  line('M-22,-32 C-28,-20 -28,-6 -27,4 M20,-32 C27,-20 27,-6 26,4', deep, 3, 'opacity=".55"') +
  gleam(-26, -24, 5, 12, 40, 0.5);

/**
 * The eaves come after the walls and the bright opening and cover their tops: those begin at y -24
 * and -16, the eaves end at -12.
 */
const roof =
  lit('M-38,8 V-24 H38 V8Z', red, { depth: 6, line: 3 }) +
  lit('M-13,8 V-16 H13 V8Z', ['#fff4c0', '#ffc860', '#c87828'], { depth: 2, line: 2.4 }) +
  lit('M-62,-20 C-42,-26 -28,-38 -20,-54 H20 C28,-38 42,-26 62,-20 L56,-12 H-56Z', gold, {
    depth: 7,
    line: 3,
  }) +
  line('M-10,-50 L-20,-20 M10,-50 L20,-20 M0,-50 V-20', gold[2], 2.4, 'opacity=".5"') +
  ball(0, -60, 7, gold, { line: 2.4 });

/** What lies on each, from the plainest to the best. */
const loads = [
  sack(-28, 8, 0.94) + sack(28, 8, 0.94) + sack(0, 6, 1.16),
  canvas(blue),
  canvas(violet) + moved(-52, -22, paperLamp(8)) + moved(52, -22, paperLamp(8)),
  rod('M-46,8 V-66', iron, 4, 3.4) +
    lit('M-46,-66 H-22 L-28,-56 L-22,-46 H-46Z', red, { depth: 4, line: 2.4 }) +
    moved(-16, -16, things.chest(), 0.56) +
    moved(28, -14, things.chest(), 0.5) +
    moved(8, -42, things.coins(), 0.42),
  roof,
];

/** Its wheels stand at y 52, its shaft points to the right; from 0 to 4. */
export const cart = (at: number) =>
  oval(0, 52, 62, 7, '#0b1030', 'opacity=".28"') +
  rod('M44,14 L80,4', wood, 6, 4) +
  loads[at]! +
  lit('M-60,6 H58 L52,24 H-54Z', wood, { depth: 6, line: 3 }) +
  line('M-40,8 L-38,22 M0,8 V22 M38,8 L36,22', wood[2], 2.4, 'opacity=".5"') +
  wheel(-32) +
  wheel(30);
