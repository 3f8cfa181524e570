/** Writes an item's name in the colour of its quality. */

import type { Label } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';

export function nameIn(
  label: Label,
  { name, quality }: { name: string; quality: number },
  level = 0,
) {
  label.text = level > 0 ? `${name}+${level}` : name;
  label.color = QualityDefine.GetColorByQua(quality);
}
