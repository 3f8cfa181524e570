/**
 * Page of all funds: two for holders of a month card, with daily payouts, followed by those that
 * depend on the player's progress.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { GlobalData } from '#logic/data/GlobalData';
import { dailyCards } from '#logic/entity/dailyCards';
import { discountCycle, isCheap, opensWith } from '#logic/entity/funds';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stMonthFundData, stMonthFundPrize, stMonthFundSync, stMonthFundVer } from '#netData';
import { getBit } from '#utils/bits';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { funds } from './funds';
import type { FundDay } from './RTJiJinCell';

/**
 * Runs the window with all fund tabs and draws the first two funds itself, while later tabs are
 * handed to `s_FoundMgr`. Sync messages fill the rounds, the purchases and the start of sales, and
 * `refresh` then updates page and dots from them. Opening stores the wanted tab in `openType`;
 * `Opened` selects it, and `OnSelTab` decides who draws it. Taking a reward only sends a request,
 * and its day is marked as taken when `answered` gets the success code.
 */
type FundRow = Row<'yuekajijin_cp'>;

/** Funds of the first tabs, with their dots. */
const FUNDS = [
  { type: 3, dot: RedEm.RedEM_FULI_TZTH },
  { type: 4, dot: RedEm.RedEM_FULI_TZHH },
];

/** Refusals of "28.89" by result code. Others have a common message. */
const REFUSALS = [101744, 101745, 101746, 100954, 100970];
/**
 * Lies just past the last index of `REFUSALS` (0 to 4), so success never finds a refusal text.
 */
const DONE = 5;
const RULES = 270402;
const BOUGHT = 100259;
const DISCOUNT = 100911;
const NTH = 100297;
const DAYS = 100327;

export class MgrJiJinFanLi extends MgrCmn<Views['jijin1']> {
  override leavesOthers = true;
  /**
   * Keyed by round as well as type, so a purchase from an earlier round isn't mistaken for one in
   * the current round.
   */
  private readonly bought = new Entries<stMonthFundData>('type', 'ver');
  private readonly rounds = new Entries<stMonthFundVer>('type');
  /** Start of the current sales, in seconds. */
  private salesStart = 0;
  /** Tab to select on opening. */
  private openType = 0;
  /** Funds that aren't bought have a dot until the player has looked once. */
  private isNew = true;
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

  constructor() {
    super(view('jijin1'));
  }
  override MgrInit() {
    RTNav.AddNav('tabRecharge', 'indulgence', this, 'boxRecharge', GlobalRef.s_RechargeMgr);
  }

  protected override takes(): Takes {
    return {
      '28.90': this.OnSyncMounthCardJJ,
      '28.89': this.answered,
      '13.55': this.refresh,
      '28.29': this.dayEnds,
      UIE_PLevChanged: this.ChkRD,
      UIE_ConInited: this.ChkRD,
    };
  }
  private OnSyncMounthCardJJ({ infos, infosver, ntime }: stMonthFundSync) {
    this.rounds.replace(infosver);
    this.bought.replace(infos);
    // An `ntime` of 0 keeps the start that is already known.
    this.salesStart = ntime || this.salesStart;
    this.refresh();
  }
  private answered({ type, ver, order, errcode }: stMonthFundPrize) {
    if (REFUSALS[errcode]) TipMsg.messageLocal(REFUSALS[errcode]);
    if (errcode !== DONE) return;
    const fund = this.bought.get(type, ver);
    // Each day is one bit, numbered by the row's `sort`. If `getdays` is 2 (day 1 taken) and
    // `order` is 3, then 2 | 8 gives 10: days 1 and 3. A shift count wraps at 32, so orders must
    // stay below that.
    if (fund) this.bought.update([{ ...fund, getdays: fund.getdays | (1 << order) }]);
    this.refresh();
  }
  /**
   * The dots are updated even while the window is closed; the page is drawn only when it is open.
   */
  private refresh() {
    if (this.isOpen) this.draw();
    this.ChkRD();
  }

  // ---- funds ------------------------------------------------------------------------------------

