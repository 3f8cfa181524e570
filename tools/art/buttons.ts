/** Buttons: broad ones for words, round ones for a sign. */

import { cell } from './cells';
import { emblem, type Glyph } from './glyph';
import { words } from './marks';
import { down, ink, surface, type Tone, tones } from './paint';
import { disc, line, moved, oval, type Picture, picture, rect, shape } from './picture';

/** The thick lower edge on which a button stands. */
const lips: Partial<Record<Tone, string>> = {
  gold: '#7a4c17',
  jade: '#1d4d55',
  red: '#5a1218',
  grey: '#2b2930',
};

interface ButtonLook {
  width?: number;
  height?: number;
  /** 3 for one that is also drawn pointed at and pressed; 1 for one that shrinks when it is pressed. */
  states?: number;
  /** Brush writing that belongs to the picture; other texts are set by the scene. */
  text?: string;
}

/** A broad button; a text goes on it. */
export function button(tone: Tone, look: ButtonLook = {}): Picture {
  const { width = 220, height = 78, states = 1, text } = look;
  const writing = text
    ? moved(width / 2, height / 2 - 3, words(text, height * 0.42, { width: 2 }))
    : '';
  const drawings = Array.from({ length: states }, (_, state) =>
    moved(0, state * height, buttonFace(tone, width, height, state) + writing),
  );
  const grid = text ? undefined : '0,36,0,36';
  return picture(width, height * states, drawings.join(''), { grid, parts: states });
}

function buttonFace(tone: Tone, width: number, height: number, state: number): string {
  const [light, middle, deep] = tones[tone];
  const [top, mid, low] = [
    [light, middle, deep],
    ['#fff8e4', light, middle],
    [middle, middle, light],
  ][state]!;
  const push = state === 2 ? 3 : 0;
  const body = height - 11;
  const round = Math.min(30, height / 2 - 3.5);
  const edge = (inset: number, more: string) =>
    rect(inset, inset + push, width - 2 * inset, body + 4 - 2 * inset, round - inset, 'none', more);
  return (
    rect(0, 2, width, height - 2, round + 1, ink, 'fill-opacity=".35"') +
    rect(0, 0, width, height - 2, round, '#2e1c10') +
    rect(2, 4, width - 4, height - 8, round - 2, lips[tone] ?? deep) +
    rect(2, 2 + push, width - 4, body, round - 2, down(top!, `${mid} 55%`, low!)) +
    rect(7, 5 + push, width - 14, body * 0.44, round - 7, down('#ffffff99', '#ffffff1a')) +
    edge(3, `stroke="${down('#ffffffcc', '#ffffff00 60%')}" stroke-width="1.6"`) +
    edge(8, `stroke="${deep}" stroke-opacity=".35" stroke-width="1.2"`)
  );
}

/** A round button with a sign. */
export function round(sign: Glyph, tone: Tone = 'gold', size = 72): Picture {
  const [light, middle, deep] = tones[tone];
  const middlePoint = size / 2;
  const radius = middlePoint - 2;
  return picture(
    size,
    size,
    disc(middlePoint, middlePoint + 2, radius, ink, 'opacity=".4"') +
      disc(middlePoint, middlePoint - 1, radius, '#2e1c10') +
      disc(middlePoint, middlePoint - 1, radius - 2, surface('gold')) +
      disc(middlePoint, middlePoint - 1, radius - 6, '#2e1c10') +
      disc(
        middlePoint,
        middlePoint - 1,
        radius - 7.5,
        down(tone === 'ink' ? '#50578a' : light, `${middle} 55%`, deep),
      ) +
      oval(middlePoint, size * 0.3, size * 0.24, size * 0.11, '#ffffff', 'opacity=".35"') +
      moved(
        middlePoint,
        middlePoint - 1,
        emblem(sign, size * 0.5, tone === 'gold' ? '#fffbe8' : undefined, '#2e1c10', 2.5),
      ),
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
  const one = `stroke="#2e1c10" stroke-width="5" stroke-linejoin="round" paint-order="stroke"`;
  const scale = size / 48;
  return picture(
    size,
    size,
    moved(
      size / 2,
      size / 2,
      moved(-5, 0, shape(path, surface(tone), one)) + moved(8, 0, shape(path, surface(tone), one)),
      scale,
      turn,
    ),
  );
}

/** A box to tick: empty, pointed at, ticked. */
export function checkBox(size = 44): Picture {
  const one = (isTicked: boolean) =>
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
    [false, false, true].map((ticked, at) => moved(0, at * size, one(ticked))).join(''),
    { parts: 3 },
  );
}

/** One of several choices: free, pointed at, chosen. */
export function radio(size = 44): Picture {
  const middle = size / 2;
  const one = (isChosen: boolean) =>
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
    [false, false, true].map((chosen, at) => moved(0, at * size, one(chosen))).join(''),
    { parts: 3 },
  );
}
