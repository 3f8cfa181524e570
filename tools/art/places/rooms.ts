/** Places under a roof: the library of those who want to be remembered, and the smithy. */

import {
  arch,
  blurred,
  bookshelf,
  boulder,
  candle,
  fire,
  lit,
  MID,
  paints,
  paperLamp,
  pool,
  roundWindow,
  shafts,
  shine,
  slabs,
  solid,
  specks,
  times,
  WIDE,
} from '../brushes';
import { peaks } from '../land';
import { across, down } from '../paint';
import { line, moved, rect, shape } from '../picture';
import { air, FOOT, frame, scenery, sides, TOP } from './scenery';

/** Shelves to the ceiling, a round window, and a desk where the next name is written. */
export function library() {
  // Place follows from size: every shelf lies on one line running out from the point MID, 505, so
  // a larger one stands farther out, lower and thus nearer. Size 0.56 gives 158 left of MID at
  // 611, size 1.36 gives 384 left at 763.
  const shelf = (size: number, rows: number) => moved(MID - 282 * size, 505 + 190 * size, bookshelf(270, rows), size);
  // Built around 0,0 at the middle of its foot, so one move sets it down. The three books shrink
  // upwards, 40, 36 and 32 wide; their number must match the list of colours.
  const desk =
    shape('M-110,-62 H110 L120,-50 H-120Z', '#d8a068') +
    rect(-104, -50, 208, 50, 2, across('#8a5444', '#4a2c34')) +
    shape('M-50,-64 Q-24,-78 0,-66 Q24,-78 50,-64 V-58 H-50Z', '#fff0cc') +
    moved(80, -62, candle(28)) +
    times(3, (at) => rect(-98, -70 - at * 9, 40 - at * 4, 8, 2, ['#8a3c3c', '#2f6a6c', '#b88a48'][at]!));
  // The order makes the depth: a thin warm veil falls on the farthest shelves before the nearer
  // ones are drawn, and the blurred nearest pair comes after the desk. The ladder's rungs follow
  // the slant of its rails, 6 across for every 50 up.
  return scenery(
    air('#2a1c30', '#6a4a4c 30%', '#8a6450 47%'),
    shine(MID, 300, 430, '#ffd890', 'c0'),
    roundWindow(
      MID,
      300,
      150,
      rect(200, 140, 350, 330, 0, down('#a8dcd8', '#f8f0c8 60%', '#ffe0a0')) + peaks(WIDE, 460, 190, '#6aa4a4', '#f0e4b8', 9, 8),
    ),
    rect(214, 482, 322, 128, 0, down('#5a3a3c', '#7a5244')),
    slabs(600, FOOT, ['#a87850', '#6a4440 22%', '#38263a 60%', '#171222'], '#ffe0a0', 0.1),
    sides(shelf(0.56, 8)),
    rect(0, TOP, WIDE, 770, 0, '#f0c08020'),
    sides(shelf(0.8, 9)),
    shape('M300,612 H450 L640,1334 L680,1479 H70 L110,1334Z', down('#a85048', '#5c2c40 34%', '#2a1a2c 75%')),
    line('M310,612 L136,1334 M440,612 L614,1334', '#e5b04f', 4, 'opacity=".3"'),
    moved(MID, 640, desk),
    line('M176,712 L236,210 M214,716 L262,214', '#e0b070', 6),
    line(
      times(9, (at) => `M${182 + at * 6},${664 - at * 50} l36,3`),
      '#c08a5a',
      5,
    ),
    shafts('#ffeab0', 0.26, 130),
    sides(line(`M255,${TOP} V80`, '#20141f', 3) + moved(255, 80, paperLamp(20, ['#fff0b0', '#ffb04a', '#b8622c']))),
    sides(blurred(3, shelf(1.36, 10))),
    pool(MID, 760, 300, '#ffd890', '60'),
    specks(200, 900, 46, 12, ['#fff0c0'], 3),
    frame('#140e1c'),
  );
}

