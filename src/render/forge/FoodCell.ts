/**
 * Base of cells for selecting the material of a divine weapon. Selected cells are covered with a
 * check mark.
 */

import type { EntityItem } from '#logic/entity/EntityItem';
import { RTIconGridWithName1, type ShownItem } from '../runtime/runtime/RTIconGridWithName1';

/** A single copy of an item. */
export interface Food {
  m_info: EntityItem;
  isSelect: boolean;
}

export abstract class FoodCell extends RTIconGridWithName1<Food> {
  protected food: Food | null = null;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(food: Food | null) {
    this.food = food;
    if (!food) return;
    this.showItem(food.m_info);
    this.icon!.canOperate = false;
    this.showChosen();
  }

  /** Each copy has a cell of its own, so the count is hidden. */
  protected override showIcon(item: ShownItem) {
    super.showIcon(item, { speCnt: true });
  }

  protected showChosen() {
    this.getChildByName('chosen')!.visible = !!this.food?.isSelect;
  }

  protected abstract tapped(): void;
}
