/**
 * Ink on the paper of all pages, so faint that words stand well on it: hills, a pagoda and a boat,
 * where a page ends early.
 */

import { disc, down, forest, hill, line, moved, oldPine, picture, type Recipes, rect, shape, times } from '#art';

const WIDE = 1000;
const HIGH = 370;
const INK = '#a9793c';

const ink = (strength: number, drawing: string) => `<g opacity="${strength}">${drawing}</g>`;
/** A hill that loses itself in the mist at its foot. */
const far = (x: number, top: number, half: number, strength: number, isRound = false) =>
  ink(strength, hill(x, top, half, top + 210, down(INK, `${INK}00`), isRound));

const floor = (y: number, half: number) =>
  rect(-half * 0.6, y, half * 1.2, 30, 0, INK) +
  shape(
    `M${-half},${y + 3} Q${-half * 0.5},${y - 2} ${-half * 0.4},${y - 15} H${half * 0.4} Q${half * 0.5},${y - 2} ${half},${y + 3}Z`,
    INK,
  );
const pagoda = times(5, (at) => floor(-30 - at * 30, 44 - at * 6)) + rect(-2, -196, 4, 34, 2, INK);

const boat =
  shape('M-70,0 Q0,20 74,-6 Q60,26 40,28 H-40 Q-60,24 -70,0Z', INK) +
  shape('M-26,4 Q-26,-26 6,-26 Q34,-26 34,4Z', INK) +
  line('M54,0 V-62', INK, 3) +
  disc(54, -48, 9, INK);

const ripples = times(5, (at) => {
  const y = 392 + at * 17;
  const from = 240 + ((at * 137) % 220);
  return line(`M${from},${y} h${150 - at * 12} M${from + 300},${y + 7} h${90 + at * 10}`, INK, 2);
});

export default {
  'paper.webp': picture(
    WIDE,
    HIGH,
    ink(0.12, disc(640, 58, 48, INK)) +
      moved(
        0,
        -34,
        far(330, 60, 210, 0.13) +
          far(520, 116, 190, 0.12) +
          far(800, 84, 240, 0.14) +
          far(140, 120, 230, 0.14) +
          far(270, 214, 190, 0.2, true) +
          far(760, 236, 230, 0.2, true) +
          ink(0.24, moved(262, 240, pagoda)) +
          ink(0.13, forest(372, 54, INK, 4, 44)) +
          ink(0.2, ripples) +
          ink(0.26, moved(560, 420, boat)) +
          ink(0.2, moved(840, 470, oldPine(190, [INK, INK, INK], INK))),
        [1, 0.86],
      ),
  ),
} satisfies Recipes;
