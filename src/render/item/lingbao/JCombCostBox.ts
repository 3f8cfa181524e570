/** Material of a recipe with owned and required numbers. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { StrUtils } from '#utils/StrUtils';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';

const ENOUGH = '#ffffff';
const SHORT = '#ff7a6a';

export class JCombCostBox extends RTIconGridWithName1 {
  protected override showData(item: EntityItem | null) {
    if (!item) return;
    super.showData(item);
    const { dwBaseId, dwCount } = item;
    // Here dwCount is the number the recipe requires, not what the player owns; that comes from
    // the bag under the same base id.
    const held = GlobalData.data.GetBag.GetItemCnt(dwBaseId);
    this.icon!.gray = held < dwCount;
    // The comparison is strict: 3 held of 5 required greys the icon and colours the text SHORT,
    // while exactly 5 of 5 counts as ENOUGH.
    this.fillChildren({
      cnt: { text: dwCount, visible: dwCount > 1 },
      cost: {
        text: `${StrUtils.ShowCoinStr(held)}/${StrUtils.ShowCoinStr(dwCount)}`,
        color: held < dwCount ? SHORT : ENOUGH,
      },
    });
  }

  /** The cell has labels of its own for the count. */
  protected override showIcon(item: Parameters<RTIconGridWithName1['showIcon']>[0]) {
    super.showIcon(item, { speCnt: true });
  }
}
