/** Buttons: broad ones for words, round ones for a sign. */

import { cell } from './cells';
import { emblem, type Glyph } from './glyph';
import { words } from './lettering';
import { down, ink, surface, type Tone, tones } from './paint';
import { disc, line, moved, oval, type Picture, picture, rect, shape } from './picture';

/** The thick lower edge on which a button stands. */
const lips: Partial<Record<Tone, string>> = {
  gold: '#9a5c1c',
  jade: '#1d5960',
  red: '#6f1522',
  grey: '#6a635f',
};

interface ButtonLook {
  width?: number;
  height?: number;
  /**
   * 3 for one that is also drawn pointed at and pressed; 1 for one that shrinks when it is pressed.
   */
  states?: number;
  /** Writing that belongs to the picture; other texts are set by the scene. */
  text?: string;
}

/** Strong letters, as scenes write them on buttons: dark on gold, where pale ones can't be read. */
const letters = (tone: Tone) =>
  tone === 'gold'
    ? { block: true, fill: '#5c3410', width: 0 }
    : { block: true, fill: '#fffbe8', width: 2 };

/** A broad button; a text goes on it. */
export function button(tone: Tone, look: ButtonLook = {}): Picture {
  const { width = 220, height = 78, states = 1, text } = look;
  const writing = text
    ? moved(width / 2, height / 2 - 3, words(text, height * 0.45, letters(tone)))
    : '';
  const drawings = Array.from({ length: states }, (_, state) =>
    moved(0, state * height, buttonFace(tone, width, height, state) + writing),
  );
  const grid = text ? undefined : '24,28,24,28';
  return picture(width, height * states, drawings.join(''), { grid, parts: states });
}

/** Colours of a button's face from above to below, where they are not those of its material. */
const faces: Partial<Record<Tone, readonly [string, string, string]>> = {
  gold: ['#ffe69a', '#f6bf52', '#dd9a34'],
  jade: ['#bfe9de', '#55aca8', '#2f8285'],
  red: ['#f59a84', '#d8413d', '#a9242c'],
  grey: ['#d3ccc8', '#aaa29d', '#8d8580'],
};

function buttonFace(tone: Tone, width: number, height: number, state: number): string {
  const [light, middle, deep] = faces[tone] ?? tones[tone];
  const [top, mid, low] = [
    [light, middle, deep],
    ['#fff8e4', light, middle],
    [deep, middle, middle],
  ][state]!;
  const isDown = state === 2;
  const lip = isDown ? 0 : 7;
  const round = Math.min(20, height / 2 - 3);
  const face = height - 8 - lip;
  return (
    rect(1, 3, width - 2, height - 3, round + 1, ink, 'fill-opacity=".28"') +
    rect(0, 0, width, height - 3, round, '#2b1a26') +
    rect(2.5, 2.5, width - 5, height - 8, round - 2.5, isDown ? '#5c3410' : (lips[tone] ?? deep)) +
    rect(
      2.5,
      isDown ? 7 : 2.5,
      width - 5,
      isDown ? face - 4.5 : face,
      round - 2.5,
      down(`${top} 8%`, `${mid} 55%`, low),
    ) +
    (isDown
      ? ''
      : rect(5, 4.5, width - 10, face * 0.42, round - 6, down('#ffffff73', '#ffffff14')) +
        rect(round, 3.5, width - 2 * round, 2.4, 1.2, '#ffffff', 'opacity=".75"'))
  );
}

/** A disc in a gold ring, for a sign. */
function medalFace(tone: Tone, size: number): string {
  const [light, middle, deep] = tone === 'ink' ? INK_FACE : (faces[tone] ?? tones[tone]);
  const centre = size / 2;
  const band = size * 0.075;
  return (
    disc(centre, centre + 1.5, centre - 1.5, ink, 'opacity=".35"') +
    disc(centre, centre - 0.5, centre - 1.5, '#2b1a26') +
    disc(centre, centre - 0.5, centre - 3, down('#ffe9b0', '#e0a94e 50%', '#9a6224')) +
    disc(centre, centre - 0.5, centre - 3 - band, '#2b1a26') +
    disc(centre, centre - 0.5, centre - 4.5 - band, down(light, `${middle} 55%`, deep))
  );
}
const INK_FACE = ['#53468f', '#342a63', '#1d1636'] as const;

