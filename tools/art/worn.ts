/** What players put on: frames around their heads and the bubbles in which they speak. */

import { down, ink } from './paint';
import { disc, line, moved, type Picture, picture, rect, shape } from './picture';

const SPEECH = { width: 120, height: 64 };

/** A bubble with its tail at the left; ornaments lie at its right corners and keep their size. */
export function speech(colors: readonly string[], edge: string, ornament = ''): Picture {
  const { width, height } = SPEECH;
  const path =
    'M14,16 Q14,8 24,8 H96 Q106,8 106,18 V46 Q106,56 96,56 H24 Q14,56 14,46 V38 L3,31 L14,24Z';
  return picture(
    width,
    height,
    moved(0, 2.5, `<g opacity=".3">${shape(path, ink)}</g>`) +
      shape(path, down(...colors), `stroke="${ink}" stroke-width="5" stroke-linejoin="round"`) +
      shape(path, down(...colors), `stroke="${edge}" stroke-width="2" stroke-linejoin="round"`) +
      ornament,
    { grid: '42,34,18,34' },
  );
}

const SIZE = 116;

/** A frame for a head of 90 pixels, in a metal of three tones; ornaments may lie on its corners. */
export function worn(colors: readonly string[], ornament = ''): Picture {
  const edge = (inset: number, color: string, width: number) =>
    rect(
      inset,
      inset,
      SIZE - 2 * inset,
      SIZE - 2 * inset,
      16,
      'none',
      `stroke="${color}" stroke-width="${width}"`,
    );
  return picture(SIZE, SIZE, edge(10, ink, 10) + edge(10, down(...colors), 6.5) + ornament);
}

const inked = `stroke="${ink}" stroke-width="2.5" stroke-linejoin="round"`;

/** Ornaments, each around 0, 0. */
export const ornaments = {
  lantern:
    rect(-8, -9, 16, 18, 6, down('#ff7a5c', '#c62b2b'), inked) + line('M0,9 V16', '#f3c45a', 2.5),
  blossom:
    [0, 72, 144, 216, 288]
      .map((turn) => moved(0, 0, disc(0, -6, 5.5, '#ffc2cf', inked), 1, turn))
      .join('') + disc(0, 0, 3, '#f3c45a'),
  moon: shape('M-3,-11 A11,11 0 1 0 9,6 A9,9 0 0 1 -3,-11Z', down('#fff6cf', '#f0cd6a'), inked),
  ear:
    shape('M-12,10 L-8,-14 L12,4Z', down('#ffffff', '#f0d8c0'), inked) +
    shape('M-7,5 L-5,-6 L4,3Z', '#ff9a6b'),
  bell: disc(0, 0, 8, down('#ffe59e', '#d99a35'), inked) + line('M-6,0 H6 M0,0 V5', ink, 2),
  bolt: shape('M3,-15 L-9,3 H-1 L-4,15 L10,-4 H2Z', down('#fff1a8', '#f0b429'), inked),
  leaf:
    shape('M-11,8 Q-10,-10 11,-9 Q10,9 -11,8Z', down('#b4e07c', '#4d8a3a'), inked) +
    line('M-8,6 L6,-5', '#2f5a24', 1.6),
  flame: shape(
    'M0,-16 Q10,-5 8,4 Q6,12 0,12 Q-8,12 -8,3 Q-7,-3 -3,-5 Q-4,-10 0,-16Z',
    down('#ffd35c', '#f0632a', '#c62b2b'),
    inked,
  ),
  crown: shape(
    'M-15,8 L-17,-8 L-7,-1 L0,-13 L7,-1 L17,-8 L15,8Z',
    down('#fff1a8', '#d99a35'),
    inked,
  ),
};
