/** Bars that fill, and what slides on them. */

import { down, surface, type Tone, tones } from './paint';
import { disc, type Picture, picture, rect } from './picture';

/**
 * Three nested pills: a rim, a dark line and the hollow. The hollow starts 2 below the top but
 * ends 3 above the bottom, so the dark line is thicker below: at a height of 24 it shows 1 at the
 * top and 2 at the bottom.
 */
const track = (width: number, height: number) =>
  rect(0, 0, width, height, height / 2, '#e8b96a') +
  rect(1, 1, width - 2, height - 2, height / 2 - 1, '#2b1a26') +
  rect(2, 2, width - 4, height - 5, (height - 5) / 2, down('#3a201c', '#6a4030'));

/**
 * The colour leaves 3 free at both ends, so the rim of the track stays visible. The pale gloss on
 * top is inset by 30% of the thickness at each end, which keeps it clear of the round ends: at 240
 * x 24 the colour is 18 thick, and the gloss runs from 8.4 to 231.6.
 */
function filling(tone: Tone, width: number, height: number): string {
  const [light, middle, deep] = tones[tone];
  const thick = height - 6;
  return (
    rect(3, 2.5, width - 6, thick, thick / 2, down(light, `${middle} 50%`, deep)) +
    rect(
      3 + thick * 0.3,
      2.5 + thick * 0.16,
      width - 6 - thick * 0.6,
      thick * 0.26,
      thick * 0.13,
      '#fff',
      'opacity=".55"',
    )
  );
}

/**
 * Half the height is the radius of the ends, so these margins keep them from being stretched.
 * Rounded up for odd heights: 25 gives 13.
 */
const grid = (height: number) => `0,${Math.ceil(height / 2)},0,${Math.ceil(height / 2)}`;

/** The empty bar, and the full one below it. */
export const bar = (tone: Tone = 'gold', width = 240, height = 24): Picture =>
  picture(
    width,
    height * 2,
    track(width, height) +
      `<g transform="translate(0 ${height})">${track(width, height)}${filling(tone, width, height)}</g>`,
    {
      grid: grid(height),
      parts: 2,
    },
  );

/** Only the empty bar. */
export const groove = (width = 240, height = 24): Picture =>
  picture(width, height, track(width, height), { grid: grid(height) });

/** Only what fills it. */
export const fill = (tone: Tone = 'gold', width = 240, height = 24): Picture =>
  picture(width, height, filling(tone, width, height), { grid: grid(height) });

/** What is pulled along a slider. */
export const knob = (size = 46): Picture =>
  picture(
    size,
    size,
    disc(size / 2, size / 2 + 1, size / 2 - 1, '#1d1921', 'opacity=".4"') +
      disc(size / 2, size / 2 - 1, size / 2 - 1, '#3b2412') +
      disc(size / 2, size / 2 - 1, size / 2 - 2.5, surface('gold')) +
      disc(size / 2, size / 2 - 1, size / 4, '#7a4c17') +
      disc(size / 2, size / 2 - 1, size / 4 - 1.5, down('#2f8f8c', '#a9e3d6')),
  );
