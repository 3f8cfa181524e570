/**
 * Displays the player's amount of an item: `purse.itemID = 207013`. Call `refresh` after changes.
 */

import { Box } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { StrUtils } from '#utils/StrUtils';
import { smallIconOf } from '../runtime/shop/CoinIcon';

export class ItemPurse extends Box {
  private item = 0;

  get itemID(): number {
    return this.item;
  }
  set itemID(item: number) {
    this.item = item;
    this.refresh();
  }

  refresh() {
    const num = StrUtils.ShowCoinStr(GlobalData.data.GetBag.GetItemCnt(this.item));
    this.fillChildren({ icon: smallIconOf(this.item), num });
  }
}
