/** Tab of an event in the bar of its group, with icon, name and red dot; data: an `ActTab`. */

import { PressBox } from '#customUI/PressBox';
import type { ActTab } from '../../activity/ManagerActFrame';

export class RTAcTab extends PressBox {
  protected override showData(tab: ActTab | null) {
    if (!tab) return;
    const { name, btnRes } = tab.tpl;
    const face = { sign: `ui/signs/${btnRes}.png`, word: name };
    this.fillChildren({ ...face, selectBox: { dataSource: face }, dot: { visible: tab.dot } });
  }
}
