/** An item that can be melted. A tap selects it, a long press shows its details. */

import { classOf } from '#classes';
import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import { refreshIcon } from '../icon/holders';
import type { IconGrid } from '../icon/IconGrid';
import type { Meltable } from './LayEquipResolve';

/** Duration of a long press in ms. */
const HOLD = 1000;

export class EquipMeltGrid extends Box {
  private icon: IconGrid | undefined;
  private thing: Meltable | null = null;

  created() {
    this.holdTime = HOLD;
    this.on('hold', this, this.openTip);
    this.on('click', this, this.tapped);
  }

  protected override showData(thing: Meltable | null) {
    this.thing = thing;
    if (!thing) return;
    this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, thing.item);
    this.icon.canOperate = false;
    this.showChosen();
  }

  private showChosen() {
    const isChosen = GlobalRef.s_EquipResolve.isSelected(this.thing!.id);
    this.getChildByName('chosen')!.visible = isChosen;
  }

  private tapped() {
    const { s_EquipResolve: pot } = GlobalRef;
    const { id } = this.thing!;
    if (pot.isSelected(id)) pot.delSelect(id);
    else if (pot.canSelect(id)) pot.addSelect(id);
    this.showChosen();
  }

  private openTip() {
    const { ornament, item } = this.thing!;
    // Hide the popup's actions, which would improve what is about to be melted.
    const shown = ornament ?? Object.assign(new EntityItem(), item, { hideBottomBts: true });
    classOf('TipsWrapper').getMe().OpenTip(shown);
  }
}
