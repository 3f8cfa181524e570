/** Gems of the same kind and level as upgrade materials, with owned and required count. */

import type { Label } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityItem } from '#logic/entity/EntityItem';
import type { GemGroup } from '#logic/entity/gems';
import { CommonColor } from '#utils/CommonColor';
import { RTIconGridWithName1 } from '../runtime/RTIconGridWithName1';

const ENOUGH = '#151515';

export class GemUpItems extends RTIconGridWithName1<GemGroup> {
  protected override showData(group: GemGroup | null) {
    // Runs before the null check, so that showItem also receives null when the cell has no group.
    this.showItem(group && new EntityItem(group.info.id, 0));
    if (!group) return;
    const { info, count } = group;
    const gems = GlobalRef.s_GemMgr.GetGemBag();
    // Gems with a non-zero ExpandLev are left out, so the count can be lower than the number in
    // the bag.
    const owned = gems.filter((gem) => gem.dwBaseId === info.id && !gem.ExpandLev).length;
    const label = this.getChildByName<Label>('count')!;
    label.visible = count > 0;
    label.text = `${owned}/${count}`;
    // Owning exactly the required number is enough: 3/3 gets the dark colour, 2/3 the warning one.
    label.color = owned >= count ? ENOUGH : CommonColor.CC_Lianghong;
  }
}
