/**
 * The neon market's counter. Stamina calls a customer, who buys or sells at one of three prices, or
 * offers two raw stones. The server decides his reaction and sends the current customer in
 * "31.158".
 */

import { cascade, handler, mainTimer, Tween } from '#engine';
import { ActivityDefine } from '#enmu/hddef';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { DefTimerEndKind } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import {
  Ask,
  COINS,
  type Customer,
  customerOf,
  hoursOfLastDay,
  maxStamina,
  Outcome,
  type Price,
  pricesOf,
  STAMINA,
  staminaPause,
  thingOf,
  Visit,
} from '#logic/entity/market';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, pbSecretMarketLogInfoSingle } from '#netData';
import { daysInMonth } from '#utils/calendar';
import { EconomySrv } from '#utils/EconomySrv';
import { serverNow } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { DAY, HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { MgrSingleActBase } from '../activity/MgrSingleActBase';
import { briefly, GetTimeShowMod } from '../activity/timeLeft';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipItm } from '../item/TipItm';
import { flyHome } from '../quest/rewardFlight';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';
import { smallIconOf } from '../runtime/shop/CoinIcon';
import { silhouette } from '../runtime/silhouette';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayGotNeonRwd } from './LayGotNeonRwd';
import { LayNeonLog } from './LayNeonLog';
import { MgrNeonGifts } from './MgrNeonGifts';
import { PLACE, Visitor } from './Visitor';

/**
 * Mirrors the server's state of the round and turns clicks into "31.160" requests. stateCame
 * stores the round and the current customer, redraws the page and starts his entry or exit;
 * answered only adds words, flights and the reward window, and doesn't change the customer. DrawUI
 * derives what is visible from EventType and can run at any time, while the Visitor holds the
 * figure's animation state. Two timers run beside this, one for the end of the round and one for
 * the next stamina point.
 */
const Text = { rules: 201175, buy: 201184, sell: 201185 } as const;

/** Change type in "2.10" for earned points. */
const POINTS = 4;
const DRINK = 206194;
/** Acceptance rates in percent from which a price is shown as likely or possible. */
const LIKELY = 80;
const POSSIBLE = 50;
const COLOURS = { likely: '#3f9a5c', possible: '#e0862c', bold: '#d0342c', track: '#e4d3b0' };

const FLYING_COINS = 5;
/** The silhouette in the street while there is no customer: a girl with a mushroom hat. */
const PASSER = '104350';
const PASSER_HEIGHT = 300;
const DUSK = { tint: '#1c1048' };
/** Raw stones are higher than other items, so the customer is raised. */
const RAISED = 84;
const FIRST_WORDS_MS = 2000;
const ROWS = { time: 500, gap: 400 };
const THING_MS = 1800;

export class MgrNeonMarket extends MgrSingleActBase<Views['NiHongMiShi']> {
  override readonly MainID = [ActivityDefine.AD_Neon];
  override readonly ButtonID = 0;
  override readonly RdType = 0;

  /**
   * Decides how the next two fields are read: in a deal Parm1 is the customer's id, with raw
   * stones Parm1 and Parm2 are the ids of the two offers.
   */
  private EventType: number = Visit.none;
  private Parm1 = 0;
  private Parm2 = 0;
  private Patience = 0;
  /**
   * In seconds, unlike serverNow, which counts milliseconds.
   */
  private PreResetTime = 0;
  private NowPoint = 0;
  Logs: readonly pbSecretMarketLogInfoSingle[] = [];

  private visitor: Visitor | undefined;
  private readonly requestLock = new RequestLock();
  private readonly Timer = new TimerOfSvr();
  private readonly ResetTimer = new TimerOfSvr();

  constructor() {
    super(view('NiHongMiShi'));
  }

