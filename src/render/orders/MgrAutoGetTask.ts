/** Which orders are sent at a tap: the player chooses them by what they bring. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { NORMAL } from '#logic/entity/orders';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { BindLSTip } from '../scrollHints';
import { chosenOrders } from './chosenOrders';

export class MgrAutoGetTask extends MgrCmn<Views['xuanshangrenwu']> {
  override leavesOthers = true;
  /** What is chosen so far; it counts once the player agrees. */
  private selected: number[] = [];

  constructor() {
    super(view('xuanshangrenwu'));
  }
  get SelIdx(): readonly number[] {
    return this.selected;
  }

  override InitLay() {
    const { listGoods, imgArrow2 } = this.uiView!;
    onPick(listGoods, handler(this, this.toggle));
    BindLSTip(listGoods, imgArrow2);
  }
  override Opened() {
    this.selected = [...chosenOrders.rows];
    this.uiView!.listGoods.scrollTo(0);
    this.draw();
  }

  /** Those that bring the same stand together, the most of it first. */
  private get rows(): Row<'waimaiorder_cp'>[] {
    return GetLB('waimaiorder_cp')
      .where({ type: NORMAL })
      .sort((one, other) => one.itemid - other.itemid || other.num - one.num);
  }
  private draw() {
    this.uiView!.listGoods.array = this.rows.map(({ id, rwds }) => {
      const thing = thingsOf(rwds)[0]!;
      const visible = this.selected.includes(id);
      return { thing, name: thing.baseInfo.name, select: { visible } };
    });
  }
  private toggle(index: number) {
    const { id } = this.rows[index]!;
    const isChosen = this.selected.includes(id);
    this.selected = isChosen ? this.selected.filter((one) => one !== id) : [...this.selected, id];
    this.draw();
  }

  private confirm() {
    chosenOrders.rows = this.selected;
    GlobalRef.s_RandYuanZheng.GoodsRefresh();
  }
  protected override taps(): Taps<'xuanshangrenwu'> {
    return this.closingAfter({ btnConfirm: this.confirm, btnCancel: () => {} });
  }
}
