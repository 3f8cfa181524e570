/**
 * A fund with its price and the payout of each step, as shown in the recharge window and above the
 * towers.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbFundsInfos } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import type { Taps, Views } from '#views';
import { MgrCmn } from '../MgrCmn';
import type { Gift } from '../runtime/runtime/GiftRow';
import { firstToTake } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { type FundRow, funds } from './funds';

const BOUGHT = 100259;

type FundView = Views['jijin'] | Views['jijinzi'];

/**
 * A subclass supplies the view and the `type`; rows, price and claims all follow from that number.
 */
export abstract class FundPanel<V extends FundView> extends MgrCmn<V> {
  override leavesOthers = true;
  override readonly opensWith = FunctionID.FID_Jijin;
  /** Type of the displayed fund. */
  protected abstract get type(): number;

  protected override takes(): Takes {
    return {
      '13.33': this.SyncJJ,
      UIE_PLevChanged: this.UpdateInfo,
      UIE_ConInited: this.UpdateInfo,
      UIEtowerChange: this.UpdateInfo,
      UIEtowerLyChange: this.UpdateInfo,
      UIEtowerTTChange: this.UpdateInfo,
    };
  }
  /**
   * The purchases are stored even while the window is closed, and before the redraw, which reads
   * them.
   */
  private SyncJJ({ info }: pbFundsInfos) {
    funds.bought.update(info);
    this.UpdateInfo();
  }
  /**
   * Updates are dropped while the window is closed, because `Opened` draws everything anew.
   */
  UpdateInfo() {
    if (this.isOpen) this.DrawUI();
  }

  override InitLay() {
    BindLSTip(this.uiView!.listItem, this.uiView!.imgArr);
  }
  override Opened() {
    // The list is filled before it is scrolled, so the jump to the top applies to the current
    // rows.
    this.DrawUI();
    this.uiView!.listItem.scrollTo(0);
  }

  /**
   * Name, stage, total and price come from the first row and stand for the whole stage. Without
   * rows the view keeps its previous content.
   */
  protected DrawUI() {
    const { labName, labGrade, labTotal, btnBuy, listItem } = this.uiView!;
    const rows = funds.stageOf(this.type);
    const [first] = rows;
    if (!first) return;
    const isBought = funds.isBought(first);
    labName.text = `${first.tabRes}基金`;
    labGrade.text = `第${first.grade}期`;
    labTotal.text = `${first.show}`;
    btnBuy.disabled = isBought;
    btnBuy.label = isBought ? LT(BOUGHT) : EconomySrv.priceOf(first.rechargeid);
    // Rows are identified by their title when they are arranged, so descriptions within a stage
    // should differ.
    const gifts = rows.map((row) => this.giftOf(row));
    listItem.array = firstToTake(listItem, gifts, ({ title }) => title);
  }
  /**
   * A claimed step is tested before a claimable one; whatever is neither is shown as 'waiting'.
   */
  private giftOf(row: FundRow): Gift {
    return {
      title: row.desc,
      have: funds.reached(row),
      need: row.req,
      items: thingsOf(row.rwd),
      state: funds.isTaken(row) ? 'done' : funds.canTake(row) ? 'ready' : 'waiting',
      act: handler(this, this.take, [row]),
    };
  }
  /**
   * The row's `grade` is sent under the name `step`. Nothing is marked as taken here: the list
   * changes with a later update such as '13.33'.
   */
  private take({ type, grade: step, order }: FundRow) {
    this.send2svr('13.32', { type, step, order });
  }

  /**
   * The view is one of two layouts, so the taps have to satisfy the types of both.
   */
  protected override taps() {
    return { btnBuy: this.buy } as Taps<'jijin'> & Taps<'jijinzi'>;
  }
  /**
   * Pays for the same first row whose price `DrawUI` puts on the button.
   */
  private buy() {
    EconomySrv.rechargeGoods(funds.stageOf(this.type)[0]!.rechargeid);
  }
}
