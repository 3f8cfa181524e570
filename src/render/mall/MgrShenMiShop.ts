/**
 * The fox's shop in the mall, with new offers every day. Marked offers are bought automatically.
 */

import { type Handler, handler, mainTimer } from '#engine';
import { DAWN_SECONDS, Failure } from '#enmu/cmn/Failure';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType, VipAddTime } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { owned } from '#logic/data/owned';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { MYSTIC, refreshRule } from '#logic/entity/mysticShop';
import { priceOfTries } from '#logic/entity/tries';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Messages, stBuyRsGoods, stRsGoods } from '#netData';
import { SECOND } from '#utils/ms';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { askOnce } from '../msgBox/askOnce';
import { ifSamePrice } from '../msgBox/ifSamePrice';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';
import type { Ware } from '../runtime/runtime/WareCell';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { MgrAutoBuy } from './MgrAutoBuy';
import { markedOffers } from './markedOffers';
import { ShenMiShopTip } from './ShenMiShopTip';

/**
 * Shows the fox's offers, sells them singly or together for copper, and refreshes them. Message
 * 4.38 fills the fields with offers and refresh counts, and the display is drawn from these.
 * DrawUI also runs the automatic purchases, so a redraw after a message, a resource change or a
 * new mark can send requests; the requested set prevents repeats. Purchases by hand and refreshes
 * must first acquire the request lock, which automatic ones don't use. Answers make the fox speak,
 * while the offers themselves change with the next 4.38.
 */
const [DONE, BOUGHT, TOO_DEAR] = [0, 2, 3];

const KEEPER = 104650;
const KEEPER_HEIGHT = 300;
const IS_TOO_DEAR = '价不能再低，茶可以再添。';
const RULES = 290215;

interface Offer {
  insData: stRsGoods;
  tpl: Row<'shenmishop_cp'>;
}

const wareOf = ({ tpl, insData }: Offer): Ware => ({
  item: thingsOf(tpl.goodsInfo)[0]!,
  price: { id: tpl.costType, count: tpl.costNum },
  state: insData.bBuy ? 'sold' : 'open',
  flag: StrUtils.isEmpty(tpl.discount) ? '' : tpl.discount,
});

