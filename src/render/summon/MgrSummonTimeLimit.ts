/**
 * The season's recruiting: a rare hero is featured for some days, and every recruit counts towards
 * rewards.
 */

import { classOf } from '#classes';
import { setButtonCD } from '#customUI/setButtonCD';
import { handler, mainTimer, type Node } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import { SrvSaveDefine, TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { ingotRecruits, nextSeason, paysIngots, RECRUIT } from '#logic/entity/recruits';
import { SUPERB } from '#logic/entity/starRules';
import { COUNTS, itemCost, kindOf, ONE, resourceCost, TEN } from '#logic/entity/summons';
import { smallHead } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbTLChouKaDataSync } from '#netData';
import { LHelp } from '#utils/LHelp';
import { DAY } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayHeroTuJian } from '../card/codex/LayHeroTuJian';
import { LayGotLimitCards } from '../item/LayGotLimitCards';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { buySummons } from './Booth';
import { draw } from './request';
import type { RecruitStep } from './runtime/CardProRwdCell';
import { SummonTimeLimitGift } from './SummonTimeLimitGift';

const PAGE = 2;
const LOCK_MS = 800;
const HEIGHT = 400;
/**
 * Number of steps the reward list is taken to show at once; it limits how far `drawSteps` scrolls.
 */
const IN_VIEW = 5;
const STARS = 5;

/** Global value with the table version of the next season. */
const NEXT_VERSION = 1114;

const RULES = 201133;
const LACKING = 200253;
const DONE = 200310;
const STAR = 100026;

type Season = Row<'xianshizhaomu_cp'>;

/**
 * The server's sync message replaces `data`, and season, reward steps, prices and red dots are
 * computed from it on each access. The page is redrawn from there, so nothing derived has to be
 * kept up to date.
 */
