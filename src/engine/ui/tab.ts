/** A group of buttons of which one is selected. */

import type { Handler } from '../core/handler';
import type { PointerEventName } from '../input/pointerEvents';
import type { PointerInput } from '../input/pointerInput';
import type { Node } from '../node/node';
import { Box } from './box';
import { Button } from './button';
import { Radio } from './checkBox';
import { lineUpAcross, lineUpDown } from './lineBox';

/** Style of the buttons created from `labels`. */
type ItemLooks = Partial<
  Pick<
    Button,
    | 'skin'
    | 'stateNum'
    | 'sizeGrid'
    | 'labelFont'
    | 'labelSize'
    | 'labelBold'
    | 'labelColors'
    | 'labelStroke'
    | 'labelStrokeColor'
    | 'strokeColors'
    | 'width'
    | 'height'
  >
>;

export class Tab extends Box {
  /** Called with the new index when the selection has changed, or with -1 when it was cleared. */
  selectHandler: Handler<[index: number]> | undefined = undefined;
  items: Node[] = [];
  override isFree = true;

  private _space = 0;
  private _direction: 'horizontal' | 'vertical' = 'horizontal';
  private _labels = '';
  private _itemLooks: ItemLooks = {};
  private _selectedIndex = -1;

  created() {
    this.initItems();
  }

  /** Gap between two items in pixels, if the group arranges them. */
  get space(): number {
    return this._space;
  }
  set space(value: number) {
    this._space = value;
    this.contentChanged();
  }

  get direction(): 'horizontal' | 'vertical' {
    return this._direction;
  }
  set direction(value: 'horizontal' | 'vertical') {
    this._direction = value;
    this.contentChanged();
  }

  /** Comma-separated captions from which the group creates its items. */
  get labels(): string {
    return this._labels;
  }
  set labels(value: string) {
    this._labels = value;
    for (const item of this.items) item.destroy();
    this.items = [];
    for (const label of value ? value.split(',') : []) {
      this.addItem(Object.assign(this.makeItem(), this._itemLooks, { label }));
    }
  }

  get itemLooks(): ItemLooks {
    return this._itemLooks;
  }
  set itemLooks(value: ItemLooks) {
    this._itemLooks = value;
    if (this._labels) for (const item of this.items) Object.assign(item, value);
  }

  /** -1 if nothing is selected. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    const before = this._selectedIndex;
    if (value === before) return;
    this._selectedIndex = value;
    this.setSelect(before, false);
    this.setSelect(value, true);
    this.emit('change');
    this.selectHandler?.run(value);
  }

  get selection(): Node | null {
    return this.items[this._selectedIndex] ?? null;
  }
  set selection(item: Node | null) {
    this.selectedIndex = item ? this.items.indexOf(item) : -1;
  }

  /** Uses the children "item0", "item1" and so on as items. */
  initItems() {
    this.items = itemsOf(this);
    this.items.forEach((_, index) => {
      this.setSelect(index, index === this._selectedIndex);
    });
  }

  /** Marks an item as selected or not. Indexes without an item are ignored. */
  setSelect(index: number, selected: boolean) {
    const item = this.items[index];
    if (item && 'selected' in item) item.selected = selected;
  }

  /** Appends an item. */
  addItem(item: Node) {
    this.items.push(this.addChild(item));
    this.nameItems();
    this.layoutItems();
  }

  /** Removes an item. If it was selected, the next one is selected instead. */
  delItem(item: Node) {
    const index = this.items.indexOf(item);
    if (index < 0) return;
    this.items.splice(index, 1);
    item.removeSelf();
    this.nameItems();
    this.layoutItems();
    this.itemGone(index);
  }

  /** Arranges the visible items in a row or column. */
  layoutItems() {
    const shown = this.items.filter((item) => item.visible);
    if (this.direction === 'vertical') lineUpDown(shown, this.space);
    else lineUpAcross(shown, this.space);
  }

  override pointed(event: PointerEventName, input: PointerInput) {
    if (event !== 'click') return;
    const index = this.items.findIndex((item) => input.isOn(item));
    if (index >= 0) this.selectedIndex = index;
  }

  protected makeItem(): Button {
    return new Button();
  }

  /** Items from a scene keep their positions; only those created from `labels` are arranged. */
  protected override arrange() {
    if (this._labels) this.layoutItems();
  }

  private nameItems() {
    this.items.forEach((item, index) => {
      item.name = `item${index}`;
    });
  }

  private itemGone(index: number) {
    if (index < this._selectedIndex) this._selectedIndex--;
    else if (index === this._selectedIndex) {
      const next = Math.min(index, this.items.length - 1);
      // The index now refers to a different item, which counts as a change.
      if (next === index) this._selectedIndex = -1;
      this.selectedIndex = next;
    }
  }
}

export class RadioGroup extends Tab {
  protected override makeItem(): Button {
    return new Radio();
  }
}

/** Returns the children "item0", "item1" and so on, up to the first gap. */
export function itemsOf(box: Node): Node[] {
  const items: Node[] = [];
  for (;;) {
    const item = box.getChildByName(`item${items.length}`);
    if (!item) return items;
    items.push(item);
  }
}
