/** Pictures with several states stacked vertically, such as those of buttons. */

import { Rectangle, Texture } from 'pixi.js';

export interface Part {
  index: number;
  count: number;
}

// Cached, as textures stay registered with their source until that is destroyed.
const made = new WeakMap<Texture, Record<string, Texture>>();

export function partOf(whole: Texture, { index, count }: Part): Texture {
  const parts = made.get(whole) ?? {};
  made.set(whole, parts);
  parts[`${index}/${count}`] ??= cut(whole, index / count, 1 / count);
  return parts[`${index}/${count}`]!;
}

/** `top` and `height` are fractions of the whole. */
function cut({ source, frame }: Texture, top: number, height: number): Texture {
  const y = frame.y + frame.height * top;
  return new Texture({
    source,
    frame: new Rectangle(frame.x, y, frame.width, frame.height * height),
  });
}
