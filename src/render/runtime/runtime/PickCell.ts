/** Base of cells in which the player chooses how many of an item to take from a chest. */

import { classOf } from '#classes';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { RTIconGridWithName1, type ShownItem } from './RTIconGridWithName1';

/** An item in a chest. */
export interface Choice {
  item: ShownItem;
  /** Index in the chest. */
  index: number;
  /** The item has a daily limit. */
  isLimit?: boolean;
  /** The last item of the list. */
  last?: boolean;
}

/** The popup that contains the cells. */
interface Chooser {
  /** Number of items that can still be picked. */
  readonly Max: number;
  /** Number of picked items. */
  Used: number;
  /** Indices of the picked items. */
  readonly HasSel: readonly number[];
}

export abstract class PickCell<C extends Chooser = Chooser> extends RTIconGridWithName1 {
  protected choice: Choice | undefined;
  protected count = 0;

  protected abstract get chooser(): C;

  created() {
    this.getChildByName('item')!.on('click', this, this.openChest);
  }

  /** The selection as sent to the server. */
  get SelectItem(): { itemid: number; itemcount: number } | null {
    return this.choice ? { itemid: this.choice.index, itemcount: this.count } : null;
  }

  protected override showData(choice: Choice | null) {
    // Returns what was picked of the previous item; nothing is picked of the new one.
    this.setCount(0);
    this.choice = choice ?? undefined;
    if (!choice) return;
    super.showData(choice);
    this.icon!.canOperate = false;
    this.refreshBtn();
  }

  /** Called when the selection of any cell has changed. */
  abstract refreshBtn(): void;

  protected setCount(count: number) {
    if (count < 0) return;
    const taken = count - this.count;
    this.count = count;
    if (taken) this.chooser.Used += taken;
    this.fillChildren({ num: count });
    this.refreshBtn();
  }

  protected step(by: number) {
    if (by < 0 || this.chooser.Max > 0) this.setCount(this.count + by);
  }

  /** Opens the contents of a chest within the chest. */
  private openChest() {
    const item = this.choice?.item;
    if (item && ItemUtils.ItemIsZiXuanBox(item)) classOf('SelectTips').getMe().open(item);
  }
}
