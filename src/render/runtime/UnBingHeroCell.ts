/**
 * Heroes of the same template, of whom the player chooses how many to unbind. The icon shows the
 * resulting items.
 */

import { classOf } from '#classes';
import type { MDownBtn } from '#customUI/MDownBtn';
import { Box, create, handler } from '#engine';
import type { EntityItem } from '#logic/entity/EntityItem';
import { thingsOf } from '#logic/entity/ItemTool';
import { LT } from '#utils/StrUtils';
import { addIcon } from '../icon/holders';
import { IconGrid } from '../icon/IconGrid';
import type { UnbindRow } from '../tips/MgrUnBindHero';
import { TipMsg } from '../tips/TipMsg';

const MAX_SELECT = 10;

export class UnBingHeroCell extends Box {
  private row: UnbindRow | null = null;
  /**
   * Changed only through the `num` setter, which keeps the chooser's `Used` in step.
   */
  private _num = 0;
  private ItemInfo: EntityItem | undefined;
  private icon: IconGrid | undefined;

  created() {
    this.getChildByName<MDownBtn>('add')!.stepHandler = handler(this, this.onAdd);
    this.getChildByName<MDownBtn>('red')!.stepHandler = handler(this, this.onReduce);
  }

  private get chooser() {
    return classOf('MgrUnBindHero').getMe();
  }

  /** Template and number of the heroes to unbind. */
  get SelectItem(): { Cardid: number; SelectNum: number } {
    return { Cardid: this.row?.Card.CardID ?? 0, SelectNum: this._num };
  }

  protected override showData(row: UnbindRow | null) {
    // Gives back what was chosen for the former row before it is replaced: a cell with 3 chosen
    // adds -3 to `Used`.
    this.num = 0;
    this.row = row;
    if (!row) return;
    const [item] = thingsOf(row.Card.LB.UnBind);
    this.ItemInfo = item;
    if (this.icon) this.icon.info = item;
    else {
      this.icon = create(IconGrid, item);
      addIcon(this.getChildByName('ctn')!, this.icon);
    }
    // Fills the children by name through the base class. Calling the override here would start the
    // whole reset again.
    super.showData({ name: row.Card.Name });
    // Adds nothing to `Used` this time, but updates the count on the new icon and the buttons for
    // the new row.
    this.num = 0;
  }

  set num(count: number) {
    const { HasSel } = this.chooser;
    // Only an increase is refused, so the player can still reduce when the selection is full.
    if (count > this._num && HasSel.length >= MAX_SELECT) {
      TipMsg.message(LT(101688) + MAX_SELECT + LT(100879));
      return;
    }
    // `onReduce` asks for -1 when nothing is chosen; the request ends here.
    if (count < 0) return;
    const added = count - this._num;
    this._num = count;
    if (added) this.chooser.Used += added;
    super.showData({ num: count });
    // Three heroes that yield 20 each show 60.
    this.icon?.updateCount(count * (this.ItemInfo?.dwCount ?? 0));
    this.refreshBtn();
  }

  private onAdd() {
    if (this.chooser.Max > 0 && this._num < this.row!.CardNum) this.num = this._num + 1;
  }
  private onReduce() {
    this.num = this._num - 1;
  }

  /**
   * Depends on the chooser's `Max` too, so it has to run again when that changes outside this
   * cell. Without a row, adding is disabled.
   */
  refreshBtn() {
    const canAdd = this.chooser.Max > 0 && this._num < (this.row?.CardNum ?? 0);
    super.showData({ add: { disabled: !canAdd }, red: { disabled: !this._num } });
  }
}
