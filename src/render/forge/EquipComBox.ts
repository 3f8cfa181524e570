/** What a recipe makes. */

import { Box } from '#engine';
import { EntityItem } from '#logic/entity/EntityItem';
import { ItemUtils } from '#logic/entity/ItemUtils';
import type { Recipe } from '#logic/entity/recipes';
import { refreshIcon } from '../icon/holders';
import type { IconGrid } from '../icon/IconGrid';
import { canCompose } from './composing';

export class EquipComBox extends Box {
  private icon: IconGrid | undefined;

  protected override showData(recipe: Recipe | null) {
    if (!recipe) return;
    const item = ItemUtils.GetItemData(new EntityItem(recipe.target));
    this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, item);
    this.icon.canOperate = false;
    this.fillChildren({ name: item.baseInfo.name, imgTip: { visible: canCompose(recipe) } });
  }
}
