/** An item with its name below in the colour of its quality. Long names are shortened. */

import { Box, create, type Label } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { addIcon } from '../../icon/holders';
import { IconGrid } from '../../icon/IconGrid';
import { nameLook } from '../../tips/itemName';

const SIDE = 116;
const MAX_LENGTH = 5;
const SHORTENED_LENGTH = 4;

export class RTGetItm extends Box {
  private icon: IconGrid | undefined;

  protected override showData(item: EntityItem | null) {
    if (!item) return;
    // Later items reuse the icon made for the first one.
    if (this.icon) this.icon.info = item;
    else {
      this.icon = create(IconGrid, item, SIDE, SIDE);
      addIcon(this.getChildByName('imgIcon')!, this.icon);
    }
    // Spreading splits the name by code points, so shortening can't cut a surrogate pair in half.
    const name = [...(item.baseInfo?.name ?? '')];
    // Five characters stay as they are; six, such as "ABCDEF", become "ABCD...".
    const shown = name.length > MAX_LENGTH ? [...name.slice(0, SHORTENED_LENGTH), '...'] : name;
    const label = this.getChildByName<Label>('labName')!;
    label.text = shown.join('');
    // Without `baseInfo` the name is empty, and the label keeps its previous look.
    if (item.baseInfo) Object.assign(label, nameLook(item.baseInfo.quality));
  }
}