export class MgrSummonTimeLimit extends MgrCmn<Views['zhaohuan6']> {
  override readonly opensWith = FunctionID.FID_LimitSummon;
  private data: pbTLChouKaDataSync | undefined;
  /**
   * An index into COUNTS, not a number of heroes.
   */
  private lastAsked: typeof ONE | typeof TEN = ONE;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down, true);
  /** Undefined until the page is set up, although its view may exist earlier. */
  private figure: Node | undefined;

  constructor() {
    super(view('zhaohuan6'));
  }

  // ---- messages ---------------------------------------------------------------------------------

  override MgrInit() {
    RTNav.AddNav('tabNav1', PAGE, this, 'boxContent', GlobalRef.s_SunmmonTab);
    this.timer.ListenFun = handler(this, this.runtime);
  }

  protected override takes(): Takes {
    return {
      '3.208': this.sync,
      UIE_URes: this.amountsChanged,
      itemCmdUpdateBagItem: this.amountsChanged,
      UIE_UpdateCanPay: this.updateCanPay,
    };
  }

  private sync(data: pbTLChouKaDataSync) {
    // Compare before `data` is replaced below. The first sync after loading has nothing to compare
    // with and doesn't count as a change of season.
    const isNext = !!this.data && this.data.begintime !== data.begintime;
    if (isNext) LayGotLimitCards.getMe().seasonEnds();
    // Works on a copy, leaving the message as it came, and drops pool entries without a positive
    // item id.
    this.data = { ...data, addpoolcard: data.addpoolcard.filter(({ itemid }) => itemid > 0) };
    if (SummonTimeLimitGift.getMe().isOpen) this.openGiftLay();
    this.Draw();
    this.ChkRD();
  }
  private amountsChanged() {
    // The redraw is deferred, and DrawCost checks for the view itself, because amounts also change
    // while the page has not been created.
    mainTimer.callLater(this, this.DrawCost);
  }

  // ---- for other features -----------------------------------------------------------------------

  /** The last request: 0 for one, 1 for ten. */
  get Type() {
    return this.lastAsked;
  }
  /** What the last request would cost now. */
  get price() {
    // Computed afresh, so it can switch between tickets and ingots after the last request has used
    // up tickets.
    return this.priceOf(this.lastAsked);
  }
  /** The season's hero. */
  get CardID(): number {
    return this.season?.id ?? 0;
  }
  get count(): number {
    return this.data?.choukatimes ?? 0;
  }
  /** Purchases of the season's packs; undefined until loaded. */
  get buyTimes() {
    return this.data?.nPackTimes;
  }
  openGiftLay() {
    if (this.season) SummonTimeLimitGift.getMe().openLay(this.season.giftId);
  }

  // ---- the season -------------------------------------------------------------------------------

  private get season(): Season | undefined {
    // A season is identified by its number together with the table version, so both have to match.
    // The result is undefined before the first sync or if the table has no such row, and callers
    // must allow for that.
    if (!this.data) return undefined;
    const { seasonid: periods, confver: nor } = this.data;
    return GetLB('xianshizhaomu_cp').where({ periods, nor })[0];
  }
  /**
   * Requires `data`: Draw checks it and `sync` sets it before either of them gets here.
   */
  private get steps(): RecruitStep[] {
    const { seasonid: periods, confver: nor, bawardgot } = this.data!;
    const rows = GetLB('zhaomujindu_cp').where({ periods, nor });
    return rows.map((row, i) => ({
      row,
      hasget: !!(bawardgot & (1 << row.id)),
      canget: this.count >= row.pro,
      precnt: rows[i - 1]?.pro ?? 0,
    }));
  }
  private get kind() {
    return kindOf(RECRUIT)!;
  }
  private get ticket(): number {
    return itemCost(this.kind)!.id;
  }
  /** Remaining recruits for ingots today. */
  private get left(): number {
    return ingotRecruits() - (this.data?.daydiamondtimes ?? 0);
  }

  private ChkRD() {
    const isOn = this.steps.some(({ hasget, canget }) => canget && !hasget);
    // This dot is the one MgrSummonTabNav binds to its `imgTipLimit`, so it also shows on the tab
    // bar.
    RedDotBinder.STip(this, RedEm.RedEm_SummonLimit, isOn);
    RedDotBinder.STip(this, RedEm.RedEm_ZH1, isOn);
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.listStar.Star = STARS;
    lay.ziZhiBox.showHeXin = true;
  }
  override BeforeTurnOn() {
    this.Draw();
    // `updateCanPay` skips messages that come before the view exists, so the shop button is
    // brought up to date here.
    this.updateCanPay();
  }
  override Closed() {
    this.timer.EndRun();
  }

  private updateCanPay() {
    if (this.uiView) this.uiView.btnshop.visible = PlatformInterface.getMe().canPay();
  }

  /**
   * Called on each sync and before opening, so both the view and the data may be missing. Costs
   * and steps are drawn even if the season has no row; the rest needs that row.
   */
  Draw() {
    if (!this.uiView || !this.data) return;
    this.DrawCost();
    this.drawSteps();
    const { season } = this;
    if (!season) return;
    this.drawHero(season);
    this.drawTask(season);
    this.drawNext(season);
    // `begintime` is in seconds and DAY in milliseconds: a season of 7 days adds 604,800,000. The
    // difference is clamped, so a season already over starts the timer at 0.
    const end = this.data.begintime * 1000 + season.time * DAY;
    this.timer.StartRun(Math.max(0, end - serverNow()));
  }

  private drawSteps() {
    const { listrwd, lablimit } = this.uiView!;
    // The getter rebuilds the list on each access, so it is read once.
    const { steps } = this;
    listrwd.array = steps;
    const next = steps.find(({ hasget }) => !hasget)?.row.id ?? 0;
    // Brings the first step not yet taken into view without going past the end: with 12 steps and
    // id 9, min(9, 7) gives 7. With fewer than five steps the outer max keeps it at 0, and so does
    // having taken them all.
    listrwd.scrollTo(Math.max(0, Math.min(next, steps.length - IN_VIEW)));
    lablimit.text = `${this.count}/${steps.at(-1)?.row.pro ?? 0}`;
  }

  private drawHero({ cardid }: Season) {
    const lay = this.uiView!;
    const hero = CardUtils.getNewCard(cardid);
    // The job name holds two words separated by a space, one for each label; a missing word leaves
    // its label empty.
    const [first = '', second = ''] = hero.Tpl.jobName.split(' ');
    lay.labName.text = hero.Name;
    lay.ziZhiBox.dataSource = hero.Tpl;
    lay.joblab.text = CardJobDefine.nameOf(hero.job);
    [lay.joblab1.text, lay.joblab2.text] = [first, second];
    // Draw runs again on each sync, so without removing the old figure they would pile up in the
    // box.
    this.figure?.destroy();
    this.figure = lay.boxModel.addChild(FeatureUtils.getFigure(hero, HEIGHT));
  }

  /**
   * The task that unlocks the next hero early: raising the season's hero or, if he can't gain
   * stars, linking him.
   */
  private drawTask({ cardid, sign, star }: Season) {
    const { labTask, labpro, labstar } = this.uiView!;
    const isDone = this.data!.taskfinish;
    const { zizhi, name } = GetLB('cards_cp').getDetail(cardid)!;
    // The aptitude decides the kind of task: from SUPERB upwards the hero is linked, below it he
    // is raised to `star`.
    const isLinked = zizhi >= SUPERB;
    labTask.text = `提前召唤下期伙伴：${name}${isLinked ? '链接' : '升到'}`;
    labstar.text = star + LT(STAR) + (isLinked ? '伙伴' : '');
    // The highest star level among the player's cards with this sign: with cards at 5 and 6 and a
    // goal of 8 the label reads 6/8. The leading 0 covers having none, where Math.max would
    // otherwise return -Infinity.
    const best = Math.max(0, ...CardUtils.getCardsBySign(sign).map(({ XingLev }) => XingLev));
    const progress = isLinked ? '0/1' : `${best}/${star}`;
    labpro.text = isDone ? `(${LT(DONE)})` : `（${progress}）`;
    labpro.color = isDone ? '#1c6b40' : '#cb192b';
  }

  private next({ periods }: Season): Season | undefined {
    return nextSeason(periods, GlobalID.getVal(NEXT_VERSION));
  }
  private drawNext(season: Season) {
    const { imgPort, imgBorder } = this.uiView!;
    const next = this.next(season);
    // There may be no following season; then the hero lookup is skipped and no portrait is set.
    const icon = next && GetLB('cards_cp').getDetail(next.cardid)!.icon;
    imgPort.skin = icon ? smallHead(icon) : '';
    FeatureUtils.setCosPortBorder(imgBorder);
  }

  /**
   * Called by the timer, which is started in Draw after its check for the view, so the view exists
   * here.
   */
  private runtime(left: number) {
    if (left > 0) this.uiView!.labtime.text = TimerOfSvr.ShowLeftStrBySec(left);
    else this.timer.EndRun();
  }

  // ---- what it costs ----------------------------------------------------------------------------

  private DrawCost() {
    if (!this.uiView) return;
    const { headbox, labcnt, imgWealth1, labWealth1, imgWealth10, labWealth10 } = this.uiView!;
    labcnt.text = `${this.left}`;
    labcnt.color = this.left > 0 ? '#ffffff' : '#f83839';
    this.drawPrice(imgWealth1, labWealth1, ONE);
    this.drawPrice(imgWealth10, labWealth10, TEN);
    headbox.purse = this.ticket;
  }
  private drawPrice(
    icon: Views['zhaohuan6']['imgWealth1'],
    label: Views['zhaohuan6']['labWealth1'],
    many: typeof ONE | typeof TEN,
  ) {
    const { id, count } = this.priceOf(many);
    icon.coinType = id;
    label.text = `x${count}`;
  }
  /**
   * Price of the whole request: the unit cost times the number of recruits, so a unit cost of 1
   * ticket gives 10 for TEN.
   */
  private priceOf(many: typeof ONE | typeof TEN) {
    const { id, count } = (this.paysIngots(many) ? resourceCost : itemCost)(this.kind)!;
    return { id, count: count * COUNTS[many] };
  }
  /**
   * Used both for the price shown and in `recruit`, so the label and the actual payment follow the
   * same decision.
   */
  private paysIngots(many: typeof ONE | typeof TEN): boolean {
    return paysIngots(COUNTS[many], owned(this.ticket), this.left);
  }

  recruit(size: typeof ONE | typeof TEN) {
    // Remembered before any of the exits below, so `Type` and `price` describe this request even
    // if it isn't sent at once.
    this.lastAsked = size;
    const summon = handler(this, this.send, [size]);
    if (this.paysIngots(size)) {
      // The request is handed over as a handler instead of being run here, since ingots have to be
      // dealt with first.
      buySummons(this.kind, COUNTS[size], summon);
      return;
    }
    // Reached if ingots aren't used. With 7 tickets for a request of ten, the player gets a
    // message and the ways to obtain tickets, and nothing is sent.
    if (owned(this.ticket) < COUNTS[size]) {
      TipMsg.messageLocal(LACKING, [LHelp.TipNeedRes(this.ticket)]);
      GetWayTip.getMe().openID(this.ticket);
      return;
    }
    summon.run();
  }
  /**
   * Receives the index, so ten recruits are sent as 1. The player's setting for `autosacrifice` is
   * read at the time of sending.
   */
  private send(counttype: number) {
    const autosacrifice = !!GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.AUTO_SELL);
    draw({ choukatype: RECRUIT, counttype, autosacrifice });
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'zhaohuan6'> {
    const { season } = this;
    return {
      btn1: () => this.recruitBy('btn1', ONE),
      btn10: () => this.recruitBy('btn10', TEN),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnshop: this.openGiftLay,
      // The pool is read at the click, so it reflects the latest sync; before the first one the
      // list is empty.
      btnpro: () =>
        classOf('LayLimitSummonPro')
          .getMe()
          .OpenLay(this.data?.addpoolcard ?? []),
      btndetail: () => season && tellOf(season),
      imgPort: () => season && tellOf(this.next(season)),
    };
  }
  /**
   * The lock belongs to the page's buttons. Callers that use `recruit` directly don't get it.
   */
  private recruitBy(button: 'btn1' | 'btn10', many: typeof ONE | typeof TEN) {
    setButtonCD(this.uiView![button], LOCK_MS);
    this.recruit(many);
  }
}

/**
 * Accepts undefined so that the portrait of a following season can be tapped even if there is
 * none.
 */
function tellOf(season: Season | undefined) {
  if (season) LayHeroTuJian.getMe().open(CardUtils.getNewCard(season.cardid));
}
