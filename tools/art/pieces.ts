/**
 * What only the pieces of pages need: stones for the best three, a banner for chests, seats, small
 * signs.
 */

import { down, glow, ink, tones } from './paint';
import { disc, line, moved, oval, type Picture, picture, rect, shape } from './picture';

const LINE = '#2b1a26';
const GOLD = ['#ffe9b0', '#e0a94e', '#8a5220'] as const;

/** A round stone with the number of its place, in the place's metal. */
export function pedestal(place: 1 | 2 | 3, width = 220, height = 84): Picture {
  const [light, middle, deep] = tones[(['gold', 'silver', 'bronze'] as const)[place - 1]!];
  const [x, top, across] = [width / 2, 26, width / 2 - 4];
  const side = (inset: number, low: number) =>
    `M${4 + inset},${top} V${low} A${across - inset},24 0 0 0 ${width - 4 - inset},${low} V${top}Z`;
  return picture(
    width,
    height,
    oval(x, height - 22, across, 21, ink, 'opacity=".35"') +
      shape(side(0, height - 32), LINE) +
      shape(side(3, height - 35), down(middle, deep)) +
      shape(side(3, top + 8), down(light, middle), 'opacity=".55"') +
      oval(x, top, across, 24, LINE) +
      oval(x, top, across - 3, 21, down(light, middle)) +
      oval(x, top, across - 18, 14, down(middle, light), 'opacity=".6"') +
      moved(
        x,
        height - 22,
        disc(0, 0, 18, LINE) +
          disc(0, 0, 15.5, down(light, middle)) +
          `<text y="9" font-family="Noto Sans SC" font-weight="900" font-size="24" text-anchor="middle" fill="#fffdf2" stroke="${deep}" stroke-width="4" paint-order="stroke">${place}</text>`,
      ),
  );
}

/** Red silk in a gold edge. */
export const banner = (width = 120, height = 130): Picture =>
  picture(
    width,
    height,
    rect(0, 2, width, height - 2, 17, ink, 'opacity=".3"') +
      rect(0, 0, width, height - 3, 16, LINE) +
      rect(2, 2, width - 4, height - 7, 14, down('#b52c3a', '#8a1828')) +
      rect(7, 7, width - 14, height - 17, 10, 'none', 'stroke="#e0a94e" stroke-width="2"'),
    { grid: '24,24,24,24' },
  );

/** An empty place in a line-up. */
export const seat = (size = 92): Picture =>
  picture(
    size,
    size,
    rect(0, 0, size, size, 14, '#c79f66') +
      rect(2, 2, size - 4, size - 4, 12, down('#dcc498', '#ead6b0')) +
      oval(size / 2, size * 0.62, size * 0.3, size * 0.12, '#b08a52', 'opacity=".35"'),
    { grid: '20,20,20,20' },
  );

/** The ring around a chosen round sign. */
export const ringed = (size = 84): Picture =>
  picture(
    size,
    size,
    disc(size / 2, size / 2, size / 2, glow('#ffc04200 70%', '#ffc042c0 82%', '#ffc04200')) +
      disc(size / 2, size / 2, size / 2 - 7, 'none', 'stroke="#fff3cf" stroke-width="4.5"'),
  );

/** Had already: a tick on green. */
export const had = (size = 34): Picture =>
  picture(
    size,
    size,
    disc(size / 2, size / 2, size / 2, '#0f3a2a') +
      disc(size / 2, size / 2, size / 2 - 2, down('#6cc79a', '#2d8858')) +
      line(
        `M${size * 0.28},${size * 0.52} l${size * 0.16},${size * 0.17} l${size * 0.3},-${size * 0.34}`,
        '#fffdf4',
        4.5,
      ),
  );

/** There is more below. */
export const more = (width = 42, height = 24): Picture =>
  picture(
    width,
    height,
    shape(
      `M3,3 H${width - 3} L${width / 2},${height - 3}Z`,
      down('#e8574f', '#b3222f'),
      `stroke="${LINE}" stroke-width="2.5" stroke-linejoin="round"`,
    ),
  );

/** A gold arrow to the right, beside what can be moved on. */
export const chevron = (size = 36): Picture =>
  picture(
    size,
    size,
    line(
      `M${size * 0.34},${size * 0.2} L${size * 0.66},${size * 0.5} L${size * 0.34},${size * 0.8}`,
      LINE,
      9,
    ) +
      line(
        `M${size * 0.34},${size * 0.2} L${size * 0.66},${size * 0.5} L${size * 0.34},${size * 0.8}`,
        GOLD[1],
        5,
      ),
  );
