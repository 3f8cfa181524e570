/**
 * The teahouse's bounty board. Sending heroes on orders costs energy, and they return with rewards.
 */

import { cascade, handler, type List } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import {
  EVENT,
  FREE_REFRESHES,
  NORMAL,
  NOTE,
  orderRow,
  priceOfHaste,
  REFRESH_PRICE,
  Refresh,
} from '#logic/entity/orders';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import type { stSyncTakeawayLog, stTakeawayOrder } from '#netData';
import { SECOND } from '#utils/ms';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { inPlace, orderAnew } from '../runtime/runtime/giftOrder';
import { OrderState, type ShownOrder } from '../runtime/waimai/RTWMCell';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { chosenOrders } from './chosenOrders';
import { LayTaskSendOut } from './LayTaskSendOut';
import { LayXSSendOut } from './LayXSSendOut';
import { MgrAutoGetTask } from './MgrAutoGetTask';

const SENT = 10;
const RULES = 100102;
const NOBODY_BACK = 101547;
/** Key of the refusal messages shared by all requests. */
const [BOUNTY, LACKS_ENERGY] = ['9.15', 5] as const;
const [ASKS, INGOTS, AT_ONCE] = [100853, 100307, 100754];
const ORDERS = 100170;

/** Order of the states on the board. */
const stateOrder: readonly number[] = [OrderState.isBack, OrderState.underWay, OrderState.waits];

const KEEPER = 50001;
const KEEPER_HEIGHT = 450;

/**
 * Draws the board from the data of the last 9.14 message. A sync replaces that data, and
 * renderList turns it into sorted rows for the two lists, one of normal orders and one of event
 * orders. Requests don't alter the data themselves. Dots and their timer are also kept up to date
 * while the board is closed, so code on that path may touch the view only after checking isOpen.
 */
