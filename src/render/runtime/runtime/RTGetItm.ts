/** An item with its name below, which is cut when it is long. */

import { Box, create, type Label } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { addIcon } from '../../icon/holders';
import { IconGrid } from '../../icon/IconGrid';

const SIDE = 116;
const LONGEST = 5;
const CUT = 4;

export class RTGetItm extends Box {
  private icon: IconGrid | undefined;

  protected override showData(item: EntityItem | null) {
    if (!item) return;
    if (this.icon) this.icon.info = item;
    else {
      this.icon = create(IconGrid, item, SIDE, SIDE);
      addIcon(this.getChildByName('imgIcon')!, this.icon);
    }
    const name = [...(item.baseInfo?.name ?? '')];
    const shown = name.length > LONGEST ? [...name.slice(0, CUT), '...'] : name;
    this.getChildByName<Label>('labName')!.text = shown.join('');
  }
}