  override MgrInit() {
    super.MgrInit();
    // First page of the tab bar in s_TabMarket's window.
    RTNav.AddNav('TabNeon', 0, this, 'boxContent', GlobalRef.s_TabMarket);
    this.Timer.ListenFun = handler(this, this.RunTime);
    this.ResetTimer.ListenFun = handler(this, this.ResetTime);
  }

  protected override takes(): Takes {
    // The inherited handlers are spread first, so an entry below replaces one with the same key.
    return {
      ...super.takes(),
      '2.2': this.DrawReset,
      '13.40': this.DrawReset,
      '2.10': this.pointsCame,
      // Midnight renews the packs but not the customer.
      '28.29': this.dayBegins,
      '31.158': this.stateCame,
      '31.161': this.answered,
      '31.162': this.UpdataInfo,
    };
  }

  /** Coins earned in this round. */
  get Point(): number {
    return this.NowPoint;
  }
  /**
   * Steps run from 0 to 4; any other number gives an empty text.
   */
  GetRareStr(rarity: number): string {
    return ['普通', '少见', '稀有', '珍品', '孤品'][rarity] ?? '';
  }
  GetStateStr(condition: number): string {
    return ['破损', '陈旧', '尚可', '完好', '如新'][condition] ?? '';
  }

  // ---- server messages --------------------------------------------------------------------------

  private stateCame({ basesvrdata, playerdata }: Messages['31.158']) {
    if (basesvrdata) this.takeRound(basesvrdata, playerdata);
    else this.Timer.EndRun();
    this.drawDailyDots(!!basesvrdata);
    if (!this.isOpen) return;
    // Must be read before enter, which makes the visitor present. Someone still walking off
    // doesn't count as there, so the next customer can enter right behind him.
    const isNew = this.EventType !== Visit.none && !this.visitor!.isThere;
    // He lingers to show his reaction. The callback draws once more when he is out of sight,
    // because the empty street stays hidden until then.
    if (this.EventType === Visit.none) this.visitor!.leaves(handler(this, this.DrawUI));
    // Fills the rows before enter animates them, and sets the figure before it walks in.
    this.DrawUI();
    if (!isNew) return;
    this.enter();
    this.greet();
  }

  private takeRound(
    { beginmonthday, endmonthday }: NonNullable<Messages['31.158']['basesvrdata']>,
    own: Messages['31.158']['playerdata'],
  ) {
    const { jointime = 0 } = own ?? {};
    // Both are days of the month, and a round may end in the next one.
    const monthEnds = endmonthday < beginmonthday ? daysInMonth(jointime) : 0;
    // A round from day 28 to day 3 in a month of 30 days gives 3 + 30 - 28 = 5; from day 10 to day
    // 15 nothing is added and the result is also 5.
    const days = endmonthday + monthEnds - beginmonthday;
    // In seconds: the whole days are counted from jointime, then the hours of the last day are
    // added.
    const end = jointime + DAY * days + HOUR * hoursOfLastDay();
    // Converts to milliseconds. An end that has already passed gives 0, not a negative time.
    this.Timer.StartRun(Math.max(0, end * 1000 - serverNow()));
    // Without a record of the player, each field falls back to its empty value, so nothing of an
    // earlier customer or round remains.
    this.EventType = own?.eventtype ?? Visit.none;
    this.Parm1 = own?.parm1 ?? 0;
    this.Parm2 = own?.parm2 ?? 0;
    this.Patience = own?.patient ?? 0;
    this.PreResetTime = own?.backsptime ?? 0;
    this.NowPoint = own?.gotpoint ?? 0;
    this.Logs = own?.logs ?? [];
  }

  private pointsCame({ changetype, changes }: Messages['2.10']) {
    // The message carries the new total, so it is assigned and not added.
    if (changetype === POINTS && changes.length) this.NowPoint = changes[0]!.itemcount;
  }

