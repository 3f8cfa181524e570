/** Displays an item's name in its quality colour, shrinking long names. */

import type { Label } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { fitText } from '../runtime/fitText';

/** Dark plate behind the colours of the highest qualities, which are too light for paper. */
const INK = '#2c2338';

/** Colour and plate of a name on paper. */
export const nameLook = (quality: number) => ({
  color: QualityDefine.GetColorByQua(quality),
  plate: quality >= QualityDefine.ColorMax ? INK : '',
});

export function nameIn(label: Label, row: { name: string; quality: number }, level = 0) {
  Object.assign(label, nameLook(row.quality));
  fitText(label, level > 0 ? `${row.name}+${level}` : row.name);
}
