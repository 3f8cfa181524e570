/**
 * The charms selected for the next attempt to strengthen an ornament. A tap opens the selection, or
 * the item's details if the player has none.
 */

import { Box } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import { makeItem } from '#logic/entity/ItemTool';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { TipItm } from '../../item/TipItm';
import { type Charm, LayLingShiQHChoose } from './LayLingShiQHChoose';

export class LingShiSelectLucky extends Box {
  private icon: IconGrid | undefined;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(charm: Charm | null) {
    if (!charm) return;
    const count = LayLingShiQHChoose.getMe().getSelectCount(charm.id);
    const item = makeItem(charm.id, count);
    this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, item);
    this.icon.canOperate = false;
    this.icon.gray = !count;
    this.fillChildren({ title: count ? `${item.baseInfo.name} x${count}` : charm.none });
  }

  private tapped() {
    const charm: Charm | null = this.dataSource;
    if (!charm) return;
    if (GlobalData.data.GetBag.GetItemCnt(charm.id)) LayLingShiQHChoose.getMe().Open(charm);
    else TipItm.getMe().openId(charm.id);
  }
}
