/** One of the two ornaments of a level transfer, empty until it is selected. */

import { Box } from '#engine';
import { makeItem } from '#logic/entity/ItemTool';
import type { pbLSEquip } from '#netData';
import { LT } from '#utils/StrUtils';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';

const CHOOSE = 100226;

export class LingShiTransBox extends Box {
  private icon: IconGrid | undefined;

  protected override showData(ornament: Pick<pbLSEquip, 'baseid' | 'MaxIntenLv'> | null) {
    const item = ornament && makeItem(ornament.baseid);
    if (item) {
      this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, item);
      // The icon ignores the mouse, so that a tap counts for the whole box, where the transfer
      // window listens for clicks.
      this.icon.mouseEnabled = false;
    }
    // The icon is kept for reuse once it exists, so it has to be hidden when the box becomes
    // empty. Before the first ornament there is nothing to hide.
    if (this.icon) this.icon.visible = !!item;
    this.fillChildren({
      add: { visible: !item },
      name: item ? item.baseInfo.name : LT(CHOOSE),
      labInten: ornament?.MaxIntenLv ? `+${ornament.MaxIntenLv}` : '',
    });
  }
}