/** The anvil with a blade that still glows; its foot is at the point 0, 0. */
export const anvil = () =>
  lit('M-44,0 L-36,-34 H36 L44,0Z', paints.wood, { depth: 6 }) +
  solid('M0,-92 L62,-92 C58,-74 36,-68 26,-62 L24,-46 L34,-34 L0,-34', paints.iron, { depth: 8 }) +
  lit('M-62,-92 C-86,-92 -98,-86 -108,-76 C-90,-70 -70,-68 -50,-70Z', paints.iron, { depth: 4 }) +
  shine(0, -100, 70, '#ff9a4a', 'a0') +
  shape('M-60,-98 L46,-104 L70,-100 L46,-95 L-60,-92Z', down('#fff4c0', '#ff9a3c'));

export function smithy() {
  // Odd rows shift by 42, half a brick of 84, so the joints do not line up: row 0 starts at -20,
  // row 1 at 22.
  const bricks = line(
    times(27, (row) => `M0,${TOP + row * 30}H${WIDE}${times(10, (at) => `M${at * 84 + (row % 2) * 42 - 20},${TOP + row * 30}v30`)}`),
    '#20101c',
    2.4,
    'opacity=".35"',
  );
  const heat =
    rect(200, 180, 350, 460, 0, down('#7a1c24', '#f0603a 55%', '#ffb04a')) +
    shine(MID, 560, 190, '#ffe0a0', 'd0') +
    fire(MID, 606, 130, 240, 4);
  // A tool is drawn downwards from 0,0, where it hangs. The cord goes up 60 from 226 and so ends
  // at 166, the height of the rails; move one and the other must follow.
  const hung = (x: number, tool: string) => moved(x, 226, line('M0,-60 V0', '#2a1620', 3) + tool);
  // Like the other outlines given to solid here, these start and end on x 0 and hold only the
  // right side. The head overlaps the handle by 8, so no gap shows.
  const hammer = solid('M0,0 L5,0 L5,74 L0,74', paints.wood, { depth: 2 }) + solid('M0,66 L26,66 L26,96 L0,96', paints.iron, { depth: 5 });
  const blade = solid('M0,0 L6,2 L6,22 L18,24 L18,32 L8,32 L8,150 L0,170', paints.steel, { depth: 3 });
  const stones = paints.stone;
  // The floor starts at 628, where the hearth's ledge ends, and covers the bricks below. The pool
  // of light must come after the floor and before the anvil, so that it lies on the stones and
  // under the iron.
  return scenery(
    air('#2a1420', '#5a2a2c 30%', '#7a3c30 46%'),
    bricks,
    shine(MID, 430, 420, '#ff8a4a', 'b0'),
    shape('M262,180 L286,60 H464 L488,180Z', across('#a88a90', '#6a4c60 55%', '#3c2a44'), 'stroke="#20101c" stroke-width="3"'),
    rect(286, TOP, 178, 60 - TOP, 0, across('#a88a90', '#6a4c60 55%', '#3c2a44'), 'stroke="#20101c" stroke-width="3"'),
    rect(262, 44, 226, 26, 3, across('#d0b0a8', '#7a5a6c'), 'stroke="#20101c" stroke-width="3"'),
    shape(
      'M262,180 C216,230 180,300 172,612 H578 C570,300 534,230 488,180Z',
      across('#a88a90', '#6a4c60 55%', '#3c2a44'),
      'stroke="#20101c" stroke-width="3"',
    ),
    arch(MID, 380, 110, 612, heat, ['#b8a0a4', '#7a5c70', '#3c2a44']),
    rect(154, 606, 442, 22, 3, across('#e0b8a0', '#7a5a6c'), 'stroke="#20101c" stroke-width="3"'),
    line('M26,166 H150 M600,166 H724', '#1c0e18', 8),
    hung(52, hammer) + hung(112, moved(0, 0, hammer, 0.8)),
    hung(626, blade) + hung(664, moved(0, 0, blade, 0.86)) + hung(702, blade),
    slabs(628, FOOT, ['#c07a4c', '#6a3a38 20%', '#33202c 55%', '#120c16'], '#ffc890', 0.12),
    pool(MID, 690, 330, '#ffa050', 'b0'),
    moved(600, 768, anvil(), 1.05),
    moved(96, 764, boulder(stones, 0.8)) + moved(160, 776, boulder(stones, 0.5)),
    specks(180, 900, 60, 14, ['#ffd478', '#ff8a3c'], 3),
    frame('#140a12'),
  );
}