  /** Rewards of the current round. The first row also has the data of the whole fund. */
  private rowsOf(fund: number): FundRow[] {
    return GetLB('yuekajijin_cp').where({ type: fund, round: this.roundOf(fund) });
  }
  private roundOf(fund: number): number {
    // Round 1 applies until the server has named another, so the page has rows to show before the
    // first sync.
    return this.rounds.get(fund)?.ver ?? 1;
  }
  private boughtOf(fund: number): stMonthFundData | undefined {
    return this.bought.get(fund, this.roundOf(fund));
  }
  private canTake({ type, sort }: FundRow): boolean {
    const bought = this.boughtOf(type);
    // With `days` at 3, rows 1 to 3 can be taken unless their bit is set, and row 4 has to wait.
    return !!bought && sort <= bought.days && !getBit(bought.getdays, sort);
  }
  private isCheap(row: FundRow): boolean {
    // Calls the imported function of the same name, not this method.
    return isCheap(row, GlobalData.data.SvrOpenDay);
  }
  /**
   * Gives the id of the goods, not an amount: `EconomySrv` turns it into a label in `draw` and
   * into a purchase in `buy`.
   */
  private priceOf(row: FundRow): number {
    return this.isCheap(row) ? row.disStep : row.chargeStep;
  }

  ChkRD() {
    if (!GlobalRef.s_RechargeMgr.jiJinCanOpen()) return;
    const hasCard = dailyCards.hasMonthCard;
    const lit = FUNDS.map(({ type, dot }) => {
      // A bought fund lights its dot while a reward waits. One not bought lights it only until the
      // first look. Without a month card neither does.
      const waits = this.boughtOf(type)
        ? this.rowsOf(type).some((row) => this.canTake(row))
        : this.isNew;
      RedDotBinder.STip(this, dot, hasCard && waits);
      return hasCard && waits;
    });
    // These two dots are shared by both funds, so they are set once after the loop; setting them
    // per fund would let the second overwrite the first.
    for (const dot of [RedEm.RedEm_Jijin2, RedEm.RedEm_CZ_MAIN]) {
      RedDotBinder.STip(this, dot, lit.includes(true));
    }
    GlobalRef.s_FoundMgr.ChkRD();
  }

  // ---- page -------------------------------------------------------------------------------------

  openByType(tab: number) {
    this.openType = tab;
    // When the window is already open, the tab is switched here rather than left to `Opened`.
    if (this.isOpen) this.uiView!.tabChange.selectedIndex = tab;
    this.TurnOn();
  }

  /** Opens one of the funds that depend on progress: "fund0" is the first. */
  openFund(tag: string) {
    // The own funds take the first two tabs, so "fund2" becomes tab 2 + 2 = 4.
    this.openByType(FUNDS.length + Number(tag.slice('fund'.length)));
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabChange.selectHandler = handler(this, this.OnSelTab);
    onPick(lay.listRwd, handler(this, this.take));
    BindLSTip(lay.listRwd, lay.imgArr);
    this.clock.ListenFun = handler(this, this.showTime);
    const dots = [
      ...[RedEm.RedEM_FULI_TZTH, RedEm.RedEM_FULI_TZHH, RedEm.RedEM_FULI_CZ1],
      ...[RedEm.RedEM_FULI_CZ3, RedEm.RedEM_FULI_CZ4, RedEm.RedEM_FULI_CZ5],
    ];
    // Paired with `dots` by position, so both lists must keep the same order and length.
    const marks = [lay.thTip, lay.hhTip, lay.Tip1, lay.Tip2, lay.Tip3, lay.Tip4];
    marks.forEach((mark, at) => {
      RedDotBinder.DBind(mark, dots[at]);
    });
  }
  /** A fund that is over leaves the bar, but not while the player is looking at it. */
  override drawLocks() {
    const { tabChange } = this.uiView!;
    for (const [at, type] of funds.types.entries()) {
      const index = FUNDS.length + at;
      // Counting the selected tab as offered keeps it in the bar when its last reward has just
      // been taken. It can go once another tab is selected.
      const isOffered = !funds.isOver(type) || tabChange.selectedIndex === index;
      tabChange.items[index]!.visible = isOffered && GlobalRef.s_FOpen.FunOK(opensWith(type));
    }
    tabChange.refreshLabel();
  }
  override Opened() {
    // Must come before `refresh`, whose `ChkRD` then already puts out the dots for funds not
    // bought.
    this.isNew = false;
    this.uiView!.tabChange.selectedIndex = this.openType;
    this.refresh();
  }
  override Closed() {
    this.openType = 0;
    // Deselecting makes the next assignment in `Opened` a real change, even for the same tab.
    // `OnSelTab` ignores the -1.
    this.uiView!.tabChange.selectedIndex = -1;
    this.clock.EndRun();
  }

