/** What holds an item or a hero: square and round frames and cards in the colours of quality. */

import { framed } from './frames';
import { emblem, type Glyph, glyph } from './glyph';
import { down, glow, surface, type Tone, tones } from './paint';
import { disc, mirrored, moved, type Picture, picture, rect, shape } from './picture';

/** The inside of a cell: its quality's colour, lit from above, with a sheen over the upper half. */
function field(
  tone: Tone,
  x: number,
  y: number,
  width: number,
  height: number,
  round: number,
): string {
  const [light, middle, deep] = tones[tone];
  return (
    rect(x, y, width, height, round, down(`${middle}`, `${middle} 45%`, deep)) +
    rect(x, y, width, height, round, glow(`${light}b0`, `${light}00`)) +
    rect(x + 3, y + 3, width - 6, height * 0.4, round - 2, down('#ffffff4d', '#ffffff12')) +
    rect(
      x + 1,
      y + 1,
      width - 2,
      height - 2,
      round - 1,
      'none',
      `stroke="#ffffff" stroke-opacity=".22" stroke-width="1.5"`,
    )
  );
}

/** The square frame of an item. */
export function cell(tone: Tone, size = 124): Picture {
  const inset = 7;
  return picture(
    size,
    size,
    framed(size, size, 18, '#15131a', 5.5) +
      field(tone, inset, inset, size - 2 * inset, size - 2 * inset, 11),
    { grid: '30,30,30,30' },
  );
}

/** The round frame of an item or fragment. */
export function ring(tone: Tone, size = 110): Picture {
  const middle = size / 2;
  const [light, mid, deep] = tones[tone];
  return picture(
    size,
    size,
    disc(middle, middle, middle, '#3b2412') +
      disc(middle, middle, middle - 1.5, surface('gold')) +
      disc(middle, middle, middle - 6, '#3b2412') +
      disc(middle, middle, middle - 7.5, down(mid, deep)) +
      disc(middle, middle, middle - 7.5, glow(`${light}a0`, `${light}00`)),
  );
}

/** A hero's card; the portrait comes on it, and `foot` on that. */
export const card = (tone: Tone, width = 162, height = 214): Picture =>
  picture(
    width,
    height,
    framed(width, height, 16, '#15131a', 5) + field(tone, 6.5, 6.5, width - 13, height - 13, 10),
    { grid: '30,30,30,30' },
  );

/** The dark lower part of a card, for name and stars. */
export const foot = (width = 149, height = 54): Picture =>
  picture(
    width,
    height,
    shape(
      `M0,0 H${width} V${height - 10} Q${width},${height} ${width - 10},${height} H10 Q0,${height} 0,${height - 10}Z`,
      down('#15131ad8', '#15131af8'),
    ) + rect(0, 0, width, 1.5, 0, '#ffe9b0', 'opacity=".6"'),
    { grid: '6,14,14,14' },
  );

/** An empty place for an item, pressed into the paper, perhaps with a sign that asks for one. */
export function hollow(sign?: Glyph, size = 124): Picture {
  return picture(
    size,
    size,
    rect(0, 0, size, size, 17, '#fffaf0', 'opacity=".8"') +
      rect(0, 0, size, size - 2, 17, '#b98f56') +
      rect(2, 2, size - 4, size - 6, 15, down('#d8bd8e', '#e6d1a8 30%', '#ead8b2')) +
      (sign ? moved(size / 2, size / 2, glyph(sign, size * 0.44, '#b07f42')) : ''),
    { grid: '30,30,30,30' },
  );
}

/** The same on dark ground. */
export function slot(sign?: Glyph, size = 124): Picture {
  return picture(
    size,
    size,
    rect(1, 1, size - 2, size - 2, 16, '#15131a', 'opacity=".28"') +
      rect(
        3,
        3,
        size - 6,
        size - 6,
        14,
        'none',
        'stroke="#e5b04f" stroke-width="2.5" stroke-dasharray="9 7" opacity=".8"',
      ) +
      (sign
        ? moved(size / 2, size / 2, emblem(sign, size * 0.5, surface('paper'), '#3b2412', 2.5))
        : ''),
    { grid: '30,30,30,30' },
  );
}

/** A shining edge around what is chosen; empty inside. */
export function chosen(size = 132, tone: Tone = 'gold'): Picture {
  const [light, middle, deep] = tones[tone];
  const edge = (inset: number, color: string, width: number) =>
    rect(
      inset,
      inset,
      size - 2 * inset,
      size - 2 * inset,
      20 - inset,
      'none',
      `stroke="${color}" stroke-width="${width}"`,
    );
  return picture(size, size, edge(4, `${middle}55`, 8) + edge(5, deep, 6) + edge(5, light, 3.5), {
    grid: '30,30,30,30',
  });
}

/** An ornate edge for a player's portrait of 90 pixels; empty inside. */
export function border(tone: Tone = 'gold', size = 116): Picture {
  const [light, middle, deep] = tones[tone];
  const edge = (inset: number, color: string, width: number) =>
    rect(
      inset,
      inset,
      size - 2 * inset,
      size - 2 * inset,
      16,
      'none',
      `stroke="${color}" stroke-width="${width}"`,
    );
  const stone = shape(
    'M0,-10 L10,0 L0,10 L-10,0Z',
    down(light, middle, deep),
    'stroke="#3b2412" stroke-width="2.5"',
  );
  const wing = shape(
    'M-9,-3 Q-22,-12 -34,-3 Q-22,1 -9,5Z',
    surface('gold'),
    'stroke="#3b2412" stroke-width="2"',
  );
  return picture(
    size,
    size,
    edge(9, '#3b2412', 12) +
      edge(9, surface('gold'), 8.5) +
      edge(9, down(light, deep), 3) +
      moved(size / 2, size - 11, mirrored(0, wing) + stone) +
      moved(size / 2, 11, stone, 0.8),
  );
}
