/**
 * An item that can be selected for dismantling: a tap selects it, a long press opens its details.
 */

import { Box, mainTimer, stage } from '#engine';
import type { Chosen } from '../../item/TakeApart';
import type { RTIconGridWithName1 } from '../runtime/RTIconGridWithName1';

export class RecastBox extends Box {
  private pressedAt = 0;

  created() {
    this.on('press', this, this.pressed);
    this.on('hold', this, this.held);
    this.on('click', this, this.choose);
  }

  protected override showData(chosen: Chosen | null) {
    const cell = this.getChildByName<RTIconGridWithName1>('thing')!;
    cell.dataSource = chosen?.thing;
    if (chosen) this.holdTime = chosen.window.longPress.tip;
    if (cell.icon) cell.icon.clickEnable = false;
    this.showChosen();
  }

  private showChosen() {
    const { thing, window } = (this.dataSource as Chosen | null) ?? {};
    this.getChildByName('imgMask')!.visible = !!thing && !!window?.isChosen(thing);
  }
  private pressed() {
    this.pressedAt = mainTimer.now;
  }
  private held() {
    const { thing, window } = this.dataSource as Chosen;
    window.openTip(thing);
    // By then the tip covers the cell, which no longer receives the release.
    if (window.longPress.chooses) stage.once('release', this, this.released);
  }
  private released() {
    const { chooses = 0 } = (this.dataSource as Chosen | null)?.window.longPress ?? {};
    if (mainTimer.now - this.pressedAt <= chooses) this.choose();
  }
  private choose() {
    const { thing, window } = this.dataSource as Chosen;
    window.toggle(thing);
    this.showChosen();
  }
}
