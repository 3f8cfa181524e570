/** Tab in a list of them, such as one per running event, with icon, name and red dot. */

import { PressBox } from '#customUI/PressBox';
import type { Label } from '#engine';
import { fitText } from '../fitText';

/** Space beside the name in pixels. */
const MARGIN = 12;

export interface ShownTab {
  /** The row that the tab stands for: an event's, or that of another table. */
  tpl: { name: string; btnRes?: string };
  dot?: boolean;
  isLocked?: boolean;
}

export class RTAcTab extends PressBox {
  protected override showData(tab: ShownTab | null) {
    if (!tab) return;
    const { name, btnRes } = tab.tpl;
    const face = { sign: btnRes && `ui/signs/${btnRes}.png` };
    this.alpha = tab.isLocked ? 0.5 : 1;
    this.fillChildren({ ...face, selectBox: { dataSource: face }, dot: { visible: !!tab.dot } });
    for (const box of [this, this.getChildByName('selectBox')!]) {
      fitText(box.getChildByName<Label>('word')!, name, this.width - MARGIN);
    }
  }
}
