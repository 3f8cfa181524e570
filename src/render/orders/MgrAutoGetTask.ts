/** Lets the player select orders by their reward, to be sent with one tap. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { makeItem } from '#logic/entity/ItemTool';
import { NORMAL } from '#logic/entity/orders';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { BindLSTip } from '../scrollHints';
import { chosenOrders } from './chosenOrders';

/**
 * Shows one row per reward but stores the ids of the orders behind it, so each tap is translated
 * from a reward to all orders that bring it.
 */
export class MgrAutoGetTask extends MgrCmn<Views['xuanshangrenwu']> {
  override leavesOthers = true;
  /** Selected orders, stored on confirmation. */
  private selected: number[] = [];

  constructor() {
    super(view('xuanshangrenwu'));
  }
  /**
   * Contains order ids, not positions in the list.
   */
  get SelIdx(): readonly number[] {
    return this.selected;
  }

  override InitLay() {
    const { listGoods, imgArrow2 } = this.uiView!;
    onPick(listGoods, handler(this, this.toggle));
    BindLSTip(listGoods, imgArrow2);
  }
  override Opened() {
    // A copy, so that taps leave the stored selection alone until it is confirmed.
    this.selected = [...chosenOrders.rows];
    this.uiView!.listGoods.scrollTo(0);
    this.draw();
  }

  private get orders(): Row<'waimaiorder_cp'>[] {
    return GetLB('waimaiorder_cp').where({ type: NORMAL });
  }
  /** Distinct rewards of all orders. */
  private get rewards(): number[] {
    // draw and toggle both compute this list, and the fixed order makes an index mean the same
    // reward in both. Rewards 10, 9, 10 give 9, 10; the comparator is needed because the default
    // order compares numbers as text.
    return [...new Set(this.orders.map(({ itemid }) => itemid))].sort((one, other) => one - other);
  }
  private ordersFor(reward: number): number[] {
    return this.orders.filter(({ itemid }) => itemid === reward).map(({ id }) => id);
  }
  private draw() {
    const { listGoods, btnConfirm } = this.uiView!;
    listGoods.array = this.rewards.map((reward) => {
      const thing = makeItem(reward);
      const visible = this.isChosen(reward);
      return { thing, name: thing.baseInfo.name, select: { visible } };
    });
    btnConfirm.disabled = !this.selected.length;
  }
  /**
   * Adds or removes all orders of a reward together. If orders 4 and 9 bring it and 2 and 4 are
   * selected, the tap leaves 2; the next one gives 2, 4, 9.
   */
  private toggle(index: number) {
    const reward = this.rewards[index]!;
    const orders = this.ordersFor(reward);
    const others = this.selected.filter((one) => !orders.includes(one));
    this.selected = this.isChosen(reward) ? others : [...others, ...orders];
    this.draw();
  }
  /**
   * One selected order is enough, so a partly selected reward shows as selected and the next tap
   * clears it.
   */
  private isChosen(reward: number): boolean {
    return this.ordersFor(reward).some((id) => this.selected.includes(id));
  }

  /**
   * The order matters: GoodsRefresh rereads the stored rows, and sendChosen picks by what was
   * reread. Sending first would use the previous selection.
   */
  private confirm() {
    chosenOrders.rows = this.selected;
    GlobalRef.s_RandYuanZheng.GoodsRefresh();
    GlobalRef.s_RandYuanZheng.sendChosen();
  }
  protected override taps(): Taps<'xuanshangrenwu'> {
    return { btnCancel: this.TurnOff, ...this.closingAfter({ btnConfirm: this.confirm }) };
  }
}