/** The ground of a round button whose sign the scene sets. */
export const medallion = (tone: Tone = 'ink', size = 70): Picture =>
  picture(size, size, medalFace(tone, size));

/** A round button with a sign. */
export function round(sign: Glyph, tone: Tone = 'gold', size = 72): Picture {
  const middle = size / 2;
  const fill = tone === 'gold' ? '#fffbe8' : undefined;
  return picture(
    size,
    size,
    medalFace(tone, size) +
      oval(middle, size * 0.28, size * 0.23, size * 0.1, '#ffffff', 'opacity=".3"') +
      moved(middle, middle - 0.5, emblem(sign, size * 0.46, fill, '#2b1a26', 2)),
  );
}

/** The entry to a feature: a silhouette on a tile in a gold frame. */
export function entry(sign: Glyph, tone: Tone = 'blue', size = 84): Picture {
  const tile = cell(tone, size);
  return picture(
    size,
    size,
    tile.drawing + moved(size / 2, size / 2, emblem(sign, size * 0.7, undefined, ink, 2.5)),
  );
}

/** A silhouette that stands by itself. */
export const sign = (name: Glyph, size = 64, tone?: Tone): Picture =>
  picture(
    size,
    size,
    moved(
      size / 2,
      size / 2,
      emblem(
        name,
        size * 0.9,
        tone && down('#ffffff', ...tones[tone].slice(0, 2)),
        ink,
        Math.max(1.5, size / 28),
      ),
    ),
  );

/** Shows where more is, or leads on; it looks to the right and can be turned. */
export function arrow(turn = 0, size = 48, tone: Tone = 'gold'): Picture {
  const path = 'M-12,-18 L10,0 L-12,18 L-5,0Z';
  const outline = `stroke="#2e1c10" stroke-width="5" stroke-linejoin="round" paint-order="stroke"`;
  const scale = size / 48;
  return picture(
    size,
    size,
    moved(
      size / 2,
      size / 2,
      moved(-5, 0, shape(path, surface(tone), outline)) +
        moved(8, 0, shape(path, surface(tone), outline)),
      scale,
      turn,
    ),
  );
}

/** A box to tick: empty, pointed at, ticked. */
export function checkBox(size = 44): Picture {
  const tick = (isTicked: boolean) =>
    rect(1, 1, size - 2, size - 2, 10, '#3b2412') +
    rect(2.5, 2.5, size - 5, size - 5, 8.5, surface('gold')) +
    rect(6, 6, size - 12, size - 12, 6, '#3b2412') +
    rect(7.5, 7.5, size - 15, size - 15, 4.5, down('#e9d9b4', '#fff7e2')) +
    (isTicked
      ? line(
          `M${size * 0.26},${size * 0.5} L${size * 0.43},${size * 0.68} L${size * 0.8},${size * 0.2}`,
          '#1d4d35',
          9,
        ) +
        line(
          `M${size * 0.26},${size * 0.5} L${size * 0.43},${size * 0.68} L${size * 0.8},${size * 0.2}`,
          '#3fb377',
          5,
        )
      : '');
  return picture(
    size,
    size * 3,
    [false, false, true].map((ticked, at) => moved(0, at * size, tick(ticked))).join(''),
    { parts: 3 },
  );
}

/** One of several choices: free, pointed at, chosen. */
export function radio(size = 44): Picture {
  const middle = size / 2;
  const choice = (isChosen: boolean) =>
    disc(middle, middle, middle - 1, '#3b2412') +
    disc(middle, middle, middle - 2.5, surface('gold')) +
    disc(middle, middle, middle - 6, '#3b2412') +
    disc(middle, middle, middle - 7.5, down('#e9d9b4', '#fff7e2')) +
    (isChosen
      ? disc(middle, middle, middle - 12, '#1d4d35') +
        disc(middle, middle, middle - 13.5, down('#8fe0ae', '#2d8858'))
      : '');
  return picture(
    size,
    size * 3,
    [false, false, true].map((chosen, at) => moved(0, at * size, choice(chosen))).join(''),
    { parts: 3 },
  );
}
