/** `RTBItmData` with the item's name and the highest level to which it was ever strengthened. */

import type { Label } from '#engine';
import { LT } from '#utils/StrUtils';
import { nameLook } from '../../tips/itemName';
import { itemIn } from '../runtime/RTIconGridWithName1';
import { RTBItmData } from './RTBItmData';

const SPACE = 20;

export class RTBItmData2 extends RTBItmData {
  protected override get iconOptions() {
    return { circleBg: true };
  }

  /** `{ infos: item, info: { intenlv, MaxIntenLv } }` */
  protected override showData(data: any) {
    super.showData(data);
    const item = itemIn(data);
    if (!item) return;
    const { intenlv, MaxIntenLv: highest } = data.info;
    this.fillChildren({
      name: { text: item.baseInfo.name, ...nameLook(item.baseInfo.quality) },
    });
    const name = this.part<Label>('name')!;
    this.fillChildren({
      intenLev: {
        text: `${LT(101794)}${highest}）`,
        fontSize: 20,
        x: name.x + name.textWidth + SPACE,
        visible: highest > 0 && highest !== intenlv,
      },
    });
  }
}