export class MgrBounty extends MgrCmn<Views['Takeawayfood']> {
  override readonly opensWith = FunctionID.FID_XS;
  /**
   * Undefined until the first sync; readers then fall back to empty lists and a count of 0.
   */
  private m_Data: stSyncTakeawayLog | undefined;
  /**
   * Both lists are renewed only while the board is open, so they show the state of the last
   * rendering, not necessarily of the last sync.
   */
  private m_List: ShownOrder[] = [];
  private ac_List: ShownOrder[] = [];
  /** Rows of the orders to send with one tap. */
  private AllSelGoods: readonly number[] = [];
  /**
   * Taken before a request is sent. While it is held, further taps on the buttons that use it do
   * nothing.
   */
  private readonly requestLock = new RequestLock();
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('Takeawayfood'));
  }

  override MgrInit() {
    // renderList fits the timer because it updates the dots first and then stops if the board is
    // closed.
    this.clock.ListenFun = handler(this, this.renderList);
  }
  protected override takes(): Takes {
    return {
      '9.14': this.OnSync,
      itemCmdUpdateBagItem: this.DrawUI,
      UIE_URes: this.DrawAndChkRD,
      UIE_VipLevChange: this.DrawAndChkRD,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
    };
  }
  protected override results(): Results {
    return { '9.15': this.answered };
  }
  /** Heroes who are away on an order. */
  get OnWayFellow(): readonly number[] {
    return this.m_Data?.ings ?? [];
  }
  get isSending(): boolean {
    return this.requestLock.isLocked;
  }

  /**
   * The data must be stored first, as both drawing methods read it from the field.
   */
  private OnSync(data: stSyncTakeawayLog) {
    this.m_Data = data;
    this.closeFor(data);
    this.renderList();
    this.DrawUI();
  }
  /** Closes dialogs for orders that no longer exist, as they are replaced at midnight. */
  private closeFor({ infos, acinfos }: stSyncTakeawayLog) {
    for (const window of [LayTaskSendOut.getMe(), LayXSSendOut.getMe()]) {
      // A dialog that has no order yet gives undefined, which matches no index, so it is turned
      // off as well.
      const order = window.mData?.data.nIndex;
      if (![...infos, ...acinfos].some(({ nIndex }) => nIndex === order)) window.TurnOff();
    }
  }
  /**
   * Refreshes are answered under the same command, with 0 for success. Anything but SENT therefore
   * leaves the dialogs and the keeper's words as they are.
   */
  private answered({ dwRet }: OperResult) {
    if (dwRet !== SENT) return;
    LayTaskSendOut.getMe().TurnOff();
    LayXSSendOut.getMe().TurnOff();
    this.say('路上小心，茶给你们温着。');
  }

  // ---- returned heroes --------------------------------------------------------------------------

  private isBack({ nSec, nState }: stTakeawayOrder): boolean {
    // True from the second after the end: with nSec 100 it is false at 100 and true at 101. The
    // method is handed to some() without its object, so it must not use `this`.
    return !!nState && nSec < GlobalData.data.SvrSecs;
  }
  private get orders(): readonly stTakeawayOrder[] {
    const { infos = [], acinfos = [] } = this.m_Data ?? {};
    return [...infos, ...acinfos];
  }
  /** Whether energy is full, so that no more regenerates, and an order can be sent. */
  private get isEnergyFull(): boolean {
    // A maximum of 0 counts as unknown, not as full. Only normal orders are considered: at 60 of
    // 60 energy the result is true if one of them waits, and false if all are under way.
    const { MaxEnergy } = GlobalRef.s_SomeMgr;
    const waits = (order: stTakeawayOrder) => this.stateOf(order) === OrderState.waits;
    return MaxEnergy > 0 && owned(Resource.ENERGY) >= MaxEnergy && !!this.m_Data?.infos.some(waits);
  }
  private DrawAndChkRD() {
    this.DrawUI();
    this.ChkRD();
  }
  /**
   * Runs on syncs, on changes of level or resources and on the timer, mostly independent of the
   * board. It also plans its own next run through scheduleDots.
   */
  private ChkRD() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_XS);
    const energy = owned(Resource.ENERGY);
    const hasNews = this.orders.some(this.isBack) || this.isEnergyFull;
    GlobalRef.s_Fight5.SetFunVis(RedEm.RedEm_Dingdan1, isOpen);
    // The share is capped, so 75 of 60 gives 1, and the fallback to 1 prevents a division by zero.
    GlobalRef.s_Fight5.OrderEnergy = Math.min(1, energy / (GlobalRef.s_SomeMgr.MaxEnergy || 1));
    RedDotBinder.STip(this, RedEm.RedEm_CJ3, hasNews);
    RedDotBinder.STip(this, RedEm.RedEm_Dingdan2, hasNews, energy);
    this.scheduleDots();
    if (this.isOpen) this.drawDots();
  }
  private drawDots() {
    const { imgTipNor, imgTipExt, imgTipAll, imgTipAllAct, imgTipSend } = this.uiView!;
    const { btnGetAll, btnGetAllAct } = this.uiView!;
    const { infos = [], acinfos = [] } = this.m_Data ?? {};
    imgTipAll.visible = infos.some(this.isBack);
    imgTipSend.visible = this.isEnergyFull;
    // Set after the two dots that it combines. The tab of normal orders is marked for returned
    // heroes or for full energy, the event tab only for returned heroes.
    imgTipNor.visible = imgTipAll.visible || imgTipSend.visible;
    imgTipExt.visible = imgTipAllAct.visible = acinfos.some(this.isBack);
    btnGetAll.gray = !imgTipAll.visible;
    btnGetAllAct.gray = !imgTipAllAct.visible;
  }
  /** Updates the dots when the next hero returns, even while the board is closed. */
  private scheduleDots() {
    const now = GlobalData.data.SvrSecs;
    // Past ends are left out, since the smallest of them would give a negative delay. An end equal
    // to the present second stays in, because isBack becomes true only one second later.
    const ends = this.orders.map(({ nSec }) => nSec).filter((end) => end >= now);
    if (!ends.length) return this.clock.EndRun();
    // The additional second carries the timer past the end: with ends at 100 and 130 and the time
    // at 90, it waits 11 seconds. The run then plans the one for 130.
    const left = (Math.min(...ends) - now + 1) * SECOND;
    this.clock.StartRun(left, left, left);
  }

  // ---- open -------------------------------------------------------------------------------------

  override InitLay() {
    const { boxKeeper, tabSummon, listOrder, imgArrow, listAct, imgArrowAct } = this.uiView!;
    boxKeeper.addChild(FeatureUtils.getFigure(KEEPER, KEEPER_HEIGHT));
    tabSummon.selectHandler = handler(this, this.onsel);
    BindLSTip(listOrder, imgArrow);
    BindLSTip(listAct, imgArrowAct);
    const { checkQuick, imgEnergy, imgItem, imgYB, labItemCost, labYbCost } = this.uiView!;
    checkQuick.selected = chosenOrders.isQuick;
    checkQuick.on('change', this, this.quickChanged);
    imgEnergy.coinType = Resource.ENERGY;
    imgItem.itemID = NOTE;
    imgYB.coinType = Resource.INGOTS;
    labItemCost.text = '1';
    labYbCost.text = `${REFRESH_PRICE}`;
  }
  override Opened() {
    this.uiView!.tabSummon.selectedIndex = NORMAL;
    // Called directly, so that the boxes and the keeper's words are also set if the tab was
    // already on NORMAL.
    this.onsel(NORMAL);
    this.GoodsRefresh();
    this.arrange();
    cascade(this.uiView!.listOrder);
  }
  private onsel(index: number) {
    const { boxNormal, boxAct, tabSummon } = this.uiView!;
    const isEvent = index === EVENT;
    // If the event is locked, the tab is put back and the boxes stay as they were.
    if (isEvent && !GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_ActXuanShang)) {
      tabSummon.selectedIndex = NORMAL;
      return;
    }
    boxNormal.visible = !isEvent;
    boxAct.visible = isEvent;
    this.say(isEvent ? '认得路的人去，谢礼多一份。' : LT(ORDERS));
  }
  private say(words: string) {
    // An answer can make the keeper speak before the board has a view, hence the optional access.
    this.uiView?.htmlDesc.tickText(words);
  }

  // ---- board ------------------------------------------------------------------------------------

  /** Sorts the orders: first completed ones, then those in progress, then new ones. */
  private arrange() {
    const lists = [this.uiView!.listOrder, this.uiView!.listAct];
    for (const list of lists) {
      orderAnew(list);
      // Emptying the list makes show forget the claimed rows that it would otherwise carry over,
      // so this is where they disappear.
      list.array = [];
    }
    this.renderList();
    for (const list of lists) list.scrollTo(0);
  }
  renderList() {
    // Comes before the check for an open board, because the dots outside it depend on this call
    // too.
    this.ChkRD();
    if (!this.isOpen) return;
    const { listOrder, listAct } = this.uiView!;
    this.m_List = this.shown(this.m_Data?.infos);
    this.ac_List = this.shown(this.m_Data?.acinfos);
    show(listOrder, this.m_List);
    show(listAct, this.ac_List);
    const waiting = this.ac_List.filter(({ order }) => order === OrderState.waits);
    this.uiView!.labcnt.text = `今天还能派${waiting.length}次`;
  }
  private shown(orders: readonly stTakeawayOrder[] = []): ShownOrder[] {
    // An order whose id has no row in the table is left out.
    const all = orders.flatMap((data) => {
      const tpl = orderRow(data.nID);
      return tpl ? [{ tpl, data, order: this.stateOf(data) }] : [];
    });
    // Within a state the earlier end comes first, and at equal ends the higher quality. Two heroes
    // returning at 100 and 130 are listed in that order whatever their quality.
    return all.sort(
      (a, b) =>
        stateOrder.indexOf(a.order) - stateOrder.indexOf(b.order) ||
        a.data.nSec - b.data.nSec ||
        b.tpl.quality - a.tpl.quality,
    );
  }
  /**
   * The time decides first: an end in the future means under way whatever nState says. After that,
   * nState separates an order with a returned hero from one that was never sent.
   */
  private stateOf({ nSec, nState }: stTakeawayOrder): number {
    if (nSec > GlobalData.data.SvrSecs) return OrderState.underWay;
    return nState ? OrderState.isBack : OrderState.waits;
  }
  /** Reloads the selection of orders to send with one tap. */
  GoodsRefresh() {
    this.AllSelGoods = chosenOrders.rows;
    this.DrawUI();
  }

  private DrawUI() {
    if (!this.isOpen) return;
    const { barEnergy, labEnergy, labSet, btnRefresh, btnRefreshItem, btnRefreshYB, btnSP } =
      this.uiView!;
    const { MaxEnergy } = GlobalRef.s_SomeMgr;
    const energy = owned(Resource.ENERGY);
    labEnergy.text = `${energy}/${MaxEnergy}`;
    barEnergy.value = Math.min(1, energy / MaxEnergy);
    // Counts distinct rewards, not orders: three selected orders, two of them with the same
    // reward, show 2.
    const rewards = new Set(this.AllSelGoods.map((id) => orderRow(id)?.itemid));
    labSet.text = `${rewards.size}种`;
    btnSP.visible = PlatformInterface.getMe().canPay();
    // Three ways to refresh follow each other: free ones, then notes, then ingots. While a note
    // pays, btnRefresh stays visible but disabled, and btnRefreshItem takes the taps.
    const isFree = (this.m_Data?.dailyVal ?? 0) < FREE_REFRESHES;
    const hasNote = !isFree && owned(NOTE) > 0;
    btnRefreshItem.visible = hasNote;
    btnRefresh.visible = isFree || hasNote;
    btnRefresh.disabled = !isFree;
    // An impatient tap must not pay for the next refresh.
    if (!btnRefresh.visible && !btnRefreshYB.visible) btnRefreshYB.ignoreEarlyClicks();
    // Must come last. The check above reads the previous visibility, so that early clicks are
    // ignored only when the button changes from hidden to shown.
    btnRefreshYB.visible = !btnRefresh.visible;
  }

  // ---- orders -----------------------------------------------------------------------------------

  /** Sends as many of these orders as the energy allows. Others may follow before the answer. */
  send(orders: readonly ShownOrder[]) {
    // Goes through the orders in the given sequence and skips what is too expensive instead of
    // stopping there. With 10 energy and costs of 6, 5 and 4, the first and third are sent.
    let energy = owned(Resource.ENERGY);
    const affordable = orders.filter(({ tpl }) => {
      if (tpl.energy > energy) return false;
      energy -= tpl.energy;
      return true;
    });
    if (!affordable.length) return TipMsg.StrErr(BOUNTY, LACKS_ENERGY);
    // One command for each order. The field nID carries the order's nIndex, not its table id. This
    // method doesn't take the lock; sendChosen does so before calling it.
    for (const { data } of affordable) this.send2svr('9.16', { nID: data.nIndex });
  }
  /** Sends heroes selected by the player. */
  sendHeroes({ data }: ShownOrder, cardOnlyId: number[], isacinfo: boolean) {
    if (this.requestLock.acquire())
      this.send2svr('9.16', { nID: data.nIndex, cardOnlyId, isacinfo });
  }
  sendChosen() {
    const chosen = this.m_List.filter(
      ({ tpl, order }) => order === OrderState.waits && this.AllSelGoods.includes(tpl.id),
    );
    // The lock is taken only when there is something to choose from, so the message doesn't block
    // later taps.
    if (!chosen.length) TipMsg.message('没有选中的订单，换几种吧');
    else if (this.requestLock.acquire()) this.send(chosen);
  }

  /**
   * Claims a single order by its index in parm1, while checkAndSendData names a whole board in
   * parm2. No lock is taken, so several rows can be claimed in quick succession.
   */
  claim({ data }: ShownOrder) {
    this.send2svr('2.7', { thequerytype: QueryType.QT_TA_GOTPRIZE, parm1: data.nIndex });
  }
  private checkAndSendData(orders: readonly ShownOrder[], parm2: number) {
    // One returned hero is enough for the request; with none, the player gets a message and the
    // lock stays free.
    if (!orders.some(({ data }) => this.isBack(data))) return TipMsg.messageLocal(NOBODY_BACK);
    if (!this.requestLock.acquire()) return;
    this.send2svr('2.7', { thequerytype: QueryType.QT_TA_GOTPRIZE, parm2 });
  }

  hasten({ data }: ShownOrder) {
    // The price follows from the seconds left when the question is asked: an end at 1600 and a
    // time of 1000 give 600. It serves only the text; the request carries just the order's index.
    const price = priceOfHaste(data.nSec - GlobalData.data.SvrSecs);
    const words =
      cStr(LT(ASKS), '#151515', 24) +
      cStr(price + LT(INGOTS), '#d0620b', 24) +
      cStr(LT(AT_ONCE).slice(2), '#151515', 24);
    TipBox.STip(words, handler(this, this.haveBack, [data.nIndex]));
  }
  private haveBack(parm1: number) {
    // Taken after the player has agreed, so a declined question leaves the lock free.
    if (!this.requestLock.acquire()) return;
    this.send2svr('2.7', { thequerytype: QueryType.QT_TA_SPEED, parm1 });
  }

  // ---- refreshing -------------------------------------------------------------------------------

  private SyncDatas(rType: number) {
    if (!this.requestLock.acquire()) return;
    this.send2svr('9.15', { rType }, ({ dwRet }) => {
      // Any result but 0 is a refusal and leaves the rows in place. The board may also have been
      // closed while the answer was on its way, and arrange needs its lists.
      if (dwRet || !this.isOpen) return;
      this.arrange();
      cascade(this.uiView!.listOrder);
    });
  }
  private quickChanged() {
    chosenOrders.isQuick = this.uiView!.checkQuick.selected;
  }
  private checkQuickClick() {
    // Tested first, so that a player who is short of ingots is shown where to get them instead of
    // a question. Exactly the price is enough.
    if (owned(Resource.INGOTS) < REFRESH_PRICE) return GetWayTip.getMe().openID(Resource.INGOTS);
    if (chosenOrders.isQuick) return this.SyncDatas(Refresh.ingots);
    const words = cStr(`花费${REFRESH_PRICE}元宝换一批订单？`, '#5c3b38', 26);
    TipBox.STip(words, handler(this, this.SyncDatas, [Refresh.ingots]));
  }

  protected override taps(): Taps<'Takeawayfood'> {
    return {
      btnRefresh: () => this.SyncDatas(Refresh.free),
      btnRefreshItem: () => this.SyncDatas(Refresh.note),
      btnRefreshYB: this.checkQuickClick,
      btnQuickGet: this.sendChosen,
      // Arrow functions look the list up at the tap. A list bound here would be outdated after the
      // next rendering, which assigns new arrays.
      btnGetAll: () => this.checkAndSendData(this.m_List, NORMAL),
      btnGetAllAct: () => this.checkAndSendData(this.ac_List, EVENT),
      btnSet: () => MgrAutoGetTask.getMe().TurnOn(),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnSP: () => GlobalRef.s_SpeRightShop.TurnOn(),
    };
  }
}

/**
 * Orders keep their rows, also when they were claimed: a repeated tap would otherwise send the next
 * one, which costs energy.
 */
function show(list: List, orders: readonly ShownOrder[]) {
  // Compares by index because shown builds new row objects for each rendering.
  const isOnBoard = ({ data }: ShownOrder) => orders.some((one) => one.data.nIndex === data.nIndex);
  // A row that is gone from the data counts as claimed only if it wasn't waiting. If rows 1 (back)
  // and 2 (waiting) both vanish, 1 stays as claimed and 2 is dropped. Claimed rows pass this
  // filter again each time, so they last until arrange empties the list.
  const claimed = (list.array as readonly ShownOrder[])
    .filter((row) => row.order !== OrderState.waits && !isOnBoard(row))
    .map((row) => ({ ...row, order: OrderState.isClaimed }));
  list.array = inPlace(list, [...orders, ...claimed], {
    rank: () => 0,
    canTake: () => true,
    key: ({ data }) => data.nIndex,
  });
}
