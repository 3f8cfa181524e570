/**
 * The treasure wheels. The server decides the result; the turning hand or opening chest only shows
 * it. If the player closes the window during the animation, the prizes are shown immediately.
 */

import { Ease, handler, mainTimer, type Node, Tween } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { thingsOf } from '#logic/entity/ItemTool';
import { luckChests, refreshCost, ticketsFor, WHEELS } from '#logic/entity/wheels';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Messages, pbSingleZhuanPanInfo, stBaseItemInfo } from '#netData';
import { getBit } from '#utils/bits';
import { LHelp } from '#utils/LHelp';
import { playerName } from '#utils/playerName';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { TipsLotteRec } from '../activity/TipsLotteRec';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { free } from '../free';
import { HelpButton } from '../fuli/HelpButton';
import { LayGotItm } from '../item/LayGotItm';
import { MgrCmn } from '../MgrCmn';
import { TipBuyItm } from '../mall/TipBuyItm';
import { CostMessageBox } from '../msgBox/CostMessageBox';
import { RequestLock } from '../RequestLock';
import { TipMsg } from '../tips/TipMsg';
import { LuckChests } from './LuckChests';
import { Pointer } from './Pointer';

/** Request types. */
const [REFRESH, TURN, LOG] = [0, 1, 3];
/** This one shows a chest instead of a wheel. */
const CHEST = 2;
/**
 * Places are numbered from 0, and each takes 360 / 8 = 45 degrees of the wheel.
 */
const PLACES = 8;
const GRAND = 0;

/** Shop for the wheels' points. */
const POINTS_SHOP = [1, 7] as const;

/**
 * Ids of texts, for LT or TipMsg.messageLocal.
 */
const TURNING = 101714;
const [AGAIN, AGAIN_MANY] = [100264, 100884];
const NOT_ENOUGH = 100967;
const [PAY, INGOTS, REFRESH_IT] = [100853, 100307, 101962];
const GOT = 100983;

const CHEST_EFFECT = 11054;
const GRAND_LIGHT = 11008;
const GRAND_MS = 1200;
/** Items appear one by one. Times in ms. */
const REVEAL = { gap: 80, ms: 220, from: 0.3 };

type Log = Messages['2.50']['alllogs'][number]['logs'];

/**
 * A turn goes from spin to the server and comes back through answered, which keeps the prizes in
 * won. Then present starts the hand or the chest, arrived lights the place, and end clears won and
 * opens the prize window. While won is set, draw and drawLog do nothing and new turns or refreshes
 * are refused. Every way out of an animation therefore has to go through end, or the page would
 * stay frozen.
 */
export class MgrTanBao extends MgrCmn<Views['zhuanpan']> {
  override readonly opensWith = FunctionID.FID_BasicZhuanpan;
  private wheels: readonly pbSingleZhuanPanInfo[] = [];
  private logs: Messages['2.50']['alllogs'] = [];

  /**
   * Selected wheel. The number is its tab, its position in WHEELS and its zhanpantype on the
   * server.
   */
  private type = 0;
  /** The wheel and its prizes as displayed. */
  private revealed = '';
  /**
   * Wheel that Opened will select. It goes back to 0 afterwards, so a later opening without a
   * choice starts at the first tab.
   */
  private requested = 0;
  /** Variant of the chest, one of two. */
  private look = 1;

  /**
   * Shared by refreshing and turning, so that neither is sent while the lock is held for the
   * other.
   */
  private readonly requestLock = new RequestLock();
  /** Prizes that haven't been shown yet, and whether they are from a single turn. */
  private won: readonly stBaseItemInfo[] | undefined;
  /**
   * Kept from the last spin, because end needs it to label the repeat button and again needs it to
   * repeat the same kind of turn.
   */
  private isSingle = true;
  /**
   * Undefined until InitLay has run. Prizes can be answered before that, so end allows for its
   * absence.
   */
  private pointer: Pointer | undefined;

