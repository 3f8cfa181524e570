/** The camp exchange, which sells heroes of each camp and their stand-ins for surplus pills. */

import { handler } from '#engine';
import type { Results, Takes } from '#frame/Notice';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { fitRows } from '../windows/fitRows';
import { exchanged, isExchanged, showPurse, wareOf } from './goods';
import { goodsForStars } from './goodsForStars';
import { TipBuyItm } from './TipBuyItm';

const FIRST_CAMP = 1;
const CAMPS = 5;

export class LayShop extends MgrCmn<Views['shop3']> {
  override leavesOthers = true;
  /** Camp to show on opening. */
  private camp = FIRST_CAMP;

  constructor() {
    super(view('shop3'));
  }

  protected override takes(): Takes {
    return { UIE_URes: this.DrawUI, itemCmdUpdateBagItem: this.DrawUI, '4.20': this.DrawUI };
  }
  protected override results(): Results {
    return { '4.18': this.DrawUI };
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabShopNew.selectHandler = handler(this, this.onSelect);
    TipBuyItm.sellFrom(lay.listItem);
    BindLSTip(lay.listItem, lay.imgArrow);
  }
  /**
   * Opens the camp of an item, and tells the player if it isn't unlocked yet. By default shows a
   * hero that the first team needs for a star.
   */
  openAt(thing = goodsForStars()[0]?.dwBaseId ?? 0) {
    const { fakeCamp = FIRST_CAMP, name = '' } = GetLB('wuping_cp_utf8').find(thing) ?? {};
    this.camp = Math.max(FIRST_CAMP, fakeCamp);
    this.TurnOn();
    const goods = GetLB('shangcheng_cp').where({ dwBaseId: thing }).find(isExchanged);
    const isHere = exchanged().some(({ dwBaseId }) => dwBaseId === thing);
    if (goods && !isHere) TipMsg.message(`达到${StrUtils.ToLev(goods.openLev)}，就能兑换${name}`);
  }
  override Opened() {
    const { tabShopNew, listItem } = this.uiView!;
    // Every camp has the same height, so that the tabs don't move.
    const counts = Array.from({ length: CAMPS }, (_, tab) => this.GetShowList(tab).length);
    fitRows(this.uiView!, listItem, { count: Math.max(...counts), minRows: 1 });
    tabShopNew.selectedIndex = this.camp - FIRST_CAMP;
    this.camp = FIRST_CAMP;
    this.onSelect();
  }
  private onSelect() {
    this.uiView!.listItem.scrollTo(0);
    this.DrawUI();
  }

  /** Goods of a camp, most expensive first, with a flag on heroes needed for a star. */
  GetShowList(tab: number) {
    const ofCamp = exchanged().filter(
      ({ dwBaseId }) => CmnTable.GetItemLB(dwBaseId)?.fakeCamp === tab + 1,
    );
    const wanted = goodsForStars();
    const wares = ofCamp.map((row) => {
      const ware = wareOf(row);
      return wanted.includes(row) ? { ...ware, flag: '升星' } : ware;
    });
    return wares.sort((a, b) => b.price.count - a.price.count || a.goods.id - b.goods.id);
  }

  DrawUI() {
    if (!this.isOpen) return;
    const { listItem, tabShopNew, imgIcon, labNum } = this.uiView!;
    const wares = this.GetShowList(tabShopNew.selectedIndex);
    listItem.array = wares;
    showPurse(wares[0]?.goods, imgIcon, labNum);
  }
}
