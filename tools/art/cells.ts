/** What holds an item or a hero: square and round frames and cards in the colours of quality. */

import { framed } from './frames';
import { emblem } from './glyph';
import { down, glow, surface, type Tone, tones } from './paint';
import { disc, moved, type Picture, picture, rect, shape } from './picture';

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

/** A hero's card: portrait above, a dark foot for name and stars. */
export function card(tone: Tone, width = 162, height = 214): Picture {
  const inset = 6.5;
  const foot = 54;
  return picture(
    width,
    height,
    framed(width, height, 16, '#15131a', 5) +
      field(tone, inset, inset, width - 2 * inset, height - 2 * inset, 10) +
      shape(
        `M${inset},${height - foot} h${width - 2 * inset} v${foot - inset - 10} a10,10 0 0 1 -10,10 h${-(width - 2 * inset - 20)} a10,10 0 0 1 -10,-10Z`,
        down('#15131ad0', '#15131af5'),
      ) +
      rect(inset, height - foot, width - 2 * inset, 1.5, 0, '#ffe9b0', 'opacity=".5"'),
    { grid: '30,30,70,30' },
  );
}

/** An empty place for an item, perhaps with a sign that asks for one. */
export function slot(sign?: string, tone: Tone = 'paper', size = 124): Picture {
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
        ? moved(size / 2, size / 2, emblem(sign, size * 0.5, surface(tone), '#3b2412', 2.5))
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
