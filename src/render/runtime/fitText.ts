/** Shows a text in a label, smaller if it is too long. */

import type { Label } from '#engine';

/** Original font sizes of the labels. */
const sizes = new WeakMap<Label, number>();

export function fitText(label: Label, text: string, width?: number) {
  const size = sizes.get(label) ?? label.fontSize;
  sizes.set(label, size);
  label.fontSize = size;
  label.text = text;
  // Without a width of its own, a label is as wide as its text.
  const most = width ?? label.width;
  if (label.textWidth > most) label.fontSize = (size * most) / label.textWidth;
}
