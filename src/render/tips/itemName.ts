/** Writes an item's name in the colour of its quality; a long one is set smaller. */

import type { Label } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';

/** The highest qualities have colours that paper would swallow: they stand on it. */
const INK = '#2c2338';

/** What a name on paper looks like, by its quality. */
export const nameLook = (quality: number) => ({
  color: QualityDefine.GetColorByQua(quality),
  plate: quality >= QualityDefine.ColorMax ? INK : '',
});

/** The sizes that the scenes give the labels. */
const sizes = new WeakMap<Label, number>();

export function nameIn(label: Label, row: { name: string; quality: number }, level = 0) {
  const size = sizes.get(label) ?? label.fontSize;
  sizes.set(label, size);
  label.fontSize = size;
  label.text = level > 0 ? `${row.name}+${level}` : row.name;
  Object.assign(label, nameLook(row.quality));
  if (label.textWidth > label.width) label.fontSize = (size * label.width) / label.textWidth;
}
