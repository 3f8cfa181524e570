/**
 * Cell of an item, with the icon in the child "ctn" and its name. Both may also be in a child
 * "item".
 *
 * Subclasses add their own content after `super.showData`; those with other data call `showItem`.
 */

import { Box, create, give, type Node } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { type ItemData, type ItemLike, ItemUtils } from '#logic/entity/ItemUtils';
import { addIcon } from '../../icon/holders';
import { IconGrid, type IconOptions } from '../../icon/IconGrid';

export type ShownItem = EntityItem & ItemData;

/** An item, or a record that contains one. */
export type HasItem =
  | ItemLike
  | { readonly item: ItemLike | null | undefined }
  | { readonly infos: ItemLike | null | undefined };

export class RTIconGridWithName1<Data = HasItem> extends Box {
  _icon: IconGrid | undefined;

  get icon(): IconGrid | undefined {
    return this._icon;
  }

  protected override showData(data: Data | null) {
    this.showItem(data as HasItem | null);
  }

  protected showItem(data: HasItem | null) {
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

/** Returns the item in a cell's data, including its table row. */
export function itemIn(data: HasItem | null | undefined): ShownItem | undefined {
  const { item: inner, infos } = (data ?? {}) as { item?: ItemLike; infos?: ItemLike };
  const item = (inner ?? infos ?? data) as ShownItem | null | undefined;
  return item && !item.baseInfo ? ItemUtils.GetItemData(item) : (item ?? undefined);
}
