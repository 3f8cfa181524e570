/** What is owned and paid with: items as silhouettes, money in its own colours. */

import { emblem, type Glyph } from './glyph';
import { down, ink, surface, type Tone, tones } from './paint';
import { disc, line, moved, oval, type Picture, picture, rect, shape } from './picture';

const drawn = (width: number) => `stroke="${ink}" stroke-width="${width}" stroke-linejoin="round"`;

/** An item; the frame with its quality lies below it. */
export function item(name: Glyph, tone?: Tone, size = 110): Picture {
  const fill = tone ? down('#fffdf4', tones[tone][0], tones[tone][1]) : undefined;
  return picture(
    size,
    size,
    moved(size / 2, size / 2, emblem(name, size * 0.78, fill, ink, size / 34)),
  );
}

/** A coin with a square hole, around the point 0, 0, as wide as 100. */
const coinShape = (tone: Tone = 'gold') =>
  disc(0, 4, 46, tones[tone][2], drawn(6)) +
  disc(0, -2, 46, surface(tone), drawn(6)) +
  disc(0, -2, 36, 'none', `stroke="${tones[tone][2]}" stroke-width="4" opacity=".7"`) +
  rect(-13, -15, 26, 26, 3, ink) +
  rect(-13, -15, 26, 26, 3, 'none', `stroke="${tones[tone][2]}" stroke-width="5"`) +
  line('M-30,-22 A38,38 0 0 1 -8,-36', '#fffdf0', 5);

/** A shoe of gold, as wide as 100. */
const ingotShape = (tone: Tone = 'gold') => {
  const [light, middle, deep] = tones[tone];
  return (
    shape(
      'M-48,-14 C-46,20 -30,38 0,38 C30,38 46,20 48,-14 C34,-6 20,-4 0,-4 C-20,-4 -34,-6 -48,-14Z',
      down(middle, deep),
      drawn(6),
    ) +
    oval(0, -10, 27, 22, down(light, middle), drawn(6)) +
    shape(
      'M-48,-14 C-34,-2 -20,6 0,6 C20,6 34,-2 48,-14 C34,8 20,14 0,14 C-20,14 -34,8 -48,-14Z',
      light,
      'opacity=".8"',
    ) +
    line('M-12,-22 A16,13 0 0 1 4,-26', '#fffdf0', 5)
  );
};

/** A cut stone, as wide as 100. */
const gemShape = (tone: Tone = 'blue') => {
  const [light, middle, deep] = tones[tone];
  return (
    shape('M-24,-34 H24 L46,-8 L0,44 L-46,-8Z', down(light, middle, deep), drawn(6)) +
    shape('M-24,-34 H24 L16,-8 H-16Z', '#ffffff', 'opacity=".6"') +
    shape('M-46,-8 H-16 L0,44Z', light, 'opacity=".55"') +
    shape('M46,-8 H16 L0,44Z', deep, 'opacity=".45"') +
    shape('M-16,-8 H16 L0,44Z', middle, 'opacity=".55"')
  );
};

const shapes = { coin: coinShape, ingot: ingotShape, gem: gemShape };
export type Money = keyof typeof shapes;

/** One piece, or a heap of three for the large icon. */
export function money(kind: Money, tone: Tone, size = 48): Picture {
  const one = shapes[kind](tone);
  const isHeap = size >= 80;
  const drawing = isHeap
    ? moved(-20, -17, one, 0.7) + moved(22, -13, one, 0.7) + moved(1, 16, one, 0.8)
    : one;
  const scale = (size / 100) * (isHeap ? 0.74 : 0.86);
  return picture(size, size, moved(size / 2, size / 2, drawing, scale));
}
