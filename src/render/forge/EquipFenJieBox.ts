/** An item returned by melting. */

import { Box } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';

/**
 * Shows an item's icon next to its name and count, joined into one line of HTML with a colour for
 * each part.
 */
const NAME = '#c5c5c5';
const COUNT = '#d0620b';
const SIZE = 22;

export class EquipFenJieBox extends Box {
  protected override showData(item: EntityItem | null) {
    // Without an item nothing is updated, so the cell keeps its previous content.
    if (!item) return;
    const { baseInfo, dwBaseId, dwCount } = item;
    const count = `*${StrUtils.ShowCoinStr(dwCount)}`;
    this.fillChildren({
      icon: { itemID: dwBaseId },
      text: {
        stroke: 4,
        strokeColor: '#1d1921',
        innerHTML: cStr(baseInfo!.name, NAME, SIZE) + cStr(count, COUNT, SIZE),
      },
    });
  }
}