  private UpdataInfo({ changetype, parm1 }: Messages['31.162']) {
    // Only change type 0 reports patience; parm1 is then the new value, not the loss.
    if (changetype) return;
    this.Patience = parm1;
    if (!this.isOpen) return;
    if (!parm1) {
      TipMsg.message('出价不合理，客户被吓跑了');
      // With patience at 0 he speaks his last words, not the ordinary refusal.
      this.visitor!.says(refusalOf(customerOf(this.Parm1), true));
    }
    this.DrawUI();
  }

  private answered({ code, querymsg, specialnotice, getitem }: Messages['31.161']) {
    if (code) {
      TipMsg.StrErr('31.161', code);
      return;
    }
    // The answer repeats the request, which tells what was asked and with which parameters.
    const { querytype = 0, parm1 = 0, parm2 = 0 } = querymsg ?? {};
    // Comes before the check for an open page, since packs are bought in a window of their own.
    // parm1 is the pack's id, as sent by the pack's button.
    if (querytype === Ask.pack) {
      EconomySrv.rechargeGoods(parm1);
      return;
    }
    if (!this.isOpen) return;
    // Cancels the delayed greeting of Opened, which would otherwise replace his reaction.
    mainTimer.clear(this, this.greet);
    if (getitem?.itemid) LayGotNeonRwd.getMe().OpenLay([getitem]);
    // New customers greet as soon as they are known, which may be before or after this answer.
    if (querytype === Ask.call) return;
    this.visitor!.says(this.wordsFor(querytype, parm1, parm2, specialnotice));
    if (querytype !== Ask.sell && querytype !== Ask.buy) return;
    // Only a sale by the player moves an item to the customer and coins to the purse. Here parm2
    // is the customer's id, and parm1 is the chosen price.
    if (specialnotice === Outcome.sold) this.handOver(customerOf(parm2)!);
    if (specialnotice === Outcome.notSold || specialnotice === Outcome.notBought)
      this.visitor!.shakes();
  }

  /** Animates the item into the customer's hands and the coins into the purse. */
  private handOver(customer: Customer) {
    const { imgicon, boxVisitor } = this.uiView!;
    const silk = imgicon.localToGlobal({ x: 0, y: 0 });
    // Measured from the place where he comes to rest, raised by 200 to the height of his hands.
    const hands = boxVisitor.localToGlobal({ x: PLACE.counter, y: -200 });
    flyHome(resPath('icon', `${thingOf(customer.itemid)!.icon}.png`), 0, silk, hands);
    const purse = GlobalRef.s_TabMarket.purse;
    // The coins get 200, 280, 360, 440 and 520, so they follow one another. Without a purse on
    // screen none fly.
    for (let at = 0; purse && at < FLYING_COINS; at++)
      flyHome(smallIconOf(ResTypeEm.GetResItemID(COINS)), 200 + at * 80, hands, purse);
  }

  private wordsFor(asked: number, parm1: number, parm2: number, outcome: number): string {
    // For a cut the request's parm1 names the stone chosen; the other requests are matched to a
    // customer by parm2.
    if (asked === Ask.cut) return customerOf(parm1)?.suctext ?? '';
    const customer = customerOf(parm2) ?? stoneSeller();
    if (asked === Ask.leave) return refusalOf(customer, true);
    const hasAgreed = outcome === Outcome.sold || outcome === Outcome.bought;
    // A refusal uses the parting words if no patience is left, so it agrees with what UpdataInfo
    // has him say.
    return hasAgreed ? (customer?.suctext ?? '') : refusalOf(customer, !this.Patience);
  }

  // ---- clocks -----------------------------------------------------------------------------------

  private RunTime(left: number) {
    this.showTime(left);
    // The window's manager closes the market, so the end doesn't depend on a further server
    // message.
    if (left <= 0) GlobalRef.s_TabMarket.end();
  }
  private showTime(left: number) {
    const { str, isShort } = GetTimeShowMod(left);
    // Only this label needs the view. The city icon and the exchange shop get the time even while
    // this page is closed.
    if (this.uiView) Object.assign(this.uiView.labtime, { text: str, state: !isShort });
    GlobalRef.s_HDEntry.SetTimeEnd(DefTimerEndKind.DK_Neon, briefly(left));
    GlobalRef.s_NeonDuiHuan.SetTime(str);
  }

