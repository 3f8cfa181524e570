/** Something that can be chosen to be taken apart: a tap chooses it, a longer press tells what it is. */

import { Box } from '#engine';
import type { Chosen } from '../../item/TakeApart';
import type { RTIconGridWithName1 } from '../runtime/RTIconGridWithName1';

/** In ms. */
const HOLD = 600;

export class RecastBox extends Box {
  created() {
    this.holdTime = HOLD;
    this.on('hold', this, this.openTip);
    this.on('click', this, this.choose);
  }

  protected override showData(chosen: Chosen | null) {
    const cell = this.getChildByName<RTIconGridWithName1>('thing')!;
    cell.dataSource = chosen?.thing;
    if (cell.icon) cell.icon.clickEnable = false;
    this.showChosen();
  }

  private showChosen() {
    const { thing, window } = (this.dataSource as Chosen | null) ?? {};
    this.getChildByName('imgMask')!.visible = !!thing && !!window?.isChosen(thing);
  }
  private openTip() {
    const { thing, window } = this.dataSource as Chosen;
    window.openTip(thing);
  }
  private choose() {
    const { thing, window } = this.dataSource as Chosen;
    window.toggle(thing);
    this.showChosen();
  }
}
