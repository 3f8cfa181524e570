/** The player's bag and the treasure bag. */

import type { EntityItem } from '../entity/EntityItem';
import type { OnlyId } from '../net/onlyId';
import { RecordBase } from './RecordBase';

interface BagValues {
  /** Cells in use. */
  usedGrid: number;
}

export class RecordBag extends RecordBase<BagValues> {
  /** Every item, by its object id. */
  readonly items = new Map<OnlyId, EntityItem>();

  private readonly byTemplate = new Map<number, EntityItem[]>();

  get usedGrid(): number {
    return this.v('usedGrid') ?? 0;
  }
  set usedGrid(cells: number) {
    this.sv('usedGrid', cells);
  }

  /** How many of an item there are, in all its cells together. */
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

  /** Those of a type of the item table; 1 is equipment. */
  getItemsByType(type: number): EntityItem[] | undefined {
    const items = [...this.items.values()].filter((item) => item.baseInfo?.type === type);
    return items.length ? items : undefined;
  }

  /** Takes the place of all that was in the bag. What is still there stays the same object: screens hold on to it. */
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

  /** Takes an item out and gives it back; nothing when it isn't there. */
  remove(id: OnlyId): EntityItem | undefined {
    const item = this.items.get(id);
    if (!item) return undefined;
    this.delRef(item);
    this.items.delete(id);
    this.usedGrid--;
    return item;
  }

  /** Forgets an item everywhere but in `items`: it is about to be taken out or to change. */
  delRef(item: EntityItem) {
    const left = this.byTemplate.get(item.dwBaseId)?.filter((other) => other !== item);
    if (left?.length) this.byTemplate.set(item.dwBaseId, left);
    else this.byTemplate.delete(item.dwBaseId);
  }
}
