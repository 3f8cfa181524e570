/**
 * Page for buying, with ten listings of a category at a time. Filtered and sorted by the server.
 */

import { type Box, handler, mainTimer } from '#engine';
import type { BourseItemType as Type } from '#enmu/item';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AuctionItem, OwnStall, ShownOffers } from '#logic/cusCmd/BourdeRet';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import {
  DIAMONDS,
  DONE,
  FAMILIES,
  NO_SUCH_GOODS,
  PAGE,
  Query,
  SortKey,
  TOO_FEW_LEFT,
  WRONG_PRICE,
} from '#logic/entity/auction';
import type { EntityItem } from '#logic/entity/EntityItem';
import { makeItem } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { LayBourseBuy } from './LayBourseBuy';
import { LayBoursePage } from './LayBoursePage';
import { SALE_MS } from './MgrTabBourse';
import { showFamilies } from './showFamilies';

/**
 * Text with the names of all orders, separated by '|'. The position of a name is the value of
 * order, so the sequence in the text must match the way ReqList splits that number.
 */
const ORDERS = 200834;
const ONES_OWN = 200839;
const BOUGHT = 200845;
const [LIKED, NOT_LIKED] = [101717, 101718];

/** Opens the shop where diamonds can be spent. */
const SHOP = 254;

/**
 * A tab, an order or a page leads to ReqList, whose answer goes through listed into offers and
 * from there to draw. The server selects by category, order and page; the name, the favourites and
 * the player's own server are filtered in draw, among the listings of the current page. Purchases
 * and favourites are sent with the same message type, but their results come back through
 * answered, which then requests the page again.
 */
export class MgrPurchase extends MgrCmn<Views['JiaoYiSuo1']> {
  /** Ids of the listings that the player has marked as favourites. */
  readonly CollectGoods = new Set<OnlyId>();

