/** The base of cells in which the player chooses what a divine weapon takes: a veil with a tick lies over what is chosen. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { RTIconGridWithName1, type ShownItem } from '../runtime/runtime/RTIconGridWithName1';

/** One copy of a thing. */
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

  /** Each copy stands alone, without the number of its heap. */
  protected override showIcon(item: ShownItem) {
    super.showIcon(item, { speCnt: true });
  }

  protected showChosen() {
    this.getChildByName('chosen')!.visible = !!this.food?.isSelect;
  }

  protected abstract tapped(): void;
}
