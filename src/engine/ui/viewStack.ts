/** Shows one of several pages, which are its children "item0", "item1" and so on. */

import { Box } from './box';
import { itemsOf } from './tab';

export class ViewStack extends Box {
  private _selectedIndex = 0;

  created() {
    this.showPage();
  }

  /** -1 shows none. */
  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (value === this._selectedIndex) return;
    this._selectedIndex = value;
    this.showPage();
    this.emit('change');
  }

  get items() {
    return itemsOf(this);
  }

  /** The current page. */
  get selection() {
    return this.items[this._selectedIndex] ?? null;
  }

  private showPage() {
    this.items.forEach((page, index) => {
      page.visible = index === this._selectedIndex;
    });
  }
}
