/**
 * The summoning hall for one, ten or a hundred summons. It also receives the results of all other
 * random draws; `results.ts` decides how they are shown.
 */

import { classOf } from '#classes';
import { setButtonCD } from '#customUI/setButtonCD';
import { ColorFilter, type Handler, handler, loader, mainTimer, storage } from '#engine';
import { Failure } from '#enmu/cmn/Failure';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { SrvSaveDefine, TimerCountType } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { EntityItem } from '#logic/entity/EntityItem';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import {
  FRIENDS,
  GIFT,
  HUNDRED,
  itemCost,
  kindOf,
  ONE,
  POINTS,
  PREMIUM,
  TEN,
} from '#logic/entity/summons';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import type { Messages, pbChoukaData } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayGotItm } from '../item/LayGotItm';
import { MgrCmn } from '../MgrCmn';
import { MessageBoxNext } from '../msgBox/MessageBoxNext';
import { RTNav } from '../runtime/runtime/RTNav';
import { SelectTips } from '../tips/SelectTips';
import { TipMsg } from '../tips/TipMsg';
import { agreeToSummons, Booth } from './Booth';
import { Counters } from './Counters';
import { read } from './drawn';
import { PaperStage } from './PaperStage';
import { payment } from './payment';
import { showResult } from './results';
import { SumAniPanel } from './SumAniPanel';
import { hasTenOrders } from './tickets';

const PAGE = 0;
/** Types by tab; the second tab is unused. */
const KINDS = [FRIENDS, 1, PREMIUM];
const FRIENDS_TAB = 0;
const PREMIUM_TAB = 2;
/** Tabs of the links 1 to 3. */
const TABS_OF_LINKS: Record<number, number> = { 1: FRIENDS_TAB, 2: PREMIUM_TAB, 3: PREMIUM_TAB };

const ENOUGH = '#fff5e3';
const TOO_FEW = '#ff7373';

/** Minimum level for skipping animations. */
const SKIP_LEVEL = 10;
const SKIPS = 'skipSummon';
const SACRIFICE_VIP = 5;
const CRAZY_VIP = 10;

const MELT_OTHERS = 100759;

/** The hostess, and the silhouettes behind the paper. */
const HOSTESS = 50003;
const HOSTESS_HEIGHT = 640;
const SHADOW_MS = 4000;
/**
 * A colour matrix with five values per row: red, green and blue become the constants 110, 30 and
 * 24, while alpha is kept. Any portrait thus turns into a flat dark red shape.
 */
const SHADOW = [new ColorFilter([0, 0, 0, 0, 110, 0, 0, 0, 0, 30, 0, 0, 0, 0, 24, 0, 0, 0, 1, 0])];
const WORDS_MS = 1000;
const LOCK_MS = 800;
/** Interval for checking whether the connection is idle. */
const IDLE_CHECK_MS = 200;

/** Players who summon before completing this task are counted in the statistics. */
const FIRST_TASK = 1001;
const FIRST_SUMMON = 23;

const FAKE_TIMES = 'fakeSumTime';
const MOST_FAKE = 821;

/**
 * A tap goes through `booth`, which asks for the summon; the reply arrives in `OnSummonRet`, which
 * hands it to `showResult`. Counters arrive separately and are kept in `counters`. Whatever
 * changes them calls `refreshPanel` for the page and `ChkRD` for the red dots. Messages arrive
 * whether or not the hall is open, so handlers must not assume that the view exists.
 */
