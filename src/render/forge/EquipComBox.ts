/** Result of a recipe. */

import { Box } from '#engine';
import { makeItem } from '#logic/entity/ItemTool';
import type { Recipe } from '#logic/entity/recipes';
import { refreshIcon } from '../icon/holders';
import type { IconGrid } from '../icon/IconGrid';
import { canCompose } from './composing';

export class EquipComBox extends Box {
  /**
   * Given back to refreshIcon on each update, together with the new item.
   */
  private icon: IconGrid | undefined;

  protected override showData(recipe: Recipe | null) {
    // Without a recipe, the cell keeps what it showed before.
    if (!recipe) return;
    const item = makeItem(recipe.target);
    this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, item);
    // The icon here just shows the result, and is set again after each refresh.
    this.icon.canOperate = false;
    this.fillChildren({ name: item.baseInfo.name, imgTip: { visible: canCompose(recipe) } });
  }
}
