/** The base of cells in which the player picks how many he takes of one of the things in a chest. */

import { classOf } from '#classes';
import { ItemUtils } from '#logic/entity/ItemUtils';
import { RTIconGridWithName1, type ShownItem } from './RTIconGridWithName1';

/** One of the things in a chest. */
export interface Choice {
  item: ShownItem;
  /** Its place in the chest. */
  index: number;
  /** So many of it can be had a day. */
  isLimit?: boolean;
  /** The last one of the list. */
  last?: boolean;
}

/** The popup in which the cells lie. */
interface Chooser {
  /** How many can still be picked. */
  readonly Max: number;
  /** How many are picked. */
  Used: number;
  /** The places of those. */
  readonly HasSel: readonly number[];
}

export abstract class PickCell<C extends Chooser = Chooser> extends RTIconGridWithName1 {
  protected choice: Choice | undefined;
  protected count = 0;

  protected abstract get chooser(): C;

  created() {
    this.getChildByName('item')!.on('click', this, this.openChest);
  }

  /** What goes to the server. */
  get SelectItem(): { itemid: number; itemcount: number } | null {
    return this.choice ? { itemid: this.choice.index, itemcount: this.count } : null;
  }

  protected override showData(choice: Choice | null) {
    // Nothing is picked of what comes, and what was picked of the one before is given back.
    this.setCount(0);
    this.choice = choice ?? undefined;
    if (!choice) return;
    super.showData(choice);
    this.icon!.canOperate = false;
    this.refreshBtn();
  }

  /** To be called when another cell has taken or given back something. */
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

  /** A chest in a chest can be looked into. */
  private openChest() {
    const item = this.choice?.item;
    if (item && ItemUtils.ItemIsZiXuanBox(item)) classOf('SelectTips').getMe().open(item);
  }
}
