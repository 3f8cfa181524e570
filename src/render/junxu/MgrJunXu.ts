/** The escort: carts on the road, the player's next cart, and his current journey. */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import { contestDot, RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import {
  BEST_CART,
  EscortAsk,
  freightOf,
  hoursAt,
  Luck,
  lootOf,
  nextChange,
  priceOfHaste,
  travelTime,
  travelTimeTo,
} from '#logic/entity/escort';
import { thingsOf } from '#logic/entity/ItemTool';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import type {
  pbEscortBuff,
  pbEscortPlayerInfo,
  pbEscortQueryOpt,
  pbEscortSimpleInfo,
  pbEscortSyncBuff,
  pbEscortSyncSimpleInfos,
} from '#netData';
import { SECOND } from '#utils/ms';
import { pairsOf } from '#utils/pairs';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { MINUTE } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { LayACPreview } from '../base/LayACPreview';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { askOnce } from '../msgBox/askOnce';
import { CONFIRM, LayTipCost } from '../msgBox/LayTipCost';
import { RequestLock } from '../RequestLock';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';

const Text = { claim: 100313, send: 100616, closed: 100615, rules: 260400 } as const;

const POINTS_SHOP = 12;
const WEEKEND = 6;
/**
 * The red dot of the escort's entry, derived from its function id.
 */
const ENTRY = contestDot(FunctionID.FID_Junxu);
/** Refresh interval of the road in seconds, shorter during buffs. */
const LOOKS = { plain: 180, lucky: 60 };
/** Duration of a cart's reward preview in ms. */
const PREVIEW = 3000;
const BUBBLE = 70;

/** Buffs that are announced in the city, such as double rewards. The others shorten `LOOKS`. */
const SPECIAL: readonly number[] = [Luck.DOUBLE, 9, 10];
/**
 * Double rewards count as special; any buff outside the list makes the road reload faster.
 */
const isSpecial = ({ buffid }: pbEscortBuff) => SPECIAL.includes(buffid);
const SKINS = ['', 'lclv', 'lclan', 'lczi', 'lccheng', 'lchong'];

/** Positions on the road; the player's cart has the first. */
const SLOTS = ['0_1', '1_0', '2_0', '0_0', '1_1', '2_1', '0_2'] as const;

/**
 * Three stores hold what the server sent: `record` for the player, `cars` for the road and `luck`
 * for the buffs. Messages replace or trim them and then redraw what depends on them, while other
 * windows read them through the getters. Messages also arrive while the page is closed, so the
 * drawing methods check for the page before they touch it.
 */
export class MgrJunXu extends MgrCmn<Views['junxu']> {
  override readonly opensWith = FunctionID.FID_Junxu;
  private record: pbEscortPlayerInfo | undefined;
  /**
   * Includes the player's own cart, under his own id.
   */
  private cars = new Map<OnlyId, pbEscortSimpleInfo>();
  private luck: pbEscortBuff[] = [];
  /** Whether a robbery hasn't been read yet. */
  private isRobbed = false;
  readonly requestLock = new RequestLock();
  private readonly way = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('junxu'));
  }

  override MgrInit() {
    // The countdown of the journey calls drawWay, which moves the bar.
    this.way.ListenFun = handler(this, this.drawWay);
  }
  protected override takes(): Takes {
    return {
      '1.5': this.forget,
      '31.119': this.answered,
      '31.120': this.syncRoad,
      '31.122': this.syncRecord,
      '31.125': this.hasReport,
      '31.127': this.DrawTimeBuf,
      '2.47': this.refresh,
      '28.29': this.newDay,
      // Departures begin and end at full hours.
      UIE_Hour: this.hourBegins,
      UIE_PLevChanged: this.UpdateSurPlus,
    };
  }
  // ---- what the windows beside it ask -----------------------------------------------------------

  get PlayerInfo(): pbEscortPlayerInfo | undefined {
    return this.record;
  }
  get SimCar(): ReadonlyMap<OnlyId, pbEscortSimpleInfo> {
    return this.cars;
  }
  get buffs(): readonly pbEscortBuff[] {
    return this.luck;
  }
  get JXDayGrabCnt(): number {
    return GlobalID.getVal(GameValue.robberies);
  }
  get JXGrabTaskCnt(): number {
    return GlobalID.getVal(GameValue.robberiesOfCart);
  }
  GetOwnerOid(id: OnlyId): pbEscortSimpleInfo | undefined {
    return this.cars.get(id);
  }
  getQuaSkin(quality: number): string {
    // Quality is the index: 1 gives lclv.png. Quality 0, which stands for no cart, and numbers
    // beyond the list give an empty path.
    return SKINS[quality] ? `ui/liangcaoxianxing/${SKINS[quality]}.png` : '';
  }

  /** Sends a request unless another is pending. */
  request(opttype: number, more: Partial<pbEscortQueryOpt> = {}) {
    // While the lock is held the new request is dropped, not queued.
    if (this.requestLock.acquire()) this.send2svr('31.119', { opttype, ...more });
  }
  /**
   * Goes around the lock, so that reloading the road neither blocks the player's actions nor is
   * blocked by them.
   */
  Op_QueryInfo() {
    this.send2svr('31.119', { opttype: EscortAsk.road });
  }
  rob(targetonlyid: OnlyId) {
    // Sends nothing if OpenByFighting reports true.
    if (!GlobalRef.s_JunXuFField.OpenByFighting()) this.request(EscortAsk.rob, { targetonlyid });
  }

  // ---- server messages --------------------------------------------------------------------------

  /** Clears the road, because the account may change. */
  private forget() {
    this.cars.clear();
    this.noteReport(false);
  }
  private answered(reply: pbEscortQueryOpt) {
    const { opttype, errcode, targetonlyid } = reply;
    // After an error the reply isn't evaluated, but the road is still reloaded below, since the
    // refusal may mean that the page shows old data.
    if (errcode) TipMsg.StrErr('31.119', errcode);
    else if (opttype === EscortAsk.rob) {
      // The loot is worked out here from the cart as it is still stored, before the reload below
      // replaces the road. A cart that is missing by now gives an empty list, and a lost fight
      // shows no items either.
      const car = this.cars.get(targetonlyid);
      const loot = car ? pairsOf(lootOf(car.quality, car.escortendtick)) : [];
      const items = loot.map(([itemid, itemcount]) => ({ itemid, itemcount }));
      const record = reply.fightresult!;
      GlobalRef.s_HandleFight.PlayOwn(record, record.win ? items : []);
    } else if (opttype === EscortAsk.hurry) this.dropDome();
    const { redraw, road } = EscortAsk;
    // The answer to a road query must not send another one, or the page would ask without end.
    if (this.isOpen && opttype !== redraw && opttype !== road) this.Op_QueryInfo();
  }

  private syncRecord(record: pbEscortPlayerInfo) {
    this.record = record;
    // Seconds until arrival. Without a cart the end is 0, so the result is negative and a
    // countdown left from the last journey stops.
    const left = record.curescortendtick - serverSeconds();
    if (left > 0) this.way.StartRun(left * SECOND);
    else this.way.EndRun();
    this.refresh();
  }
  private syncRoad({ infos }: pbEscortSyncSimpleInfos) {
    // Built anew from each message, so carts that are missing from it disappear.
    this.cars = new Map(infos.map((car) => [car.playeronlyid, car]));
    this.drawRoad();
    // The player's own cart is among them, and its number of robberies lowers the reward shown.
    this.UpdateQuaItm();
    GlobalRef.s_JunXuMenu.redraw();
  }
  private hasReport() {
    this.noteReport(true);
    if (this.isOpen) this.Op_QueryInfo();
  }
  noteReport(isNew: boolean) {
    // Has to be set before UpdateSurPlus, because an unread report also lights the dot of the
    // entry.
    this.isRobbed = isNew;
    RedDotBinder.STip(this, RedEm.EscortReport, isNew);
    this.UpdateSurPlus();
  }
  private DrawTimeBuf({ buffinfos }: pbEscortSyncBuff) {
    this.luck = buffinfos;
    this.updateDoubleTip(buffinfos.some(isSpecial));
    this.drawLuck();
    // The interval depends on the buffs that have just changed.
    if (this.isOpen) this.watchRoad();
    // Sent whenever the departure hours begin, also after the server's clock was changed.
    this.refresh();
  }
  /** The dome protects a cart only while it is on the road. */
  private dropDome() {
    // Done here after a successful haste, without waiting for the server to send the buffs again.
    this.luck = this.luck.filter(({ buffid }) => buffid !== Luck.DOME);
    this.drawLuck();
  }
  /** Removes expired buffs. */
  BuffEnd() {
    const now = serverSeconds();
    this.luck = this.luck.filter(({ endtick }) => endtick > now);
    this.drawLuck();
  }

  /**
   * Announced in the city on weekends and during double rewards, with a countdown to the next
   * departure hours.
   */
  private updateDoubleTip(hasSpecial = false) {
    const isShown = hasSpecial || TimerOfSvr.getWeekDay() >= WEEKEND;
    const now = serverSeconds();
    // Outside the departure hours hoursAt is negative, and the countdown runs to the next change.
    // During them 0 is passed on, as there is nothing to wait for.
    const opens = hoursAt(now) < 0 ? nextChange(now) : 0;
    LayACPreview.getMe().SetVis(isShown, this, FunctionID.FID_Junxu, opens);
  }

  // ---- the clock --------------------------------------------------------------------------------

  private hourBegins() {
    this.refresh();
    // The reload keeps the open page current; a closed one asks when it is opened.
    if (this.isOpen) this.Op_QueryInfo();
    this.updateDoubleTip(this.luck.some(isSpecial));
  }
  private newDay() {
    this.dayEnds();
    this.updateDoubleTip();
    this.refresh();
  }
  /** Reloads the road regularly while the page is open. */
  private watchRoad() {
    // With just double rewards the road reloads every 180 seconds; one buff that isn't special
    // makes it 60.
    const isLucky = this.luck.some((one) => !isSpecial(one));
    mainTimer.loop((isLucky ? LOOKS.lucky : LOOKS.plain) * SECOND, this, this.Op_QueryInfo);
  }

  // ---- actions ----------------------------------------------------------------------------------

  private get hasCart(): boolean {
    // Stays true after arrival, until a new record without an end time comes. Together with
    // hasArrived it gives three states: no cart, on the way, and waiting to be unloaded.
    return !!this.record?.curescortendtick;
  }
  private get hasArrived(): boolean {
    return this.hasCart && this.record!.curescortendtick <= serverSeconds();
  }
  private get escortsLeft(): number {
    // Counts no departures as used before the record arrives, and never goes below 0.
    return Math.max(0, GlobalID.getVal(GameValue.escorts) - (this.record?.dailyescortcount ?? 0));
  }

  /** Updates red dots and the main button. */
  private UpdateSurPlus() {
    const isOpenNow = hoursAt(serverSeconds()) >= 0;
    const left = this.escortsLeft;
    // Unloading is possible at any time; only departures have hours.
    const canSend = isOpenNow && left > 0;
    // A cart on the way gives nothing to do, one that has arrived can be unloaded at any hour, and
    // without a cart it takes open hours and a departure left.
    const canAct = this.hasCart ? this.hasArrived : canSend;
    // Without a record it looks as if the player had no cart and all departures left, so the dot
    // waits for the record.
    const isLit = !!this.record && (canAct || this.isRobbed);
    RedDotBinder.STip(this, ENTRY, isLit);
    // The dot above is visible outside the page and is updated in any case; the rest needs the
    // open page.
    if (!this.isOpen) return;
    const { LabSurPlus, btnEscort, btnQuicken, btnRefresh, btnLuck, imgTip } = this.uiView!;
    const isOnWay = this.hasCart && !this.hasArrived;
    LabSurPlus.text = `${left}`;
    btnEscort.disabled = !this.hasCart && !canSend;
    btnEscort.label = LT(this.hasCart ? Text.claim : isOpenNow ? Text.send : Text.closed);
    btnEscort.gray = isOnWay;
    btnQuicken.visible = isOnWay;
    // Makes room for the haste button to the left. The right edge stays at 724 either way: 460 +
    // 264 and 300 + 424.
    Object.assign(btnEscort, btnQuicken.visible ? { x: 460, width: 264 } : { x: 300, width: 424 });
    // A new cart is of no use when no departure is possible, nor when the best one is already
    // there.
    btnRefresh.disabled = btnLuck.disabled = !canSend || this.shownQuality === BEST_CART;
    imgTip.visible = canAct;
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const { btnRefreshCoin, btnLuckCoin, btnRefreshCost, btnLuckCost, imgTipReport } = this.uiView!;
    btnRefreshCoin.coinType = btnLuckCoin.coinType = Resource.INGOTS;
    btnRefreshCost.text = `${GlobalID.getVal(GameValue.otherCart)}`;
    btnLuckCost.text = `${GlobalID.getVal(GameValue.bestCart)}`;
    RedDotBinder.DBind(imgTipReport, RedEm.EscortReport);
    // The road may have arrived before the page was built, when drawRoad had nothing to draw on.
    this.drawRoad();
  }
  override Opened() {
    this.uiView!.ani2.play(0, true);
    this.uiView!.imgPreview.visible = false;
    // The page is drawn from the stored data right away and again when the answer comes.
    this.Op_QueryInfo();
    this.watchRoad();
    this.refresh();
    this.drawLuck();
  }
  override Closed() {
    this.uiView!.ani2.stop();
    // Without this the road would be reloaded for a closed page.
    mainTimer.clear(this, this.Op_QueryInfo);
  }

  private refresh() {
    this.UpdateSurPlus();
    if (!this.isOpen) return;
    const { boxDraw, boxOnWay, labTime1, labTime2, labTime3 } = this.uiView!;
    boxDraw.visible = !this.hasCart;
    boxOnWay.visible = this.hasCart;
    // The countdown doesn't run for a cart that has already arrived, so the full bar is drawn
    // here.
    if (this.hasArrived) this.drawWay(0, '');
    const isNow = hoursAt(serverSeconds());
    // The labels stand in the order of the departure hours, and hoursAt gives the index of the
    // current ones. Outside them it is negative and no label is highlighted.
    for (const [at, label] of [labTime1, labTime2, labTime3].entries()) {
      label.color = at === isNow ? '#ffe59e' : '#b8aec8';
    }
    this.uiView!.ListQuality.array = CmnTable.GetLBList('yunbiao_cp').map(({ quality }) => ({
      quality,
      isChosen: quality === this.shownQuality,
    }));
    this.UpdateQuaItm();
  }

  /** Quality of the travelling cart or, without one, of the next. */
  private get shownQuality(): number {
    // Quality 0 matches no cart, so none is marked as chosen before the record arrives.
    if (!this.record) return 0;
    return this.hasCart ? this.record.curescortqua : this.record.currefreshqua;
  }

  /** Shows the cart's reward, reduced by robberies. */
  private UpdateQuaItm() {
    if (!this.isOpen || !this.record) return;
    const { curescortmul, curescortendtick } = this.record;
    const quality = this.shownQuality;
    const robbed = this.hasCart ? this.cars.get(GlobalData.data.Only64ID)?.robbedcount : 0;
    // A multiplier of 0, as without a cart, counts as 1.
    const freight = freightOf(quality, curescortmul || 1, robbed, curescortendtick);
    this.uiView!.ListItem.array = thingsOf(freight);
    // The time is in seconds: 1500 give 25 minutes. It is worked out for a departure at this
    // moment and shown just while there is no cart on the way.
    const minutes = Math.round(travelTime(quality, serverSeconds()) / MINUTE);
    this.uiView!.labWay.text = this.hasCart ? '' : `路上${minutes}分钟`;
  }

  /** Previews the reward above a cart. */
  DrawPrevReward(quality: number, middle: number) {
    const { imgPreview, listShowItem } = this.uiView!;
    const things = thingsOf(freightOf(quality));
    listShowItem.array = things;
    // Three things make a bubble 364 wide. It is centred on `middle` but kept between 12 and 738:
    // at 100 it would start at -82 and is moved to 12, at 700 it would start at 518 and is moved
    // to 374.
    imgPreview.width = things.length * 98 + BUBBLE;
    imgPreview.x = Math.min(Math.max(middle - imgPreview.width / 2, 12), 738 - imgPreview.width);
    imgPreview.visible = true;
    mainTimer.once(PREVIEW, this, this.hidePreview);
  }
  private hidePreview() {
    this.uiView!.imgPreview.visible = false;
  }

  private drawLuck() {
    if (this.isOpen) this.uiView!.ListBuffs.array = this.luck.slice(0, 3);
  }
  private drawRoad() {
    // Asks for the view and not for isOpen, so a page that was built but is closed is kept up to
    // date too.
    if (!this.uiView) return;
    const now = serverSeconds();
    const own = GlobalData.data.Only64ID;
    const mine = this.cars.get(own);
    // Others disappear on arrival. The player's own cart isn't filtered, as it waits there to be
    // unloaded.
    const others = [...this.cars.values()].filter(
      ({ playeronlyid, escortendtick }) => playeronlyid !== own && escortendtick > now,
    );
    // `mine` keeps its place even when undefined. The first position then stays empty and the
    // others don't move up, so at most six of them are shown.
    const shown = [mine, ...others];
    for (const [at, slot] of SLOTS.entries()) {
      const car = shown[at];
      // null clears a position whose cart has left.
      this.uiView[`cart${slot}`].dataSource = car ? { car, isOwn: car === mine } : null;
    }
    this.uiView.labEmpty.visible = !mine && !others.length;
  }
  private drawWay(left: number, text: string) {
    // On arrival the main button and the red dots change as well, even if the page is closed.
    if (!left) this.UpdateSurPlus();
    if (!this.isOpen || !this.record) return;
    const { barWay, labLeftTime } = this.uiView!;
    const whole = travelTimeTo(this.shownQuality, this.record.curescortendtick) * SECOND;
    // Share of the way already covered: with 450000 of 1800000 ms left the bar stands at 0.75. The
    // lower limit of 0 covers a remaining time that is longer than the whole.
    barWay.value = left ? Math.max(0, 1 - left / whole) : 1;
    labLeftTime.text = left ? `还剩${text}` : '已经到了';
  }

  protected override taps(): Taps<'junxu'> {
    return {
      btnRefresh: () => this.askForCart('换一辆车', GameValue.otherCart, 0),
      btnLuck: () => this.askForCart('换成金顶车', GameValue.bestCart, 1),
      // Departure isn't requested here: without a cart this just opens `s_JunXuHelp`.
      btnEscort: () =>
        this.hasCart ? this.request(EscortAsk.unload) : GlobalRef.s_JunXuHelp.TurnOn(),
      btnQuicken: this.askToHurry,
      btnRefreshEscort: this.Op_QueryInfo,
      btnEscortMenu: () => GlobalRef.s_JunXuMenu.TurnOn(),
      btnReport: () => GlobalRef.s_JunXuRep.TurnOn(),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, POINTS_SHOP),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
  /** `param2` is 1 for the best cart. The others may be worse than the current one. */
  private askForCart(act: string, cost: number, param2: number) {
    const price = GlobalID.getVal(cost);
    // Passed on as a handler, so the request is sent when the question is confirmed and not
    // before.
    const redraw = handler(null, () => this.request(EscortAsk.redraw, { param2 }));
    askOnce('escortCart', `花费${price}元宝，${act}？`, price, '元宝', redraw);
  }
  private askToHurry() {
    // The price depends on the seconds left at the moment of the tap. The button is shown just
    // while a cart is on its way, so the record exists here.
    const price = priceOfHaste(this.record!.curescortendtick - serverSeconds());
    const fun = handler(null, () => this.request(EscortAsk.hurry));
    LayTipCost.getMe().open({ desc: `花费${price}元宝，让车马上到？`, confirm: LT(CONFIRM), fun });
  }
}
