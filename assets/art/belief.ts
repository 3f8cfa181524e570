/**
 * The stars of a belief's figure: lit, the next one, and those that come later; and the light that
 * runs between them.
 */

import { across, disc, down, glow, line, moved, picture, type Recipes, rect, shape, times } from '#art';

const ray = (size: number, fill: string) => shape(`M0,${-size} Q3,-3 ${size},0 Q3,3 0,${size} Q-3,3 ${-size},0 Q-3,-3 0,${-size}Z`, fill);

/** A ring of short strokes. */
const dashes = times(12, (at) => {
  const [from, to] = [(at * Math.PI) / 6, (at * Math.PI) / 6 + 0.32].map(
    (turn) => `${(34 * Math.cos(turn)).toFixed(1)},${(34 * Math.sin(turn)).toFixed(1)}`,
  );
  return line(`M${from} A34,34 0 0 1 ${to}`, '#dff0ff', 4);
});

export default {
  lit: picture(
    120,
    120,
    moved(
      60,
      60,
      disc(0, 0, 58, glow('#ffd97ac0', '#ffb84a40 60%', '#ffb84a00')) +
        ray(46, '#fff0b8') +
        disc(0, 0, 20, glow('#fffbe8', '#ffd35c'), 'stroke="#7a4a12" stroke-width="3"'),
    ),
  ),
  next: picture(
    120,
    120,
    moved(
      60,
      60,
      disc(0, 0, 50, glow('#c8e6ff90', '#8ac4ff00')) +
        dashes +
        disc(0, 0, 22, glow('#ffffff', '#9cd0ff'), 'stroke="#1d3a6a" stroke-width="3"') +
        ray(12, '#ffffff'),
    ),
  ),
  later: picture(60, 60, moved(30, 30, disc(0, 0, 20, '#28386e', 'stroke="#141c40" stroke-width="3"') + ray(11, '#7e92d8'))),
  line: picture(100, 12, rect(0, 0, 100, 12, 6, '#ffb84a70') + rect(0, 3, 100, 6, 3, across('#fff3c8', '#ffdc7a'))),
  dots: picture(
    100,
    12,
    times(7, (at) => disc(8 + at * 14, 6, 3, '#c8d4ffa0')),
  ),
  // The wheel's hand turns around the middle of its knob.
  hand: picture(
    80,
    160,
    shape('M40,4 L66,100 Q40,116 14,100Z', down('#ff8a70', '#c01c30'), 'stroke="#4a0e1c" stroke-width="4" stroke-linejoin="round"'),
  ),
  knob: picture(
    144,
    144,
    disc(72, 72, 69, down('#ffe9b0', '#e5b04f', '#9a6a24'), 'stroke="#3a1420" stroke-width="4"') +
      disc(72, 72, 56, glow('#ff6a5a', '#b0182c'), 'stroke="#5a1a24" stroke-width="3"'),
  ),
} satisfies Recipes;
