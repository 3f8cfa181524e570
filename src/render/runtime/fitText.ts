/** Shows a text in a label, smaller if it is too long. */

import type { Label } from '#engine';

/** Original font sizes of the labels. */
const sizes = new WeakMap<Label, number>();

export function fitText(label: Label, text: string, width = label.width) {
  const size = sizes.get(label) ?? label.fontSize;
  sizes.set(label, size);
  label.fontSize = size;
  label.text = text;
  if (label.textWidth > width) label.fontSize = (size * width) / label.textWidth;
}