  private OnSelTab(index: number) {
    if (index < 0) return;
    const { boxSign, boxjijin } = this.uiView!;
    const isOwn = index < FUNDS.length;
    boxSign.visible = isOwn;
    boxjijin.visible = !isOwn;
    if (isOwn) {
      // The progress fund's page is closed before an own fund is drawn, as both use the same
      // window.
      GlobalRef.s_FoundMgr.TurnOff(this);
      this.draw();
    } else if (GlobalRef.s_FOpen.FunOK(FunctionID.FID_Jijin)) {
      GlobalRef.s_FoundMgr.openTag(`fund${index - FUNDS.length}`);
    }
  }

  private get shown(): FundRow[] {
    const fund = FUNDS[this.uiView!.tabChange.selectedIndex];
    // Empty for the tabs of progress funds and when nothing is selected, which makes `draw` stop
    // early.
    return fund ? this.rowsOf(fund.type) : [];
  }
  private draw() {
    const rows = this.shown;
    const [first] = rows;
    if (!first) return;
    const lay = this.uiView!;
    const isBought = !!this.boughtOf(first.type);
    const hasCard = dailyCards.hasMonthCard;
    const isCheap = !isBought && this.isCheap(first);
    lay.imgTop.skin = `ui/bgs/${first.imgBack}`;
    lay.totalValue.text = `${first.total}`;
    lay.buyGet.text = `${first.immediately}`;
    lay.imgNum.text = first.ratelmg;
    lay.boxAct.visible = hasCard;
    lay.boxGo.visible = !hasCard;
    lay.btnBuy.disabled = isBought;
    // Without a month card the button looks gray but still reacts, so that `buy` can explain and
    // lead to the cards.
    lay.btnBuy.gray = isBought || !hasCard;
    lay.btnBuy.label = isBought ? LT(BOUGHT) : EconomySrv.priceOf(this.priceOf(first));
    lay.imgBubble.visible = isCheap;
    lay.labTimeMaster.text = isCheap ? LT(DISCOUNT) : '距下次优惠';
    const days = isCheap ? first.disTime : discountCycle();
    // Days are converted to seconds, reduced by the time since sales began, then given to the
    // clock in ms. With 3 days of discount and 1 day passed, 2 days remain, or 172,800 * 1000 ms.
    this.clock.StartRun(1000 * (days * DAY - (GlobalData.data.SvrSecs - this.salesStart)));
    lay.listRwd.array = rows.map((row) => this.dayOf(row));
  }
  private dayOf(row: FundRow): FundDay {
    const bought = this.boughtOf(row.type);
    return {
      day: `${LT(NTH)}${row.sort}${LT(DAYS)}`,
      item: thingsOf(row.reward)[0]!,
      hasGet: !!bought && getBit(bought.getdays, row.sort),
      canGet: this.canTake(row),
      hasbuy: !!bought,
    };
  }
  private showTime(_left: number, text: string) {
    this.uiView!.labTime.text = text;
  }

  protected override taps(): Taps<'jijin1'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      boxGo: this.toCards,
      btnBuy: this.buy,
    };
  }
  private take(at: number) {
    // `draw` fills the list from `shown` without filtering, so a position in the list is also an
    // index here.
    const { type, round: ver, sort: order } = this.shown[at]!;
    this.send2svr('28.89', { type, ver, order });
  }
  private buy() {
    if (dailyCards.hasMonthCard) {
      // The goods are chosen at the click, so a discount that ended since the last draw no longer
      // applies.
      EconomySrv.rechargeGoods(this.priceOf(this.shown[0]!));
      return;
    }
    TipMsg.message('先激活月卡，再来种基金');
    this.toCards();
  }
  private toCards() {
    GlobalRef.s_FuLi_Sign.openTag('moncard');
  }
}