  /** Current stamina and the time until the next point. */
  private DrawReset() {
    if (!this.uiView) return;
    const have = owned(STAMINA);
    this.uiView.labnum.text = `${have}/${maxStamina()}`;
    // With the last point at second 1000, a pause of 600 and the server at second 1200, 400000 ms
    // are left.
    const left = (this.PreResetTime + staminaPause()) * 1000 - serverNow();
    if (have < maxStamina() && left > 0) this.ResetTimer.StartRun(left);
    else {
      // Stamina is full or the point is already due, so an earlier countdown must not go on
      // writing.
      this.ResetTimer.EndRun();
      this.uiView.labresettime.text = '';
    }
  }
  private ResetTime(left: number) {
    const text = TimerOfSvr.FmtDateMs('[hh]:[mm]:[ss]', left, true);
    this.uiView!.labresettime.text = left > 0 ? `${text} 恢复1点` : '';
  }

  private dayBegins() {
    // The open window would still list the packs of the day before.
    MgrNeonGifts.getMe().TurnOff();
    // The stored day no longer matches, so the dots come back, but only during a round.
    this.drawDailyDots(this.Timer.IsWorking);
  }
  /** Shows a red dot for the daily packs until they have been viewed. */
  private drawDailyDots(isRunning: boolean) {
    const isNew = isRunning && !MgrNeonGifts.getMe().wasSeenToday;
    RedDotBinder.STip(this, RedEm.RedEm_NeonGifts, isNew);
    RedDotBinder.STip(this, RedEm.RedEm_Neon, isNew);
    RedDotBinder.STip(this, RedEm.RedEm_NeonTab, isNew);
  }
  /**
   * Shared by the page's button and the plus sign beside the stamina in the window's head. The
   * dots go out here at once; the day itself is stored when the packs window opens.
   */
  OpenGiftRwd() {
    for (const dot of [RedEm.RedEm_NeonGifts, RedEm.RedEm_Neon, RedEm.RedEm_NeonTab])
      RedDotBinder.STip(this, dot, false);
    MgrNeonGifts.getMe().TurnOn();
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const { imgTipGifts, listSell, ListEvent, boxPasser } = this.uiView!;
    // Methods that assert `visitor!` rely on this, which is why message handlers check for an open
    // page first.
    this.visitor = new Visitor(this.uiView!);
    boxPasser.addChild(silhouette(PASSER, PASSER_HEIGHT, DUSK));
    RedDotBinder.DBind(imgTipGifts, RedEm.RedEm_NeonGifts);
    listSell.isFree = false;
    onPick(listSell, handler(this, this.bid));
    ListEvent.selectHandler = handler(this, this.RenderSel);
  }
  /** The window knows whether the market is open; the activity of this page has only the packs. */
  override CanOpen(): boolean {
    return true;
  }
  override Opened() {
    const isThere = this.EventType !== Visit.none;
    super.Opened();
    // A customer who was here before the page opened stands at the counter without walking in.
    // This also resets isLeaving, which DrawUI reads below.
    this.visitor!.place(isThere);
    this.visitor!.hush();
    // Shows the remaining time right away instead of waiting for the next tick.
    this.showTime(this.Timer.cdTime);
    this.DrawUI();
    if (isThere) mainTimer.once(FIRST_WORDS_MS, this, this.greet);
  }
  override Closed() {
    super.Closed();
    mainTimer.clear(this, this.greet);
    this.visitor!.hush();
    this.visitor!.place(false);
    // Makes the next DrawGamble start with the first stone again; RenderSel ignores the -1.
    this.uiView!.ListEvent.selectedIndex = -1;
  }
  private greet() {
    const isStone = this.EventType === Visit.stones;
    // With raw stones the seller's words depend on the stone selected.
    const who = customerOf(isStone ? this.stone : this.Parm1);
    if (who && this.isOpen) this.visitor!.says(who.refreshText);
  }