export class MgrShenMiShop extends MgrCmn<Views['mysticalshop']> {
  override readonly opensWith = FunctionID.FID_Shenmishangdian;
  private m_ItmSell: Offer[] = [];
  /** Rows to buy automatically, and ids of the offers already requested. */
  private AllSelGoods: readonly number[] = [];
  private readonly requested = new Set<OnlyId>();
  /** Free refreshes used, and refreshes bought today. */
  private used = 0;
  private bought = 0;
  /** The goods that the player lets buy automatically, as the server has them. */
  private goodstype = 0;
  private line = 0;
  private readonly requestLock = new RequestLock();
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('mysticalshop'));
  }
  override MgrInit() {
    RTNav.AddNav('tabShop1', 2, this, 'boxContent', GlobalRef.s_ShopMgr);
  }

  protected override takes(): Takes {
    return {
      '4.38': this.OnSyncUpdateItms,
      UIE_VipLevChange: this.changed,
      UIE_URes: this.DrawUI,
    };
  }
  private OnSyncUpdateItms({ nType, goods, parm1, parm2, parm3, goodstype }: Messages['4.38']) {
    // The message has a type, and those for other shops must not replace the fox's offers.
    if (nType !== MYSTIC) return;
    this.goodstype = goodstype;
    this.m_ItmSell = goods.flatMap((insData) => {
      // An offer without a row in the table is dropped, so the other methods can rely on tpl.
      const tpl = GetLB('shenmishop_cp').find(insData.nIndex);
      return tpl ? [{ insData, tpl }] : [];
    });
    this.used = parm1;
    this.bought = parm3;
    this.m_Timer.EndRun();
    this.m_Timer.ListenFun = handler(this, this.timeWent);
    // With 0 seconds no countdown runs, and drawRefresh writes the plain count instead. The timer
    // is started before changed, because drawRefresh checks whether it is working.
    if (parm2) this.m_Timer.StartRun(parm2 * SECOND);
    this.changed();
  }
  private changed() {
    this.ChkRDOper();
    this.DrawUI();
  }
  /** Sets the dot when all free refreshes are available, as no more can be regained then. */
  private ChkRDOper() {
    RedDotBinder.STip(this, RedEm.RedEm_Shenmi1, !this.used);
  }

  /** Makes the fox comment on the result of a request. */
  private comment({ dwRet }: OperResult, done: string) {
    // The answer may come after the page was closed.
    if (!this.isOpen) return;
    if (dwRet === DONE) this.say(done);
    else if (dwRet === TOO_DEAR) this.say(IS_TOO_DEAR);
  }
  /** Shows one of the lines, a different one each time. */
  private say(...lines: string[]) {
    // The counter is shared by all calls. At 4, a choice of three lines gives the second one (4 %
    // 3 = 1), while a single line is shown whatever the count.
    this.uiView!.labWords.tickText(lines[this.line++ % lines.length]!);
  }

  // ---- open -------------------------------------------------------------------------------------

  override InitLay() {
    const { boxModel, listGoods, imgArrow, checkEffect0 } = this.uiView!;
    boxModel.addChild(FeatureUtils.getFigure(KEEPER, KEEPER_HEIGHT));
    onPick(listGoods, handler(this, this.pick));
    BindLSTip(listGoods, imgArrow);
    checkEffect0.selected = markedOffers.isOn;
    checkEffect0.on('change', this, this.switched);
  }
  override Opened() {
    // Offers whose request failed earlier get another try on reopening. This must precede
    // GoodsRefresh, whose redraw already buys.
    this.requested.clear();
    this.uiView!.listGoods.scrollTo(0);
    this.say('来喝茶？茶不卖。', '价钱好说，秘密另算。', '这件昨天没有，明天也没有。');
    this.requestOffers();
    // Draws the offers known so far. The answer to the request above draws them again.
    this.GoodsRefresh();
  }
  private requestOffers() {
    this.send2svr('4.38', { nType: MYSTIC });
  }

  /** Reloads the marked rows. */
  GoodsRefresh() {
    this.AllSelGoods = markedOffers.rows;
    this.DrawUI();
  }
  private switched() {
    markedOffers.isOn = this.uiView!.checkEffect0.selected;
    this.buyAgain();
  }
  private buyAgain() {
    // Without this, offers that were already requested would be skipped by the redraw.
    this.requested.clear();
    this.DrawUI();
  }

  // ---- offers -----------------------------------------------------------------------------------

  DrawUI() {
    // Also protects isAutoBought, which reads the checkbox of the view.
    if (!this.isOpen) return;
    const { listGoods, btnBuyAll } = this.uiView!;
    listGoods.array = this.m_ItmSell.map((offer) => {
      // Sold offers lose the sign for automatic buying, even if their row is still marked.
      const visible = this.isAutoBought(offer) && !offer.insData.bBuy;
      return { ware: { dataSource: wareOf(offer) }, marked: { visible }, again: { visible } };
    });
    btnBuyAll.visible = this.forCopper.length > 0;
    this.drawRefresh();
    this.AutoBuy();
  }
  /** Whether any of the current offers has been bought. */
  get hasBought(): boolean {
    return this.m_ItmSell.some(({ insData }) => insData.bBuy);
  }
  private get forCopper(): Offer[] {
    return this.m_ItmSell.filter(
      ({ insData, tpl }) => !insData.bBuy && tpl.costType === Resource.COPPER,
    );
  }

  private isAutoBought({ tpl }: Offer): boolean {
    // Marks refer to rows of the table, not to single offers, so a marked row is bought again when
    // it returns as a new offer with another id.
    return this.uiView!.checkEffect0.selected && this.AllSelGoods.includes(tpl.id);
  }
  /** Requests each offer once, however often the page is redrawn. */
  private AutoBuy() {
    for (const offer of this.m_ItmSell) {
      const { insData, tpl } = offer;
      const isWanted =
        this.isAutoBought(offer) && !insData.bBuy && !this.requested.has(insData.i64Id);
      // An offer that is too dear is skipped without being noted as requested. When the player's
      // resources change, UIE_URes redraws the page and the offer is tried again.
      if (!isWanted || owned(tpl.costType) < tpl.costNum) continue;
      // Noted before sending, so that a redraw before the answer doesn't request the offer twice.
      this.requested.add(insData.i64Id);
      this.purchase({ i64Id: insData.i64Id, nType: tpl.type });
    }
  }

  private pick(index: number) {
    const offer = this.m_ItmSell[index]!;
    const { costType, costNum, name } = offer.tpl;
    // The order matters: a sold offer is reported as sold even if the player couldn't pay for it.
    // An affordable one for copper is bought at once, and one for another currency needs a
    // confirmation.
    if (offer.insData.bBuy) TipMsg.StrErr('4.38', BOUGHT);
    else if (owned(costType) < costNum) this.tellTooDear(costType);
    else if (costType === Resource.COPPER) this.buy(offer);
    else this.confirm(`花费${costNum}元宝，买下${name}？`, handler(this, this.buy, [offer]));
  }
  private tellTooDear(currency: number) {
    this.say(IS_TOO_DEAR);
    GetWayTip.getMe().openID(currency);
  }
  private confirm(words: string, done: Handler) {
    TipBox.STip(cStr(words, '#5c3b38', 26), done);
  }
  private buy({ insData, tpl }: Offer) {
    // While the lock can't be acquired, the tap has no effect. Buying together and refreshing use
    // the same lock.
    if (!this.requestLock.acquire()) return;
    this.purchase({ i64Id: insData.i64Id, nType: tpl.type });
  }
  private purchase(goods: Partial<stBuyRsGoods>) {
    const { goodstype } = this;
    // The offers may be marked as sold only after the answer.
    const bought = [goods.i64Id, ...(goods.goldgoods ?? [])];
    // Serves single purchases, which have i64Id, and joint ones, which have goldgoods. In a joint
    // purchase the first entry of bought is undefined, which matches no offer.
    this.send2svr('4.39', { ...goods, goodstype }, (result) => {
      // Marked offers are requested as soon as the new day has brought them.
      if (result.dwRet === Failure.NEW_DAY) {
        // The refused offers are still in the requested set, so buyAgain has to clear it before
        // the redraw can request them again.
        mainTimer.once(DAWN_SECONDS * SECOND, this, this.buyAgain);
      }
      // Decides between two remarks. If one of three offers is sold and the other two were just
      // bought together, nothing is left and the fox goes to look for more.
      const isLeft = ({ insData }: Offer) => !insData.bBuy && !bought.includes(insData.i64Id);
      this.comment(
        result,
        this.m_ItmSell.some(isLeft) ? '好眼力，我也喜欢这件。' : '都拿走了？我去后屋找找。',
      );
    });
  }
  /** Names the price of what the copper suffices for: the server sells the cheapest first. */
  private confirmAll() {
    const copper = owned(Resource.COPPER);
    let price = 0;
    // With 100 copper and prices of 50, 30 and 40, the sorted prices are 30, 40 and 50. The first
    // two add up to 70, and the third would make 120, so 2 offers for 70 are proposed. The filter
    // keeps a running sum and therefore depends on the sorting before it.
    const offers = this.forCopper
      .sort((one, other) => one.tpl.costNum - other.tpl.costNum)
      .filter(({ tpl }) => {
        const isAffordable = price + tpl.costNum <= copper;
        if (isAffordable) price += tpl.costNum;
        return isAffordable;
      });
    // Not even the cheapest offer is affordable, so the player is told where to get copper.
    if (!offers.length) {
      this.tellTooDear(Resource.COPPER);
      return;
    }
    const question = `花费${price}铜钱，买下这${offers.length}件？`;
    askOnce('buyAllForCopper', question, price, '铜钱', handler(this, this.buyAll, [offers]));
  }
  private buyAll(offers: readonly Offer[]) {
    if (!this.requestLock.acquire()) return;
    // These ids also tell purchase which offers to count as gone when it chooses the remark.
    const goldgoods = offers.map(({ insData }) => insData.i64Id);
    this.purchase({ nType: MYSTIC, GoldAll: true, goldgoods });
  }

  // ---- refreshing -------------------------------------------------------------------------------

  private get rule() {
    // Calculated on each use, so a changed VIP level needs no more than a redraw.
    return refreshRule(GlobalRef.s_SomeMgr.GetVCnt(VipAddTime.VAT_MShopPty));
  }
  private get freeLeft(): number {
    // Never below 0: with 3 free refreshes and 4 used, none is left.
    return Math.max(0, this.rule.free - this.used);
  }
  private get price(): number {
    // Free refreshes are left out with a used count of 0, so the price follows from those bought
    // today and the rule.
    return priceOfTries({ used: 0, bought: this.bought }, this.rule);
  }

  private drawRefresh() {
    const { btnRefresh, btnRefreshByYB, imgPrice, labPrice, labCD4Chance } = this.uiView!;
    btnRefresh.visible = this.freeLeft > 0;
    // One of the two buttons is visible at a time, and both lead to refresh, which decides about
    // the payment itself.
    btnRefreshByYB.visible = !btnRefresh.visible;
    imgPrice.coinType = Resource.INGOTS;
    labPrice.text = `${this.price}`;
    // While the timer runs, timeWent writes this label. Writing here too would replace the
    // countdown with the bare count until the next tick.
    if (!this.m_Timer.IsWorking) labCD4Chance.text = `${this.freeLeft}/${this.rule.free}`;
  }
  private timeWent(left: number, time: string) {
    // The new state is requested even if the page is closed, since the dot depends on it. The
    // label below needs the open page.
    if (left <= 0) this.requestOffers();
    if (!this.isOpen) return;
    const { freeLeft, rule } = this;
    // With 2 of 3 refreshes left, the label shows 2/3 and the time until one is added. With none
    // left, it shows the time until the next free one.
    const words = freeLeft ? `${freeLeft}/${rule.free} · ${time}后加1` : `${time}后免费`;
    this.uiView!.labCD4Chance.text = words;
  }

  private refresh() {
    if (this.freeLeft) return this.QueryRefresh();
    const price = () => this.price;
    const pay = () => this.QueryRefresh();
    // The price is passed as a function, because a message can change the number of bought
    // refreshes while the question is on screen.
    const agreed = ifSamePrice(price, pay, () => this.refresh());
    this.confirm(`花费${this.price}元宝，换一批货？`, agreed);
  }
  QueryRefresh() {
    if (!this.requestLock.acquire()) return;
    // The answer brings a remark and no offers. These arrive with 4.38, which also updates the
    // counts.
    this.send2svr('4.40', undefined, (result) => this.comment(result, '换一批，茶也续上。'));
  }

  protected override taps(): Taps<'mysticalshop'> {
    return {
      btnRefresh: this.refresh,
      btnRefreshByYB: this.refresh,
      btnBuyAll: this.confirmAll,
      btnSet: () => MgrAutoBuy.getMe().TurnOn(),
      btnPR: () => ShenMiShopTip.getMe().TurnOn(),
      btnRule: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
