/** Lets the player mark goods of the fox's shop to be bought automatically. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { thingsOf } from '#logic/entity/ItemTool';
import { MYSTIC } from '#logic/entity/mysticShop';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { markedOffers } from './markedOffers';

/**
 * Lets the player edit a copy of the marked rows, which is written back on confirmation. Draw
 * fills the copy, toggle changes it and redraws the list, and confirm stores it and makes the shop
 * reload it. Cancelling just closes the dialog. Drawing and tapping both use the goods getter, so
 * a tapped index refers to the row that was drawn there.
 */
export class MgrAutoBuy extends TipsCmn<Views['zidonggoumai']> {
  /** Marked goods, stored on confirmation. */
  private selected: number[] = [];

  constructor() {
    super(view('zidonggoumai'));
  }

  override InitLay() {
    const { listGoods, imgArrow2 } = this.uiView!;
    onPick(listGoods, handler(this, this.toggle));
    BindLSTip(listGoods, imgArrow2);
  }
  override Draw() {
    // Copied because toggle changes the array in place, and cancelling must leave the stored marks
    // as they were.
    this.selected = [...markedOffers.rows];
    this.uiView!.listGoods.scrollTo(0);
    this.drawGoods();
  }

  /** Goods of this server day, or of the last day in the table. */
  private get goods(): Row<'shenmishop_cp'>[] {
    const rows = GetLB('shenmishop_cp').where({ type: MYSTIC });
    const days = [...new Set(rows.map(({ openday }) => openday))];
    // Days in the table are one lower than SvrOpenDay: on day 3 the rows with openday 2 are shown.
    // If the table ends with 6, day 10 looks for 9, finds nothing and falls back to 6.
    const today = GlobalData.data.SvrOpenDay - 1;
    const day = days.includes(today) ? today : days.at(-1);
    return rows
      .filter(({ openday }) => openday === day)
      .sort(
        (a, b) =>
          a.goodsInfo.localeCompare(b.goodsInfo) ||
          b.costType - a.costType ||
          b.costNum - a.costNum,
      );
  }

  private drawGoods() {
    this.uiView!.listGoods.array = this.goods.map((row) => ({
      thing: thingsOf(row.goodsInfo)[0]!,
      name: row.name,
      cost: {
        dataSource: {
          coin: { coinType: row.costType },
          price: StrUtils.ShowCoinStr(row.costNum),
          off: StrUtils.isEmpty(row.discount) ? '' : row.discount,
        },
      },
      chosen: { visible: this.selected.includes(row.id) },
    }));
  }
  private toggle(index: number) {
    const { id } = this.goods[index]!;
    const at = this.selected.indexOf(id);
    if (at < 0) this.selected.push(id);
    else this.selected.splice(at, 1);
    this.drawGoods();
  }

  private confirm() {
    // Marks on rows of other days aren't shown, but they are part of the copy and so are kept.
    // Storing must come before GoodsRefresh, which reads the stored rows.
    markedOffers.rows = this.selected;
    GlobalRef.s_SMShop.GoodsRefresh();
  }

  protected override taps(): Taps<'zidonggoumai'> {
    return { btnCancel: this.TurnOff, ...this.closingAfter({ btnConfirm: this.confirm }) };
  }
}
