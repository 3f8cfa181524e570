/**
 * The cell of an item: its icon in the child "ctn", and its name. These may also lie in a child "item".
 *
 * Cells that show more derive from it, and draw that after `super.showData`.
 */

import { Box, create, give, type Node } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type ItemData, ItemUtils } from '#logic/entity/ItemUtils';
import { addIcon } from '../../icon/holders';
import { IconGrid, type IconOptions } from '../../icon/IconGrid';

export type ShownItem = EntityItem & ItemData;

export class RTIconGridWithName1 extends Box {
  _icon: IconGrid | undefined;

  get icon(): IconGrid | undefined {
    return this._icon;
  }

  /** The data is an item, or a record that has one in `item` or `infos`. */
  protected override showData(data: any) {
    const item = itemIn(data);
    if (item) this.showIcon(item);
    else if (this._icon) this._icon.info = undefined;
    this.fillChildren({ name: item?.baseInfo.name ?? '' });
  }

  protected override fillChildren(values: Record<string, unknown>) {
    for (const name in values) {
      const child = this.part(name);
      if (child) give(child, values[name]);
    }
  }

  protected part<Part extends Node = Node>(name: string): Part | undefined {
    return (
      this.getChildByName<Part>(name) ?? this.getChildByName('item')?.getChildByName<Part>(name)
    );
  }

  protected showIcon(item: ShownItem, options?: IconOptions) {
    if (this._icon) {
      this._icon.info = item;
      return;
    }
    const holder = this.part('ctn') ?? this;
    this._icon = create(IconGrid, item, holder.width, holder.height, '', options);
    addIcon(holder, this._icon);
  }
}

/** The item in a cell's data, with what the tables say of it. */
export function itemIn(data: any): ShownItem | undefined {
  const item = data?.item ?? data?.infos ?? data;
  return item && !item.baseInfo ? ItemUtils.GetItemData(item) : item;
}