  DrawUI() {
    if (!this.uiView) return;
    const { btnReveice, boxEvent, boxSell, boxGamble, boxStones, imgInfo } = this.uiView;
    const { boxEmpty, labEmpty, imgWares, boxPasser } = this.uiView;
    const isDeal = this.EventType === Visit.buys || this.EventType === Visit.sells;
    const isStone = this.EventType === Visit.stones;
    this.DrawReset();
    // While he walks off, the deal is already hidden but the passer and the call button are not
    // yet shown, so nobody can be called before he is gone.
    labEmpty.visible = !isDeal && !isStone && !this.visitor!.isLeaving;
    imgWares.visible = boxPasser.visible = btnReveice.visible = labEmpty.visible;
    boxEvent.visible = isDeal || isStone;
    boxSell.visible = imgInfo.visible = isDeal;
    boxGamble.visible = boxStones.visible = isStone;
    boxEmpty.visible = !isDeal && !isStone;
    if (isDeal) this.DrawSell();
    if (isStone) this.DrawGamble();
  }

  /** Plays the entry of a new customer, then shows goods and prices. */
  private enter() {
    const { listSell, boxinfo, box0, box1 } = this.uiView!;
    this.visitor!.comes();
    if (this.EventType === Visit.stones) {
      for (const [i, box] of [box0, box1].entries()) {
        // Puts the box at its final place first. Otherwise the new animation would take a position
        // in mid-flight as its goal, and the box would end up too low.
        Tween.completeAll(box);
        const from = { y: box.y + 90, alpha: 0 };
        // The first stone starts after 100 ms, the second after 500.
        Tween.from(box, from, ROWS.time, { delay: 100 + i * ROWS.gap });
      }
      return;
    }
    cascade(listSell, ROWS);
    Tween.completeAll(boxinfo);
    // Fades in over 450 ms, starting after 400.
    Tween.from(boxinfo, { alpha: 0 }, THING_MS / 4, { delay: ROWS.gap });
  }

  private DrawSell() {
    const customer = customerOf(this.Parm1)!;
    const { icon, name, value, state, price } = thingOf(customer.itemid)!;
    const lay = this.uiView!;
    // The customer buys, so the player sells: wish and button label are worded from opposite
    // sides.
    const isSale = this.EventType === Visit.buys;
    this.visitor!.look(customer.model);
    lay.imgicon.skin = resPath('icon', `${icon}.png`);
    lay.labnpc.text = customer.npc;
    // A first price of 0 coins marks a gift.
    const offers = pricesOf(customer)[0]!.coins ? '想卖给你' : '想送给你';
    lay.labwish.text = isSale ? '想买走它' : offers;
    lay.labPatient.text = `${this.Patience}`;
    lay.labname.text = name;
    lay.labname.color = lay.labrarity.color = QualityDefine.getQuaColor(value);
    lay.labrarity.text = this.GetRareStr(value);
    lay.labstate.text = this.GetStateStr(state);
    lay.labstate.color = QualityDefine.getQuaColor(state);
    lay.labprice.text = StrUtils.ShowCoinStr(price);
    lay.listSell.array = pricesOf(customer).map((one) =>
      rowOf(one, LT(isSale ? Text.sell : Text.buy)),
    );
  }

