/** Displays an item's name in its quality colour, shrinking long names. */

import type { Label } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';

/** Dark plate behind the colours of the highest qualities, which are too light for paper. */
const INK = '#2c2338';

/** Colour and plate of a name on paper. */
export const nameLook = (quality: number) => ({
  color: QualityDefine.GetColorByQua(quality),
  plate: quality >= QualityDefine.ColorMax ? INK : '',
});

/** Original font sizes of the labels. */
const sizes = new WeakMap<Label, number>();

export function nameIn(label: Label, row: { name: string; quality: number }, level = 0) {
  const size = sizes.get(label) ?? label.fontSize;
  sizes.set(label, size);
  label.fontSize = size;
  label.text = level > 0 ? `${row.name}+${level}` : row.name;
  Object.assign(label, nameLook(row.quality));
  if (label.textWidth > label.width) label.fontSize = (size * label.width) / label.textWidth;
}