  /**
   * Counted from 1, as is TotalPage, which never falls below 1.
   */
  private SelPage = 1;
  private TotalPage = 1;
  /** Undefined until the server has answered. */
  private offers: readonly AuctionItem[] | undefined;
  /**
   * Sort key and direction in one number: half of it, rounded down, is the key and the remainder
   * the direction. An order of 5 means key 2 and direction 1.
   */
  private order = 0;
  private onlyLiked = false;
  private onlyOwnServer = false;
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('JiaoYiSuo1'));
  }

  override MgrInit() {
    RTNav.AddNav('TabExchange', 0, this, 'boxContent', GlobalRef.s_TabExchange);
  }
  protected override takes(): Takes {
    return {
      '4.3': this.answered,
      '4.6': this.favouritesCame,
      UIE_URes: this.drawDiamonds,
    };
  }

  // ---- data from the server ---------------------------------------------------------------------

  private favouritesCame({ thumitem }: OwnStall) {
    // The message holds the complete set, so favourites that were removed have to disappear first.
    this.CollectGoods.clear();
    for (const { itemoid } of thumitem) this.CollectGoods.add(itemoid);
    this.draw();
  }

  private listed({ itms, totalcnt, idx }: ShownOffers) {
    // The server may answer with another page, such as the last one.
    this.SelPage = idx || this.SelPage;
    // With ten to a page, 47 listings make 5 pages; none at all still make 1. Has to be set before
    // ChangePage below, which limits the page to it.
    this.TotalPage = Math.max(1, Math.ceil(totalcnt / PAGE));
    // Happens when listings have gone since the last request. If page 6 was wanted and 5 remain,
    // page 5 is requested and this answer isn't drawn.
    if (this.SelPage > this.TotalPage) {
      this.ChangePage(this.TotalPage);
      return;
    }
    this.offers = itms;
    this.draw();
  }

  private answered({ auerymsg, thecode, itms }: Messages['4.3']) {
    const type = auerymsg?.querytype;
    // The answers to requests of MgrStall have the same message type and are left to that class.
    if (type !== Query.buy && type !== Query.like && type !== Query.unlike) return;
    const isDone = thecode === DONE;
    if (type === Query.buy) {
      // Tells the dialog whether this purchase is settled: it succeeded, or the listing is gone,
      // has too few left or has another price. After other errors the second flag is false.
      const isOver = isDone || [NO_SUCH_GOODS, TOO_FEW_LEFT, WRONG_PRICE].includes(thecode);
      LayBourseBuy.getMe().answered(isDone, isOver);
      if (isDone) this.bought(itms.map((one) => makeItem(one.itemid, one.itemcnt)));
    } else if (isDone) TipMsg.messageLocal(type === Query.like ? LIKED : NOT_LIKED);
    // Requested after failures too, since they may mean that the displayed listings are out of
    // date.
    this.ReqList();
  }

  private bought(goods: EntityItem[]) {
    TipMsg.messageLocal(BOUGHT);
    // Leaves 800 ms in which the gavel and the seal of MgrTabBourse can be seen before the window
    // opens.
    mainTimer.once(SALE_MS, goods, () => LayGotEasy.getMe().OpenLay(goods));
  }

  // ---- requests ---------------------------------------------------------------------------------

  private get family(): Type | undefined {
    // Undefined while no tab is selected, which keeps ReqList from sending anything.
    return FAMILIES[this.uiView?.tabChange.selectedIndex ?? -1];
  }

  /** Requests the displayed page. */
  ReqList() {
    const { family } = this;
    if (!this.isOpen || family === undefined) return;
    const request = {
      querytype: Query.browse,
      parm2: family,
      parm3: Math.floor(this.order / 2),
      parm4: this.order % 2,
      parm5: this.SelPage,
    } as const;
    this.send2svr('4.2', request, (offers) => {
      // The player may have moved on before the answer comes. An answer for page 2 is dropped if
      // page 3 is selected by then, or if the category is another.
      const isWanted = family === this.family && request.parm5 === this.SelPage;
      if (isWanted) this.listed(offers);
    });
  }
  ChangePage(page: number) {
    // Limits the page to the existing ones, so the callers may pass SelPage - 1 or SelPage + 1
    // unchecked. The new number is shown at once, the listings follow with the answer.
    this.SelPage = Math.max(1, Math.min(this.TotalPage, page));
    this.uiView!.listRwd.scrollTo(0);
    this.drawPage();
    this.ReqList();
  }

  like({ itemoid }: AuctionItem) {
    // A second tap removes the mark. The set itself isn't touched here: after a success
    // MgrTabBourse requests the player's own data, and favouritesCame takes over the new marks.
    const querytype = this.CollectGoods.has(itemoid) ? Query.unlike : Query.like;
    if (this.requestLock.acquire()) this.send2svr('4.2', { querytype, parm1: itemoid });
  }
  buy(offer: AuctionItem) {
    if (offer.playeroid === GlobalData.data.Only64ID) TipMsg.messageLocal(ONES_OWN);
    else LayBourseBuy.getMe().open(offer);
  }
  /** Called by the dialog with the quantity and the total price. */
  pay({ itemoid, auctiontype }: AuctionItem, count: number, sum: number): boolean {
    // The result only says whether the request was sent. Whether the purchase succeeded is
    // reported to the dialog by answered.
    if (!this.requestLock.acquire()) return false;
    const offer = { parm1: itemoid, parm2: auctiontype };
    this.send2svr('4.2', { querytype: Query.buy, ...offer, parm3: sum, parm5: count });
    return true;
  }

  // ---- open and close ---------------------------------------------------------------------------

  override InitLay() {
    const { tabChange, listRwd, imgArrow, listSelAttr } = this.uiView!;
    showFamilies(tabChange);
    tabChange.selectHandler = handler(this, this.familyChosen);
    onPick(listSelAttr, handler(this, this.orderChosen));
    BindLSTip(listRwd, imgArrow);
  }
  override Opened() {
    const { tabChange } = this.uiView!;
    this.offers = undefined;
    this.CloseSpread();
    // Selecting the first visible tab runs familyChosen, which requests the first page. This
    // relies on Closed having removed the selection, as otherwise the index might not change.
    tabChange.selectedIndex = tabChange.items.findIndex(({ visible }) => visible);
    this.drawDiamonds();
  }
  override Closed() {
    this.uiView!.tabChange.selectedIndex = -1;
  }

  /** Resets filters and order. */
  CloseSpread() {
    // Neither requests nor redraws the listings; that is up to the caller.
    const { inputName, boxOrders } = this.uiView!;
    this.order = 0;
    this.onlyLiked = false;
    this.onlyOwnServer = false;
    inputName.text = '';
    boxOrders.visible = false;
    this.drawChoices();
  }

  private familyChosen(tab: number) {
    // Closed removes the selection, which must not lead to a request.
    if (tab < 0) return;
    this.CloseSpread();
    // Removes the listings of the former category, so that they don't stand under the new tab
    // while the answer is awaited.
    this.offers = undefined;
    this.ChangePage(1);
    this.draw();
  }
  private orderChosen(order: number) {
    this.order = order;
    this.uiView!.boxOrders.visible = false;
    this.drawChoices();
    // Another order puts other listings on each page, so the old page number has lost its meaning.
    this.ChangePage(1);
  }

  // ---- drawing ----------------------------------------------------------------------------------

  private drawDiamonds() {
    // The resource message can arrive before the view exists.
    if (this.uiView) this.uiView.labNum.text = StrUtils.ShowCoinStr(owned(DIAMONDS));
  }
  private drawPage() {
    const { LabPage, BtnPrev, BtnNext } = this.uiView!;
    LabPage.text = `${this.SelPage} / ${this.TotalPage}`;
    BtnPrev.disabled = this.SelPage <= 1;
    BtnNext.disabled = this.SelPage >= this.TotalPage;
  }
  private drawChoices() {
    const { attr, listSelAttr, BtnCollect, BtnMyServer } = this.uiView!;
    const orders = LT(ORDERS).split('|');
    attr.text = orders[this.order]!;
    listSelAttr.array = orders.map((text, i) => ({
      chosen: { visible: i === this.order },
      text: { text, color: i === this.order ? '#5c3b38' : '#ffffff' },
    }));
    showOn(BtnCollect, this.onlyLiked);
    showOn(BtnMyServer, this.onlyOwnServer);
  }

  private draw() {
    if (!this.isOpen) return;
    const { listRwd, imgnull, labNull, inputName } = this.uiView!;
    const now = serverSeconds();
    const shown = (this.offers ?? []).filter(
      ({ itemoid, gameid, auctionendtime, itemid }) =>
        auctionendtime > now &&
        (!this.onlyLiked || this.CollectGoods.has(itemoid)) &&
        (!this.onlyOwnServer || gameid === Number(LoginDefine.sid)) &&
        // Newer servers may sell items that this client doesn't know yet.
        GetLB('wuping_cp_utf8').find(itemid)?.name.includes(inputName.text),
    );
    // Sorts by price once more on this side: an odd order is ascending, an even one descending.
    // Since filter has made a new array, offers keeps the sequence of the server.
    if (Math.floor(this.order / 2) === SortKey.price) shown.sort(byPrice(this.order % 2 ? 1 : -1));
    listRwd.array = shown;
    // The placeholder waits for the answer, so an empty list doesn't claim that nothing is for
    // sale while loading.
    imgnull.visible = !!this.offers && !shown.length;
    labNull.text = this.reasonForNothing();
    this.drawPage();
  }
  private reasonForNothing(): string {
    if (this.onlyLiked && !this.CollectGoods.size) return '还没有喜欢的，点点爱心吧';
    // Listings that exist but were all filtered out suggest another page; an empty answer suggests
    // another category.
    return this.offers?.length ? '这一页没有，翻翻别的页吧' : '这一类没人卖，换一类看看';
  }

  protected override taps(): Taps<'JiaoYiSuo1'> {
    const { boxOrders } = this.uiView!;
    return {
      btnChoose: () => {
        boxOrders.visible = !boxOrders.visible;
      },
      BtnCollect: () => {
        this.onlyLiked = !this.onlyLiked;
        this.filterChanged();
      },
      BtnMyServer: () => {
        this.onlyOwnServer = !this.onlyOwnServer;
        this.filterChanged();
      },
      btnAdd: this.draw,
      BtnPrev: () => this.ChangePage(this.SelPage - 1),
      BtnNext: () => this.ChangePage(this.SelPage + 1),
      imgdi: () => LayBoursePage.getMe().open(this.TotalPage),
      btnshop: () => GameAction.doAction(SHOP),
    };
  }
  private filterChanged() {
    // The filter takes effect at once on the listings already held; the request then brings the
    // same page up to date.
    this.drawChoices();
    this.draw();
    this.ReqList();
  }
}

const showOn = (button: Box, isOn: boolean) => {
  button.getChildByName('on')!.visible = isOn;
};

/**
 * For prices 30 and 20, a way of 1 gives 10 and puts the cheaper one first, while -1 gives -10 and
 * puts it last. Equal prices fall back to the item id, ascending in both directions.
 */
const byPrice = (way: number) => (a: AuctionItem, b: AuctionItem) =>
  (a.price - b.price) * way || a.itemid - b.itemid;