  private DrawGamble() {
    const { ListEvent } = this.uiView!;
    // Both ids point to rows of the customer table, whose first price is what the stone costs.
    ListEvent.array = [this.Parm1, this.Parm2].map((id) => {
      const stone = customerOf(id)!;
      return {
        imgicon: `ui/mishi/yuanshi${stone.value ? 2 : 1}.png`,
        price: pricesOf(stone)[0]!.coins,
      };
    });
    // Keeps the player's choice when a message causes a redraw.
    if (ListEvent.selectedIndex < 0) ListEvent.selectedIndex = 0;
    // Needed when the selection was already set and its handler therefore has no reason to run.
    this.drawStone();
  }
  private get stone(): number {
    // Any index other than 1, including -1 for no selection, means the first stone.
    return this.uiView!.ListEvent.selectedIndex === 1 ? this.Parm2 : this.Parm1;
  }
  private drawStone() {
    const stone = customerOf(this.stone);
    if (!stone) return;
    this.visitor!.look(stone.model, RAISED);
    this.uiView!.labCut.text = `${pricesOf(stone)[0]!.coins}`;
  }
  private RenderSel(at: number) {
    if (at < 0 || this.EventType !== Visit.stones) return;
    this.drawStone();
    // During the redraw for a new customer he isn't there yet; stateCame greets after his entry
    // instead.
    if (this.visitor!.isThere) this.greet();
  }

  // ---- clicks -----------------------------------------------------------------------------------

  /** Sends a request unless another is pending. */
  ask(querytype: number, parm1 = 0) {
    // A request made while the lock is held is dropped, not queued, so a double click sends one.
    if (this.requestLock.acquire()) this.send2svr('31.160', { querytype, parm1 });
  }
  private call() {
    // Without stamina no request is sent; the details of an item open instead.
    if (!owned(STAMINA)) TipItm.getMe().openId(DRINK);
    else this.ask(Ask.call);
  }
  private bid(option: number) {
    // Visit names the customer's side and Ask the player's, so his buying is answered with
    // selling.
    this.ask(this.EventType === Visit.buys ? Ask.sell : Ask.buy, option);
  }

  protected override taps(): Taps<'NiHongMiShi'> {
    return {
      btntip: () => PanelIntro.getMe().showDesc(Text.rules),
      btnbuy: this.OpenGiftRwd,
      btnbag: () => GlobalRef.s_NeonBag.TurnOn(),
      btnrank: () => GlobalRef.s_NeonRank.TurnOn(),
      btnlog: () => LayNeonLog.getMe().OpenLay(this.Logs),
      btnReveice: this.call,
      btnSure: () => this.ask(Ask.cut, this.stone),
      // Needs no id, unlike the cut, which has to say which of the two stones is meant.
      btnCancel: () => this.ask(Ask.leave),
      btnSendOff: () => this.ask(Ask.leave),
    };
  }
}

/** Speaks for customers whom the server doesn't name, as when their stones are left uncut. */
const stoneSeller = () => GetLB('shijian_cp').where({ type: Visit.stones })[0];

/** After "|" follow the customer's last words before he leaves. */
function refusalOf(who: Customer | undefined, isOver: boolean): string {
  // "No.|Goodbye." gives "No." while he stays and "Goodbye." at the end. Without "|" the same text
  // serves both, and an unknown customer gives an empty one.
  const [no = '', bye = no] = who?.failtext.split('|') ?? [];
  return isOver ? bye : no;
}

function rowOf({ coins, chance, patience }: Price, label: string) {
  // The limits belong to the better step: 80 is likely, 79 and 50 are possible, 49 is bold.
  const likely = chance >= POSSIBLE ? COLOURS.possible : COLOURS.bold;
  const colour = chance >= LIKELY ? COLOURS.likely : likely;
  // The ring takes a share of 1, so 85 percent becomes 0.85. Patience is shown as a loss: 2
  // appears as "-2".
  return {
    num: coins,
    track: { colour: COLOURS.track, value: 1 },
    ring: { colour, value: chance / 100 },
    prob: { text: `${chance}%`, color: colour },
    patience: `${-patience}`,
    labtype: { label },
  };
}
