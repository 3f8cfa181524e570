/** An item's small icon and count. The button "add" opens the item's tip. */

import { classOf } from '#classes';
import { Box, type Label } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { StrUtils } from '#utils/StrUtils';
import { smallIconOf } from '../shop/CoinIcon';
import { itemIn, type ShownItem } from './RTIconGridWithName1';

export class ItemNumCell extends Box {
  private item: ShownItem | undefined;

  created() {
    this.getChildByName('add')?.on('click', this, this.openTip);
  }

  protected override showData(data: ShownItem | null) {
    this.item = itemIn(data);
    if (!this.item) return;
    this.fillChildren({ icon: smallIconOf(this.item.dwBaseId) });
    this.refreshNum(this.item.dwCount || -1);
  }

  /** Shows the count of the data, or with -1 the number that the player has. */
  refreshNum(count = -1) {
    if (!this.item) return;
    const { dwBaseId, dwCount } = this.item;
    const label = this.getChildByName<Label>('num')!;
    label.text = this.write(count < 0 ? GlobalData.data.GetBag.GetItemCnt(dwBaseId) : dwCount);
    this.width = label.x + label.textWidth;
  }

  protected write(count: number): string {
    return StrUtils.ShowCoinStr(count);
  }

  private openTip() {
    if (this.item) classOf('TipItm').getMe().openId(this.item.dwBaseId);
  }
}
