/** An item as a price, with its name and a large picture. A tap opens its tip. */

import { classOf } from '#classes';
import { Box, give } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { resPath } from '#logic/loader/resTypes';

/**
 * Both the count and the tip use the item's `LbID`; the wanted amount is its `dwCount`.
 */
export class ItemCostBig extends Box {
  created() {
    this.on('click', this, this.openTip);
  }

  protected override showData(item: EntityItem | null) {
    // An item without `baseInfo` leaves the cell as it was, since name and picture come from
    // there.
    if (!item?.baseInfo) return;
    const { name, icon } = item.baseInfo;
    // With 3 held and 5 wanted the label reads "3/5" in red; 5 of 5 already counts as enough.
    const have = GlobalData.data.GetBag.GetItemCnt(item.LbID);
    this.fillChildren({
      title: name,
      labCnt: {
        text: `${have}/${item.dwCount}`,
        color: have >= item.dwCount ? '#151515' : '#b93434',
      },
    });
    // `imgIcon` is a child of `imgbase`, not of the cell, hence the lookup in two steps.
    const picture = this.getChildByName('imgbase')!.getChildByName('imgIcon')!;
    give(picture, { skin: resPath('icon', `${icon}.png`), centerX: 0, centerY: 0 });
  }

  private openTip() {
    const item: EntityItem | null = this.dataSource;
    if (item) classOf('TipItm').getMe().openId(item.LbID);
  }
}