  private readonly help = new HelpButton(this, FunctionID.FID_Sbzhuanpan);
  /**
   * Counts down to the next free refresh and reports to drawTime.
   */
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('zhuanpan'));
    this.clock.ListenFun = handler(this, this.drawTime);
  }

  override MgrInit() {
    GlobalRef.s_HDEntry.setIconState(ButtonIdDefine.BID_ZhuanPan, true, this, RedEm.RedEm_HD_1);
  }
  protected override listeners() {
    return [this.help];
  }
  protected override takes(): Takes {
    return {
      GoResetLogin: this.forget,
      '2.42': this.wheelsCame,
      '2.43': this.wheelChanged,
      '2.45': this.answered,
      '2.50': this.logsCame,
      itemCmdUpdateBagItem: this.drawCosts,
      UIE_ConInited: this.drawDots,
      UIE_MainPLev: this.drawDots,
    };
  }
  /**
   * Drops prizes of the previous login. Otherwise won would keep blocking the page, and end would
   * show them later.
   */
  private forget() {
    this.won = undefined;
  }

  private wheelsCame({ zhuanpans }: Messages['2.42']) {
    this.wheels = zhuanpans;
    this.draw();
  }
  private wheelChanged({ zhuanpans: changed }: Messages['2.43']) {
    if (!changed) return;
    const others = this.wheels.filter(({ zhanpantype }) => zhanpantype !== changed.zhanpantype);
    // The changed wheel moves to the end of the list, so wheels must be looked up by zhanpantype
    // and not by position.
    this.wheels = [...others, changed];
    // Must follow the assignment above, since the wheel getter reads the new list. The chest
    // window gets the selected wheel, whichever one has changed.
    if (LuckChests.getMe().isOpen) LuckChests.getMe().open(this.wheel!);
    this.draw();
  }
  private get wheel(): pbSingleZhuanPanInfo | undefined {
    return this.wheels.find(({ zhanpantype }) => zhanpantype === this.type);
  }
  /** The prizes that have a place. Others can be won, but the wheel doesn't turn for them. */
  private get prizes() {
    return this.wheel!.items.slice(0, PLACES);
  }

  // ---- open and close ---------------------------------------------------------------------------

  /** Opens a wheel if it is unlocked. */
  OpenByIdx(type: number) {
    if (!GlobalRef.s_FOpen.LayCanOpen(WHEELS[type]!)) return;
    this.requested = type;
    // An open window changes its tab here. Otherwise Opened selects the requested one.
    if (this.isOpen) this.uiView!.tabTable.selectedIndex = type;
    this.TurnOn();
  }
  override InitLay() {
    const { tabTable, imgPoint } = this.uiView!;
    tabTable.selectHandler = handler(this, this.chosen);
    this.pointer = new Pointer(imgPoint, handler(this, this.stopped));
  }
  override drawLocks() {
    for (const [type, item] of this.uiView!.tabTable.items.entries()) {
      item.gray = !GlobalRef.s_FOpen.FunOK(WHEELS[type]!);
    }
  }
  override Opened() {
    this.uiView!.tabTable.selectedIndex = this.requested;
    this.requested = 0;
    this.help.draw();
    this.requestLog();
    LayGotItm.getMe().prepare();
    EffUtils.preload(GRAND_LIGHT);
  }
  override Closed() {
    // Deselecting makes the next opening's selection a change, even if it is the same wheel. The
    // handler ignores -1.
    this.uiView!.tabTable.selectedIndex = -1;
    // Forgotten so that the prizes appear one by one again at the next opening.
    this.revealed = '';
    this.clock.EndRun();
    this.end();
  }

  private chosen(type: number) {
    // Tapping the tab of the wheel that is turning has no effect, while choosing another wheel
    // ends the animation.
    if (type < 0 || (type === this.type && this.won)) return;
    if (!GlobalRef.s_FOpen.LayCanOpen(WHEELS[type]!)) {
      // Puts the tab back to the wheel on display. A running animation goes on, because chosen
      // returns early for the current type while prizes are pending.
      this.uiView!.tabTable.selectedIndex = this.type;
      return;
    }
    // Comes before the type changes, because end redraws the page and requests the log of the
    // wheel that was turning.
    this.end();
    this.type = type;
    // No place has the number -1, so this turns all the frames off.
    this.light(-1);
    this.draw();
  }

  // ---- page -------------------------------------------------------------------------------------

  /** Isn't redrawn until the hand has stopped, so as not to reveal the result. */
  private draw() {
    // Drawn before the early return, as the main dot is also needed while the window is closed.
    this.drawDots();
    // Skipping loses nothing: the data is already in wheels, and answered or end calls draw again.
    if (!this.isOpen || this.won || this.requestLock.isLocked || !this.wheel) return;
    const { ZPbox, SBbox, labLuck, tipRwd } = this.uiView!;
    const { prizes } = this;
    const { luckpoint, addfreetime } = this.wheel;
    ZPbox.visible = this.type !== CHEST;
    SBbox.visible = this.type === CHEST;
    if (SBbox.visible) this.restChest();
    for (let at = 0; at < PLACES; at++) {
      const prize = prizes[at];
      // An item that only newer clients know leaves its place empty.
      const [thing = null] = prize ? thingsOf([[prize.itemid, prize.intemcount]]) : [];
      Object.assign(this.placeAt(at), { dataSource: thing, gray: !!prize?.limit });
    }
    // The key holds the type and the item ids, such as "1,5,6" for wheel 1 with items 5 and 6. A
    // change of luck or of an amount alone therefore doesn't replay the appearance.
    this.reveal([this.type, ...prizes.map(({ itemid }) => itemid)].join());
    labLuck.text = `幸运${luckpoint}`;
    tipRwd.visible = hasChest(this.wheel);
    // Server times are in seconds and the clock takes milliseconds: a free refresh at 1090 seen at
    // 1000 gives 90000. A moment that has passed gives 0 instead of a negative time.
    this.clock.StartRun(Math.max(0, addfreetime - GlobalData.data.SvrSecs) * 1000);
    this.drawCosts();
    this.drawLog();
  }
  private placeAt(at: number): Node {
    // The cast only satisfies the type checker. The number must be from 0 to 7.
    return this.uiView![`icon${at as 0}`];
  }
  private drawTime(left: number, text: string) {
    if (!this.isOpen) return;
    const { labTime, refreshTip } = this.uiView!;
    labTime.text = left > 0 ? text : '免费刷新';
    refreshTip.visible = left <= 0;
  }
  private drawCosts() {
    // Tickets also light the dots, so a change in the bag has to redraw them even while the window
    // is closed.
    this.drawDots();
    if (!this.isOpen) return;
    const { boxCost1, boxCost15 } = this.uiView!;
    boxCost1.showPrice(...ticketsFor(true));
    boxCost15.showPrice(...ticketsFor(false));
  }
  /** Lets new prizes appear. */
  private reveal(prizes: string) {
    if (prizes === this.revealed) return;
    this.revealed = prizes;
    for (let i = 0; i < PLACES; i++) {
      const place = this.placeAt(i);
      // Tween.from takes the current values as its goal. Without finishing a running tween first,
      // a place caught halfway would stay small and faint.
      Tween.completeAll(place);
      const small = { scaleX: REVEAL.from, scaleY: REVEAL.from, alpha: 0 };
      // The last place starts after 7 * 80 = 560 ms and is complete at 780 ms.
      Tween.from(place, small, REVEAL.ms, { ease: Ease.backOut, delay: REVEAL.gap * i });
    }
  }
  private light(lit: number) {
    for (let at = 0; at < PLACES; at++) this.uiView![`select${at as 0}`].visible = at === lit;
  }

  /** Sets the dots of wheels with a chest to claim or enough tickets for several turns. */
  private drawDots() {
    const [ticket, count] = ticketsFor(false);
    const dots = WHEELS.map((id, type) => {
      const wheel = this.wheels.find(({ zhanpantype }) => zhanpantype === type);
      const isOpen = !!wheel && GlobalRef.s_FOpen.FunOK(id);
      // A wheel that the server hasn't sent or that is still locked has no dot, however many
      // tickets there are.
      return isOpen && (hasChest(wheel) || owned(ticket) >= count);
    });
    // The main dot lights if any wheel has one. It doesn't need the window, unlike the dots of the
    // tabs below.
    RedDotBinder.STip(this, RedEm.RedEm_HD_1, dots.includes(true));
    if (!this.isOpen) return;
    for (const [type, isOn] of dots.entries()) this.uiView![`imgTip${type as 0}`].visible = isOn;
  }

  protected override taps(): Taps<'zhuanpan'> {
    return {
      btn1: () => this.spin(true),
      btn15: () => this.spin(false),
      btnRefresh: this.refresh,
      ...free({
        btnLuck: () => this.wheel && LuckChests.getMe().open(this.wheel),
        btnShop: () => GlobalRef.s_ShopMgr.OpenType(...POINTS_SHOP),
      }),
      // Passes showLog as the callback, so the record window waits for the request instead of
      // opening at the tap.
      btnRecord: () => this.requestLog(this.showLog),
    };
  }

  // ---- refreshing -------------------------------------------------------------------------------

  private refresh() {
    if (this.isTurning() || !this.wheel) return;
    // Once the free time has come, the request goes out without a price or a question.
    if (this.wheel.addfreetime <= GlobalData.data.SvrSecs) return this.requestRefresh();
    const cost = refreshCost(this.type, GlobalData.data.CoinRes.Lev);
    // Without a price for this wheel and level there is nothing to offer, so the tap does nothing.
    if (!cost) return;
    if (owned(Resource.INGOTS) < cost) {
      return TipMsg.messageLocal(NOT_ENOUGH, [LHelp.TipNeedItem(Resource.INGOTS, true)]);
    }
    const ink = (text: string) => cStr(text, '#151515', 24);
    const price = cStr(`${cost}${LT(INGOTS)}`, '#d0620b', 24);
    const desc = ink(LT(PAY)) + price + ink(LT(REFRESH_IT));
    CostMessageBox.getMe().open({ desc, fun: handler(this, this.requestRefresh) });
  }
  private requestRefresh() {
    if (this.requestLock.acquire())
      this.send2svr('2.44', { querytype: REFRESH, zhuanpantype: this.type });
  }

  // ---- turning ----------------------------------------------------------------------------------

  private isTurning(): boolean {
    // Also tells the player why the tap is refused, so call this only in response to a tap.
    if (this.won) TipMsg.messageLocal(TURNING);
    return !!this.won;
  }
  private spin(issingle: boolean) {
    if (this.isTurning()) return;
    const [ticket, count] = ticketsFor(issingle);
    const lacked = count - owned(ticket);
    // Checked before the lock is acquired, since returning afterwards would leave it held with no
    // request sent. If 15 tickets are needed and 12 owned, the purchase window opens for 3.
    if (lacked > 0) return TipBuyItm.getMe().openByID(ticket, lacked);
    if (!this.requestLock.acquire()) return;
    this.isSingle = issingle;
    this.send2svr('2.44', { querytype: TURN, zhuanpantype: this.type, issingle });
  }

  private answered({ thecode, thetype, gotitems }: Messages['2.45']) {
    TipMsg.StrErr('2.45', thecode);
    // A reply without items has nothing to animate, so the page is simply drawn with the latest
    // data.
    if (!gotitems.length) {
      this.draw();
      return;
    }
    this.won = gotitems;
    // Only the first prize is animated, even after several turns. If the window is closed or shows
    // another wheel, the prizes appear at once.
    if (this.isOpen && thetype === this.type) this.present(gotitems[0]!);
    else this.end();
  }
  private present({ itemid, itemcount }: stBaseItemInfo) {
    // The amount is compared too, because the same item may have several places with different
    // amounts. The result is -1 for a prize without a place.
    const place = this.prizes.findIndex(
      (one) => one.itemid === itemid && one.intemcount === itemcount,
    );
    this.light(-1);
    // The chest opens even for a prize without a place, as it doesn't have to point at one.
    if (this.type === CHEST) this.openChest(place);
    else if (place < 0) this.end();
    else this.pointer!.turnTo(place);
  }
  private stopped() {
    // Full turns are removed first: 1125 degrees leave 45, which is field 1, and 359 degrees are
    // field 7. This expects a rotation of zero or more.
    const field = Math.floor((this.uiView!.imgPoint.rotation % 360) / (360 / PLACES));
    this.arrived(field);
  }
  /** The grand prize has an additional effect. */
  private arrived(place: number) {
    this.light(place);
    if (place !== GRAND) return this.end();
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_WishEff);
    EffUtils.playSkEffect(this.uiView!.boxEff, GRAND_LIGHT, 'loop', true);
    // Closing the window or changing the wheel may call end sooner, which then clears this timer.
    mainTimer.once(GRAND_MS, this, this.end);
  }

  private restChest() {
    const { boxani } = this.uiView!;
    boxani.destroyChildren();
    EffUtils.playSkEffect(boxani, CHEST_EFFECT, `idle${this.look}`, true);
  }
  private openChest(place: number) {
    const { boxani } = this.uiView!;
    // Removes the idle effect, which would otherwise keep looping beside the opening one.
    boxani.destroyChildren();
    const effect = EffUtils.playSkEffect(boxani, CHEST_EFFECT, `show${this.look}`);
    // The end of the effect does here what the stopping hand does for a wheel. A place of -1
    // lights nothing and goes straight to end.
    effect.once('stopped', this, this.arrived, [place]);
  }

  /** Ends the animation at any point and shows the prizes. */
  private end() {
    // When end comes early, a timer left running would cut the next turn short.
    mainTimer.clear(this, this.end);
    this.pointer?.rest();
    const { won } = this;
    if (!won) return;
    // Cleared before drawing, because draw and drawLog return while it is set.
    this.won = undefined;
    this.uiView?.boxEff.destroyChildren();
    // Gives 1 or 2: a random 0.3 becomes 1 and 0.7 becomes 2. Chosen before draw, which shows the
    // resting chest in this look.
    this.look = 1 + Math.floor(2 * Math.random());
    this.draw();
    if (this.isOpen) this.requestLog();
    // The repeat button is offered only while the window is open.
    LayGotItm.getMe().OpenLay(thingsOf(won.map(({ itemid, itemcount }) => [itemid, itemcount])), {
      ...(this.isOpen && { again: handler(this, this.again) }),
      againLabel: LT(this.isSingle ? AGAIN : AGAIN_MANY),
    });
  }
  private again() {
    LayGotItm.getMe().TurnOff();
    // Goes through the usual checks again, so missing tickets lead to the purchase window.
    this.spin(this.isSingle);
  }

  // ---- log --------------------------------------------------------------------------------------

  private requestLog(done?: () => void) {
    this.send2svr('2.44', { querytype: LOG, zhuanpantype: this.type }, done);
  }
  private logsCame({ alllogs }: Messages['2.50']) {
    // Stored even during a turn. The drawing waits for end, since the newest entry could reveal
    // the result.
    this.logs = alllogs;
    this.drawLog();
  }
  private showLog() {
    if (!this.isOpen) return;
    const isOwn = ({ name }: Log[number]) => name === LoginDefine.s_LoginRoleStr;
    TipsLotteRec.getMe().open({ self: this.log.filter(isOwn), srv: this.log });
  }
  private get log(): Log {
    return this.logs.find(({ zhuanpantype }) => zhuanpantype === this.type)?.logs ?? [];
  }
  private drawLog() {
    if (!this.isOpen || this.won) return;
    // Only the first entry is displayed. An empty log, or an item that the table doesn't have,
    // gives the invitation to turn instead.
    const [last] = this.log;
    const item = last && CmnTable.GetItemLB(last.itemid);
    this.uiView!.htmlRecord.innerHTML = item
      ? cStr(`${playerName(last.name)}${LT(GOT)} `, '#fff5e3') + cStr(item.name, '#ffd06a')
      : cStr('还没人转过，你来第一下', '#fff5e3');
  }
}

/**
 * Chests are matched to bits by position. With 100 luck and chests at 50 and 100, a state of
 * binary 01 leaves the second to claim, while 11 leaves none.
 */
const hasChest = ({ zhanpantype, luckpoint, luckboxstate }: pbSingleZhuanPanInfo) =>
  luckChests(zhanpantype).some(({ luck }, at) => luckpoint >= luck && !getBit(luckboxstate, at));
