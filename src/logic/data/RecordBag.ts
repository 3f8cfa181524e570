/** The player's bags: items by id and by type. */

import type { EntityItem } from '../entity/EntityItem';
import type { OnlyId } from '../net/onlyId';
import { RecordBase } from './RecordBase';

interface BagValues {
  /** Number of occupied cells. */
  usedGrid: number;
}

export class RecordBag extends RecordBase<BagValues> {
  /** All items by their unique ids. */
  readonly items = new Map<OnlyId, EntityItem>();

  private readonly byTemplate = new Map<number, EntityItem[]>();

  get usedGrid(): number {
    return this.v('usedGrid') ?? 0;
  }
  set usedGrid(cells: number) {
    this.sv('usedGrid', cells);
  }

  /** Total amount of an item in all its cells. */
  GetItemCnt(templateId: number): number {
    let count = 0;
    for (const item of this.byTemplate.get(templateId) ?? []) count += item.dwCount;
    return count;
  }

  getItemByBaseId(templateId: number): EntityItem | undefined {
    return this.byTemplate.get(templateId)?.[0];
  }

  getItemsByBaseId(templateId: number): EntityItem[] | undefined {
    const items = this.byTemplate.get(templateId);
    return items && [...items];
  }

  /** Items of a type of the item table; 1 is equipment. */
  getItemsByType(type: number): EntityItem[] | undefined {
    const items = [...this.items.values()].filter((item) => item.baseInfo?.type === type);
    return items.length ? items : undefined;
  }

  /**
   * Replaces the contents. Items that remain keep their objects, as screens hold references to
   * them.
   */
  fill(items: readonly EntityItem[]) {
    const held = new Map(this.items);
    this.items.clear();
    this.byTemplate.clear();
    this.usedGrid = 0;
    for (const item of items) this.add(Object.assign(held.get(item.i64Id) ?? item, item));
  }

  add(item: EntityItem) {
    if (!this.items.has(item.i64Id)) this.usedGrid++;
    this.items.set(item.i64Id, item);
    const alike = this.byTemplate.get(item.dwBaseId);
    if (alike) alike.push(item);
    else this.byTemplate.set(item.dwBaseId, [item]);
  }

  /** Removes and returns an item, or undefined if there is none. */
  remove(id: OnlyId): EntityItem | undefined {
    const item = this.items.get(id);
    if (!item) return undefined;
    this.delRef(item);
    this.items.delete(id);
    this.usedGrid--;
    return item;
  }

  /** Removes an item from the index by template, before it is removed or changed. */
  delRef(item: EntityItem) {
    const left = this.byTemplate.get(item.dwBaseId)?.filter((other) => other !== item);
    if (left?.length) this.byTemplate.set(item.dwBaseId, left);
    else this.byTemplate.delete(item.dwBaseId);
  }
}
