/** An item in a chest. A tap opens its details. */

import { classOf } from '#classes';
import { itemIn, RTIconGridWithName1, type ShownItem } from './RTIconGridWithName1';

export class SelectTipCell extends RTIconGridWithName1 {
  created() {
    this.on('click', this, this.openTip);
  }

  protected override showData(item: ShownItem | null) {
    super.showData(item);
    if (this.icon) this.icon.canOperate = false;
  }

  private openTip() {
    const item = itemIn(this.dataSource);
    if (item) classOf('SItemTips').showTips(item);
  }
}