export class MgrMainSummon extends MgrCmn<Views['zhaohuan']> {
  override readonly opensWith = FunctionID.FID_Chouka;
  readonly counters = new Counters();
  private readonly booth = new Booth(this);
  private readonly stage = new PaperStage(this);
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hour]:[mm]:[ss]');
  /** Premium summons since the last gift. */
  private RecruitPoint = 0;
  /** Whether the next result belongs to a summon for points. */
  private isFromPoints = false;
  /**
   * Tab requested by a link, or -1 for none, in which case the hall opens on the premium tab.
   */
  private m_OpenIdx = -1;
  /**
   * Running count of silhouettes. It isn't reset on closing, so the next opening continues the
   * series.
   */
  private shadow = 0;
  /**
   * What was available when the player last looked. The city's red dot only shows what is new
   * since.
   */
  private seen: readonly boolean[] = [];
  /** End of the day on which he looked. */
  private dayEnd = 0;

  constructor() {
    super(view('zhaohuan'));
  }

  // ---- messages ---------------------------------------------------------------------------------

  override MgrInit() {
    RTNav.AddNav('tabNav1', PAGE, this, 'boxContent', GlobalRef.s_SunmmonTab);
    this.timer.ListenFun = handler(this, this.RunTimer);
  }

  protected override takes(): Takes {
    return {
      '3.64': this.OnSync,
      '2.12': this.enter,
      // No result will arrive for a request from before the reconnect.
      '2.47': () => this.setJifenFlag(false),
      '28.29': this.beginDay,
      GoResetLogin: this.playerLeaves,
      itemCmdUpdateBagItem: this.OnThingsChange,
      UIE_URes: this.OnThingsChange,
      UIE_MainPlayerAttChange: this.ChkRD,
    };
  }
  protected override results(): Results {
    return { '3.63': this.OnSummonRet, '28.173': this.tookGift };
  }

  /**
   * The counters come first, since both the page and the dots are computed from them.
   */
  private OnSync(data: pbChoukaData) {
    this.counters.sync(data);
    this.refreshPanel();
    this.ChkRD();
  }
  private enter({ gaojichoukacount }: Messages['2.12']) {
    this.countGift(gaojichoukacount);
    // After a mere reconnect, `seen` is still valid.
    if (this.dayEnd !== TimerOfSvr.GetNextDayTime()) this.beginDay();
  }
  /**
   * Zero matches no end of a day, so the next `enter` begins a new day and what is available
   * counts as new again.
   */
  private playerLeaves() {
    this.dayEnd = 0;
  }
  private beginDay() {
    this.dayEnd = TimerOfSvr.GetNextDayTime();
    this.seen = [];
    this.ChkRD();
  }
  /** Refusals include the counter too, except internal errors. */
  private tookGift({ dwRet, nParam1 }: OperResult) {
    if (dwRet !== Failure.FAULT) this.countGift(Number(nParam1));
  }
  /**
   * The count from the server replaces the local one that `countPremium` has raised. A missing
   * count or NaN becomes 0.
   */
  private countGift(count: number) {
    this.RecruitPoint = count || 0;
    this.refreshPanel();
  }
  /**
   * Deferred, so that a burst of bag updates need not redraw the page and the dots for every
   * single message.
   */
  private OnThingsChange() {
    mainTimer.callLater(this, this.refreshPanel);
    mainTimer.callLater(this, this.ChkRD);
  }

  /**
   * Results of other draws arrive here too, even before the hall has ever been opened, hence the
   * check for the view.
   */
  private OnSummonRet(result: OperResult) {
    const { type, count } = read(result);
    if (this.uiView) this.uiView.btnCrazy.disabled = false;
    if (!result.dwRet) {
      // Only successful premium summons count towards the gift; a refusal has a nonzero `dwRet`
      // and skips this block.
      if (type === PREMIUM) this.countPremium(count);
      showResult(result, {
        isForPoints: this.isFromPoints,
        sacrifices: this.AutoMelt,
        points: this.ChouKaJiFen,
      });
    }
    // Cleared after `showResult` has been given it, and after a refusal too, so that it applies to
    // one result only.
    this.isFromPoints = false;
    this.refreshPanel();
  }

  /**
   * Offers to make room for a number of heroes: by sacrificing common ones automatically, or by
   * melting others. Points bring no common ones.
   */
  offerRoom(count: number, type = PREMIUM) {
    // Places lacking: with 95 heroes, 10 more to come and room for 100, 95 + 10 - 100 = 5.
    const missing = EntityCardMgr.getMe().Cards.length + count - GlobalData.data.BagSize;
    const { s_CardBagMgr: store, s_CardBack: sacrifice } = GlobalRef;
    // Automatic sacrifice is offered only where accepting it has an effect: `melt` ticks a box of
    // the hall, so the hall must be open, the player entitled to it and the box not yet ticked.
    const canMelt = type !== POINTS && this.isOpen && this.mayMelt && !this.AutoMelt;
    const [advice, label] = canMelt
      ? ['也可以自动献祭：三星及以下的新伙伴直接回家。', '自动献祭']
      : ['也可以请几位伙伴回家歇歇。', LT(MELT_OTHERS)];
    const melt = () => {
      this.uiView!.checkBack.selected = true;
    };
    // Without permission to let heroes go there is no second action; `help` is then null and its
    // line of advice is left out.
    const others = sacrifice.canLetGo ? handler(sacrifice, sacrifice.TurnOn) : null;
    const help = canMelt ? handler(null, melt) : others;
    const lines = [`还差${missing}个位置，扩充一些吧。`, ...(help ? [advice] : [])];
    MessageBoxNext.showMsg(
      lines.map((line) => cStr(line, '#151515', 24)).join('<br/>'),
      null,
      handler(store, store.QueryBuyStore),
      help,
      'center',
      ['扩充位置', label],
    );
  }

  /**
   * The gift count is raised at once, without waiting for the server. The stored total is kept
   * only on platforms with `showPR`.
   */
  private countPremium(count: number) {
    this.RecruitPoint += count;
    if (!PlatformInterface.getMe().showPR) return;
    storage.setItem(FAKE_TIMES, this.fakeTimes + count);
  }
  /**
   * A missing entry reads as null and becomes 0, as does text that isn't a number.
   */
  private get fakeTimes(): number {
    return Number(storage.getItem(FAKE_TIMES)) || 0;
  }

  // ---- for other features -----------------------------------------------------------------------

  get View() {
    return this.uiView;
  }
  get againInfo() {
    return this.booth.last;
  }
  set againInfo(asked) {
    this.booth.last = asked;
  }
  get ChouKaJiFen(): number {
    return this.counters.points;
  }
  get CanSummon(): boolean {
    return this.counters.canUsePoints;
  }
  get vipLev(): number {
    return this.counters.vipForPoints;
  }
  get canSkip(): boolean {
    return GlobalData.MyLev() >= SKIP_LEVEL;
  }
  /** Whether the player has turned animations off. */
  get skips(): boolean {
    return this.canSkip && storage.getItem(SKIPS) === '1';
  }
  GetLeftFreeCnt(kind: number): number {
    return this.counters.freeLeft(kind);
  }
  readonly ChangeJump = agreeToSummons;
  setJifenFlag(flag: boolean) {
    this.isFromPoints = flag;
  }

  /** Whether common heroes are sacrificed automatically. */
  get AutoMelt(): boolean {
    // While the hall is open the box decides, because its state is saved only in `Closed`.
    // Otherwise the saved value applies. Players who aren't entitled get false, whatever has been
    // saved.
    if (!this.mayMelt) return false;
    if (this.isOpen) return this.uiView!.checkBack.selected;
    return !!GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.AUTO_SELL);
  }
  private get mayMelt(): boolean {
    return GlobalRef.s_FOpen.FunOK(FunctionID.FID_AutoSaf) || GlobalData.VipLev >= SACRIFICE_VIP;
  }

  // ---- opening and closing ----------------------------------------------------------------------

  OpenByIdx(link: number) {
    // Unknown links lead to the premium tab. The index is also stored, because `Opened` applies it
    // when the hall has yet to open.
    this.m_OpenIdx = TABS_OF_LINKS[link] ?? PREMIUM_TAB;
    if (this.isOpen) this.uiView!.tabSummon.selectedIndex = this.m_OpenIdx;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    this.bindDots(lay);
    GlobalRef.s_HundredGift.ChangeRd();
    lay.boxModel.addChild(FeatureUtils.getFigure(HOSTESS, HOSTESS_HEIGHT));
    lay.imgShadow.filters = SHADOW;
    // The tab is hidden and not removed, so that premium keeps index 2, as `KINDS` and
    // `TABS_OF_LINKS` expect.
    lay.tabSummon.items[1]!.visible = false;
    lay.tabSummon.refreshLabel();
    lay.tabSummon.selectHandler = handler(this, this.showTab);
    lay.checkSkip.selected = storage.getItem(SKIPS) === '1';
    lay.checkSkip.on('change', this, this.LocakChangeSkip);
    lay.checkCrazy.on('change', this, this.drawCosts);
    lay.htmlDesc2.text = LT(101995);
    lay.TermLab.text = LT(200489, [GIFT.price]);
  }

  private bindDots(lay: Views['zhaohuan']) {
    const dots = [
      [lay.imgTipInter, RedEm.RedEm_ZH2],
      [lay.imgTipFree, RedEm.RedEm_HighSummon],
      [lay.imgtipten, RedEm.RedEm_HighSummonTen],
      [lay.imgtipbase, RedEm.RedEm_BaseSummon],
      [lay.imgtipbaseten, RedEm.RedEm_BaseSummonTen],
      [lay.imgTipBase, RedEm.RedEm_ZH6],
      [lay.imgTipAdv, RedEm.RedEm_ZH3],
      [lay.imgTipFriend, RedEm.RedEm_ZH7],
      [lay.imgTipHades, RedEm.RedEm_HundredGift],
    ] as const;
    for (const [marker, dot] of dots) RedDotBinder.DBind(marker, dot);
  }

  private LocakChangeSkip() {
    storage.setItem(SKIPS, this.uiView!.checkSkip.selected ? '1' : '0');
  }

  override Opened() {
    const lay = this.uiView!;
    this.stage.end();
    lay.checkBack.selected = !!GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.AUTO_SELL);
    lay.btn1.disabled = lay.btn10.disabled = lay.btnCrazy.disabled = false;
    const canPay = PlatformInterface.getMe().canPay();
    lay.btnIntergral.visible = canPay;
    lay.btnHades.visible = canPay;
    // `Closed` has set the index to -1, so this is a change even for the same tab, and `showTab`
    // draws the page.
    lay.tabSummon.selectedIndex = this.m_OpenIdx < 0 ? PREMIUM_TAB : this.m_OpenIdx;
    // The loop first fires after its interval of four seconds, so the first silhouette is set
    // directly.
    this.nextShadow();
    mainTimer.loop(SHADOW_MS, this, this.nextShadow);
    mainTimer.loop(IDLE_CHECK_MS, this, this.prepareResults);
  }
  /** Preloads the results once the hall is complete, so that they delay neither it nor the next page. */
  private prepareResults() {
    // Tried every 200 ms until the loader is idle; then the check removes itself, so it prepares
    // the results once per opening.
    if (loader.isBusy) return;
    mainTimer.clear(this, this.prepareResults);
    SumAniPanel.getMe().prepare();
    LayGotItm.getMe().prepare();
  }

  override drawLocks() {
    const lay = this.uiView!;
    lay.checkSkip.visible = this.canSkip;
    lay.checkBack.visible = this.mayMelt;
    // The box for a hundred summons belongs to the premium tab, so this must run again whenever
    // the tab changes, as `showTab` does.
    lay.checkCrazy.visible = this.isPremium && this.mayGoCrazy;
  }
  private get mayGoCrazy(): boolean {
    return GlobalRef.s_FOpen.FunOK(FunctionID.FID_CRAZYSUMMON) || GlobalData.VipLev >= CRAZY_VIP;
  }

  override Closed() {
    const lay = this.uiView!;
    this.m_OpenIdx = -1;
    this.stage.end();
    this.timer.EndRun();
    // Stops the silhouettes, the idle check and the pending words, all of which would otherwise
    // work on a closed page.
    mainTimer.clearAll(this);
    lay.imgWords.visible = lay.checkCrazy.selected = false;
    // Leaves no tab selected, so that the next opening triggers `showTab` again. The call caused
    // by -1 itself returns at once.
    lay.tabSummon.selectedIndex = -1;
    GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.AUTO_SELL, lay.checkBack.selected ? 1 : 0);
  }

  /** Shows the next silhouette behind the paper. */
  private nextShadow() {
    const best = GetLB('zhjiangliyulan_cp').where({ type: POINTS });
    // Walks through the rows in a circle: with three rows the indices are 0, 1, 2, 0. The table
    // must have at least one row for points.
    const { id } = best[this.shadow++ % best.length]!;
    // Portraits are named after the last four digits: 51234 gives `1234.png`. Leading zeros are
    // lost, so 50003 gives `3.png`.
    this.uiView!.imgShadow.skin = `ui/portraits/${id % 10000}.png`;
  }

  // ---- the page ---------------------------------------------------------------------------------

  private get kind(): number {
    // With no tab selected, the lookup at -1 finds nothing and premium is assumed.
    return KINDS[this.uiView!.tabSummon.selectedIndex] ?? PREMIUM;
  }
  private get isPremium(): boolean {
    return this.kind === PREMIUM;
  }

  private showTab(index: number) {
    if (index < 0) return;
    const lay = this.uiView!;
    // Unticked on each change of tab, so that the price of a hundred doesn't carry over to the
    // friends' tab, where the box is hidden.
    lay.checkCrazy.selected = false;
    // Cancels words still pending from the previous tab; they would otherwise appear on a page
    // where the hostess doesn't speak.
    mainTimer.clear(this, this.say);
    lay.imgWords.visible = false;
    if (this.isPremium) mainTimer.once(WORDS_MS, this, this.say);
    this.drawLocks();
    this.refreshPanel();
    this.ChkRD();
  }
  /** The hostess is silent during tutorials. */
  private say() {
    this.uiView!.imgWords.visible = !GlobalRef.s_YinDao.isLeading;
  }

  refreshPanel() {
    // Called by messages at any time; while the hall is closed there is nothing to draw, and the
    // next opening draws everything through `showTab`.
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const { counters, isPremium, RecruitPoint: count } = this;
    lay.GiftBox.visible = isPremium;
    lay.PlanLab.text = `(${count}/${GIFT.price})`;
    lay.PlanLab.color = count >= GIFT.price ? ENOUGH : TOO_FEW;
    lay.GiftTip.visible = count >= GIFT.price;
    lay.labProcess.text = `${counters.points}积分`;
    // Capped at a full bar: 1200 points at a price of 1000 give 1, not 1.2. The label beside it
    // still shows all points.
    lay.imgPro.value = Math.min(1, counters.points / counters.pointsPrice);
    lay.boxCheat.visible = isPremium;
    lay.labLev.text = `${counters.untilBest(PREMIUM)}`;
    const counted = counters.of(PREMIUM);
    // Hidden until a premium summon has been counted. The text below is built regardless, but
    // isn't seen in that case.
    lay.boxTip.visible = isPremium && !!counted?.totalins;
    const unlucky = counted?.instime ? `，连着${counted.instime}次没出五星` : '';
    lay.labTip.text = `已召唤${counted?.totalins}次${unlucky}`;
    lay.imgfake.visible = isPremium && PlatformInterface.getMe().showPR;
    lay.labFakeTime.text = `${this.fakeTimes}/${GlobalID.getVal(MOST_FAKE)}`;
    this.drawCosts();
    this.uiView!.headbox.purse = this.token;
  }

  /**
   * Also runs by itself when the box for a hundred is toggled, which swaps the button for ten with
   * the one for a hundred and changes the second price.
   */
  private drawCosts() {
    const lay = this.uiView!;
    const kind = kindOf(this.kind)!;
    const isCrazy = lay.checkCrazy.selected;
    const isFree = this.GetLeftFreeCnt(kind.type) > 0;
    lay.btnCrazy.visible = isCrazy;
    lay.btn10.visible = !isCrazy;
    lay.btn1.isFree = lay.labFree.visible = isFree;
    lay.boxCost1.visible = !isFree;
    this.drawCost(lay.imgWealth1, lay.labWealth1, 1);
    this.drawCost(lay.imgWealth10, lay.labWealth10, isCrazy ? 100 : 10);
    // The countdown runs only while no free summon is left and one is due; otherwise the timer is
    // stopped, so that it can't write an outdated time.
    const wait = this.counters.untilFree(kind.type);
    lay.boxTipFree.visible = !isFree && wait > 0;
    if (lay.boxTipFree.visible) this.timer.StartRun(wait);
    else this.timer.EndRun();
  }
  private drawCost(
    icon: Views['zhaohuan']['imgWealth1'],
    label: Views['zhaohuan']['labWealth1'],
    count: number,
  ) {
    // `payment` decides on currency and amount together, so icon and price must come from the same
    // call.
    const { id, need } = payment(kindOf(this.kind)!, count);
    icon.coinType = id;
    label.text = `${need}`;
  }

  private RunTimer(left: number, text: string) {
    if (!this.isOpen) return;
    this.uiView!.labTipFree.text = text;
    // When the time is up, the page is redrawn, and `drawCosts` reads the free summons and the
    // waiting time again.
    if (left <= 0) this.refreshPanel();
  }

  /** The currency of the selected summons, shown first in the purse. */
  private get token(): number {
    return itemCost(kindOf(this.kind)!)!.id;
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'zhaohuan'> {
    return {
      imgNight: this.OnClickStage,
      btn1: this.summonOne,
      btn10: this.summonTen,
      btnCrazy: this.summonHundred,
      btnIntergral: () => classOf('InterGralPanel').getMe().TurnOn(),
      btnIntro: () => classOf('LayProSummon').getMe().openKind(this.kind),
      btnHades: () => GlobalRef.s_HundredGift.TurnOn(),
      BtnGift: this.takeGift,
    };
  }

  summonOne() {
    // An ordinary summon cancels a flag left by a points summon, or its result would be shown as
    // one for points.
    this.isFromPoints = false;
    // Results can call this while the hall is closed, perhaps before its view exists. The lock of
    // 800 ms guards against double taps.
    if (this.uiView) setButtonCD(this.uiView.btn1, LOCK_MS);
    if (GlobalRef.s_MainTask.CurrTask?.taskid === FIRST_TASK) {
      this.RpcTo('SpeAnalyze', { event: FIRST_SUMMON });
    }
    this.booth.ask(this.kindAsked, ONE);
  }
  summonTen() {
    this.isFromPoints = false;
    if (this.uiView) setButtonCD(this.uiView.btn10, LOCK_MS);
    this.booth.ask(this.kindAsked, TEN);
  }
  private summonHundred() {
    this.isFromPoints = false;
    setButtonCD(this.uiView!.btnCrazy, LOCK_MS);
    // Fixed to premium, unlike the other two buttons, because the box that reveals this button is
    // shown on the premium tab alone.
    this.booth.ask(PREMIUM, HUNDRED);
  }
  /** Results may offer another summon while the hall is closed; these are always premium. */
  private get kindAsked(): number {
    return this.isOpen ? this.kind : PREMIUM;
  }

  /**
   * Below the level a message explains the refusal; with enough summons the gift is requested;
   * otherwise a preview of it opens. The count isn't lowered here but replaced when the reply
   * reaches `tookGift`.
   */
  private takeGift() {
    if (GlobalData.MyLev() < GIFT.level) TipMsg.messageLocal(200488);
    else if (this.RecruitPoint >= GIFT.price) this.send2svr('28.172');
    else SelectTips.getMe().open(new EntityItem(GIFT.item));
  }

  // ---- red dots ---------------------------------------------------------------------------------

  private ChkRD() {
    const points = this.ChouKaJiFen >= this.counters.pointsPrice;
    const baseFree = this.GetLeftFreeCnt(FRIENDS) > 0;
    const bestFree = this.GetLeftFreeCnt(PREMIUM) > 0;
    const [baseTen, bestTen] = [hasTenOrders(FRIENDS), hasTenOrders(PREMIUM)];
    // The order is fixed, because `seen` remembers each reason by its position in this list.
    const reasons = [points, baseFree, bestFree, baseTen, bestTen];
    const any = reasons.includes(true);
    // While the hall is open, all that holds counts as seen. While it is closed, only what was
    // seen before stays so. A reason that lapses is forgotten: a free summon that is used up and
    // returns later counts as new and lights the city's dot again.
    this.seen = reasons.map((holds, at) => holds && (this.isOpen || !!this.seen[at]));
    const tell = (dot: number, isOn: boolean) => RedDotBinder.STip(this, dot, isOn);
    tell(
      RedEm.RedEm_ZH1,
      reasons.some((holds, at) => holds && !this.seen[at]),
    );
    tell(RedEm.RedEm_ZH2, points);
    tell(RedEm.RedEm_ZH6, baseFree || baseTen);
    tell(RedEm.RedEm_ZH3, bestFree || bestTen);
    tell(RedEm.RedEm_SummonTab, any);
    // The remaining dots sit on the buttons and depend on the selected tab, which can't be read
    // without a view.
    if (!this.uiView) return;
    const { isPremium } = this;
    tell(RedEm.RedEm_HighSummon, bestFree && isPremium);
    tell(RedEm.RedEm_HighSummonTen, bestTen && isPremium);
    tell(RedEm.RedEm_BaseSummon, baseFree && !isPremium);
    tell(RedEm.RedEm_BaseSummonTen, baseTen && !isPremium);
  }

  // ---- what is seen before the cards ------------------------------------------------------------

  /** Plays the lantern animation, then calls `done` with whether to skip further animations. */
  DoEffSummon(done: Handler<[skips?: boolean]>) {
    // With the hall closed there is no stage to play on. `done` still runs, but without a value,
    // so it isn't told to skip what follows.
    if (!this.isOpen) done.run();
    else if (this.skips) done.run(true);
    else this.stage.play(done);
  }
  OnClickStage() {
    if (this.isOpen && this.canSkip) this.stage.skip();
  }
  /** Restores the hall's light after the cards have closed. */
  lightHall() {
    // An animation still playing is left alone; ending the stage now would cut it off.
    if (this.isOpen && !this.stage.isPlaying) this.stage.end();
  }
}
