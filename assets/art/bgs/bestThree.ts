/** The evening after a contest: fireworks over the arena, where the best three are shown to all. */

import { disc, down, hill, line, moved, oval, paperLamp, type Recipes, rays, rect, shine, sky, specks, stage, times } from '#art';

const [HIGH, FLOOR] = [640, 470];

/** Its sparks fly from the point 0, 0 and sink a little. */
export const firework = (size: number, color: string) =>
  shine(0, 0, size * 1.5, color, '60') +
  times(14, (at) =>
    moved(
      0,
      0,
      line(`M0,${-size * 0.25} V${-size * (at % 2 ? 0.7 : 1)}`, color, 4) + disc(0, -size * (at % 2 ? 0.8 : 1.12), 4, '#fff6d8'),
      1,
      (at * 360) / 14,
    ),
  ) +
  disc(0, 0, 7, '#fffbe8');

/** Rows of people who look up: round heads, every other row between the heads before. */
const crowd = (y: number, fill: string, shift: number) =>
  times(18, (at) => oval(at * 46 - shift, y + ((at * 7) % 5) * 3, 21, 26, fill)) + rect(0, y + 12, 750, 50, 0, fill);

export default {
  'bestThree.jpg': stage(
    HIGH,
    '#1a1430',
    sky(HIGH, '#2a1c50', '#6a3470 50%', '#e8806a'),
    specks(0, 260, 60, 5),
    rays(375, FLOOR - 40, 640, '#ffd890', 14, 0.22),
    moved(150, 128, firework(74, '#ffb14c')) + moved(598, 120, firework(84, '#7ab8ff')) + moved(376, 84, firework(56, '#ff84c0')),
    hill(130, 300, 250, FLOOR, '#55305f') + hill(640, 280, 280, FLOOR, '#4a2a58') + hill(390, 340, 260, FLOOR, '#6a3a66'),
    line('M-10,214 Q190,276 375,226 T760,214', '#2a1830', 3),
    [70, 190, 310, 440, 560, 680].map((x, at) => moved(x, 236 + (at % 2) * 14, paperLamp(14))).join(''),
    crowd(398, '#3c2350', 0) + crowd(424, '#2c1a42', 23),
    rect(0, FLOOR, 750, HIGH - FLOOR, 0, down('#8a5470', '#3a2048')),
    rect(0, FLOOR, 750, 6, 0, '#e5b04f'),
    shine(375, FLOOR + 40, 380, '#ffd890', '60'),
  ),
} satisfies Recipes;
