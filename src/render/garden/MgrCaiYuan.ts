/**
 * The garden: planting, harvesting and upgrading of plots. The month card also allows planting in
 * advance.
 */

import { handler, mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { CaiYuanOpDef as Act } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import {
  cropRow,
  priceOfQuality,
  priceOfRipeness,
  seedRow,
  TOP_QUALITY,
  TOP_SOIL,
} from '#logic/entity/garden';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type {
  Given,
  pbFarmQuery,
  pbFarmQueryRet,
  pbFieldInfo,
  pbMonthCardInfo,
  pbMonthCardInfos,
  pbSyncFarm,
} from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { pairsOf, summed } from '#utils/pairs';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { free } from '../free';
import { MgrCmn } from '../MgrCmn';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { onPick } from '../runtime/onPick';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayLandGrade } from './LayLandGrade';
import { LayOneKeyPlant } from './LayOneKeyPlant';
import { LaySetSeed } from './LaySetSeed';
import { BedMode } from './RTCYTudi';
import { inWords, qualityName, seedCell, seedName } from './seeds';

/**
 * Type of the garden's month card, used to pick it from the player's cards and from the table, and
 * to claim its daily gift.
 */
const CARD = 29;
/**
 * A card with more days left than this is shown as permanent.
 */
const FOR_EVER = 999;
/** Roles created later only see the card's advertisement after they have owned it. */
const TOLD_UNTIL = 1677477084;
/** Type of plots that a VIP level unlocks. */
const FOR_VIP = 2;
/**
 * The two answers signal success differently: garden requests with 0, the card's daily claim with
 * 1.
 */
const DONE = 0;
const CLAIMED = 1;

const RULES = 290636;
const [LEFT, DAYS, FOR_GOOD, TAKEN] = [101400, 100327, 100460, 101401];
const HINTS: Partial<Record<number, string>> = {
  [BedMode.soil]: '点一块地改良',
  [BedMode.next]: '点一块地，选下一茬',
};
const WORDS_MS = 4500;
/** Position of the main button alone and beside another. */
const [ALONE, BESIDE] = [327, 144];
const INK = '#5c3b38';

/**
 * Requests whose success is announced with the new quality. Those in the next list close the
 * planting windows instead.
 */
const raising: readonly number[] = [Act.COP_UpSeeds, Act.COP_GradePreSeeds];
const sowing: readonly number[] = [Act.COP_SowSeeds, Act.COP_DoPreSeed, Act.COP_PlatAll];

/**
 * Holds the garden and the card as the server last sent them. Requests don't change either; the
 * page is redrawn when '2.77' or '13.21' brings the new state. The windows for soil and seeds read
 * that state through GlobalRef.s_Garden and send their requests with ask, while answered closes
 * them after success. Mode and chosen plot belong to the page and are reset whenever it opens.
 */
export class MgrCaiYuan extends MgrCmn<Views['farm']> {
  override readonly opensWith = FunctionID.FID_Nongchang;
  /**
   * Empty lists let the getters work before the first message arrives.
   */
  private garden: pbSyncFarm = { fields: [], seeds: [], preseeds: [], planttimes: [] };
  private card: pbMonthCardInfo | undefined;
  /**
   * Shared by ask and the daily claim, so one blocks the other while it is pending. Harvests don't
   * use it.
   */
  private readonly requestLock = new RequestLock();
  private mode: number = BedMode.crop;
  /** The plot to select a seed for, 0 for none. */
  private chosen = 0;
  /** Text of the last harvest. */
  private log = '';

  constructor() {
    super(view('farm'));
  }

  protected override takes(): Takes {
    return {
      '2.77': this.sync,
      '2.79': this.answered,
      '13.21': this.syncCard,
      '2.47': this.checkDots,
      UIE_PLevChanged: this.checkDots,
      UIE_UpdateCanPay: this.draw,
    };
  }
  protected override results(): Results {
    return { '13.20': this.claimed };
  }
  private sync(garden: pbSyncFarm) {
    this.garden = garden;
    // The dots have to be right while the page is closed as well, when draw returns at once.
    this.checkDots();
    this.draw();
  }
  private syncCard({ info }: pbMonthCardInfos) {
    // A message without this card leaves the known one in place.
    this.card = info.find(({ monthcardtype }) => monthcardtype === CARD) ?? this.card;
    // Planting in advance needs the card, so the page leaves that mode when the card has run out.
    if (!this.hasCard && this.mode === BedMode.next) this.mode = BedMode.crop;
    this.checkDots();
    this.draw();
  }
  private claimed({ dwRet }: OperResult) {
    if (dwRet !== CLAIMED) TipMsg.StrErr('13.20', dwRet);
  }
  /**
   * The first dot marks the card's unclaimed gift. The second covers that gift and also work in
   * the plots, that is, something to harvest or to plant.
   */
  private checkDots() {
    const hasPrize = this.hasCard && !this.card!.todayget;
    RedDotBinder.STip(this, RedEm.RedEm_NCPrize, hasPrize);
    const hasWork = hasPrize || this.ripe.length > 0 || this.canSow;
    RedDotBinder.STip(this, RedEm.RedEm_NC1, hasWork);
  }

  // ---- what is known of the garden --------------------------------------------------------------

  get hasCard(): boolean {
    // The current day is included: with 1 left, the card still works today although the page shows
    // 0 days.
    return !!this.card && this.card.left > 0;
  }
  /**
   * Plots count from 1. A plot that isn't unlocked has no entry, so undefined is a normal result,
   * and 0 finds none.
   */
  bedOf(plot: number): pbFieldInfo | undefined {
    return this.garden.fields.find(({ fieldindex }) => fieldindex === plot);
  }
  /**
   * Ripeness is read from growupseed, which holds the ripe seed's id, and not from the time.
   */
  private get ripe(): pbFieldInfo[] {
    return this.garden.fields.filter(({ growupseed }) => growupseed);
  }
  get free(): pbFieldInfo[] {
    const now = GlobalData.data.SvrSecs;
    // Neither ripe nor growing. A growing time that ends exactly now counts as over.
    return this.garden.fields.filter(({ growupseed, timeend }) => !growupseed && timeend <= now);
  }
  /** Whether any seed can still be planted in a free plot today. */
  private get canSow(): boolean {
    // The table has a row for each quality, so the first quality gives each seed once. Seeds that
    // need the card don't have to be filtered out, because noteOf closes them for players without
    // it.
    const seeds = CmnTable.GetLBList('farm_zhongzi_cp').filter(({ quality }) => quality === 1);
    return this.free.some(({ fieldlandindex: soil }) =>
      seeds.some(({ id }) => !this.noteOf(id, soil).isClosed),
    );
  }
  /** Quality of a seed, or of the one planned for a plot. */
  qualityOf(seed: number, nextIn = 0): number {
    const { seeds, preseeds } = this.garden;
    // Plans are stored by plot and seed, so the same seed may have different qualities in two
    // plots.
    const known = nextIn
      ? preseeds.find(({ landindex, seedindex }) => landindex === nextIn && seedindex === seed)
      : seeds.find(({ seedindex }) => seedindex === seed);
    // A seed that isn't listed has the lowest quality.
    return known?.seedqua ?? 1;
  }
  leftToday(seed: number): number {
    // A seed without a record hasn't been planted today. With a limit of 5 and 2 planted, 3 are
    // left; the limit is the one in the row of quality 1, whatever quality is planted.
    const planted = this.garden.planttimes.find(({ itemid }) => itemid === seed)?.itemcount ?? 0;
    return seedRow(seed, 1)!.count - planted;
  }
  /**
   * Usage of a seed's daily limit, or why it can't be planted. Seeds planted in advance may wait
   * until tomorrow.
   */
  noteOf(seed: number, soil: number, isNext = false): { note: string; isClosed: boolean } {
    const { reqQua, pre, count } = seedRow(seed, 1)!;
    const left = this.leftToday(seed);
    // The first reason that applies is shown: soil, then card, then limit. The limit comes last
    // because it alone passes by the next day.
    const reason =
      (reqQua > soil && `要${GetLB('farm_tudi_cp').getDetail(reqQua)!.name}`) ||
      (!!pre && !this.hasCard && '菜园月卡可种') ||
      (left <= 0 && !isNext && '今天种完了');
    // With a limit of 5 and 3 left, the note says 2/5. Closed seeds show the reason in its place.
    return { note: reason || `今日 ${count - left}/${count}`, isClosed: !!reason };
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hideSheildTip: true });
    Object.assign(lay.labLeft, { stroke: 4, strokeColor: '#151515' });
    onPick(lay.listSeed, handler(this, this.pickSeed));
    RedDotBinder.DBind(lay.imgTipRwd, RedEm.RedEm_NCPrize);
  }
  override Opened() {
    this.mode = BedMode.crop;
    this.chosen = 0;
    this.draw();
    this.uiView!.ani1.play(0, true);
    this.say(this.ripe.length ? '喵。（意思是：熟了，轻点拔。）' : '呼……这块地软，正好躺。');
  }
  override Closed() {
    // Without this, the timer could still hide the words after closing, perhaps those of the next
    // opening. The looped animation wouldn't end by itself either.
    mainTimer.clear(this, this.hush);
    this.uiView!.ani1.stop();
  }

  private say(words: string) {
    const { boxWords, labWords } = this.uiView!;
    boxWords.visible = true;
    labWords.tickText(words);
    mainTimer.once(WORDS_MS, this, this.hush);
  }
  private hush() {
    this.uiView!.boxWords.visible = false;
  }

  private draw() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const { mode } = this;
    const canPay = PlatformInterface.getMe().canPay();
    // Table rows count from 1 and boxes from 0, so plot 1 is drawn in box0.
    for (const { index, type, tip } of CmnTable.GetLBList('farm_open_cp')) {
      const box = lay[`box${(index - 1) as 0 | 1 | 2 | 3 | 4 | 5}`];
      const bed = this.bedOf(index);
      // A locked plot normally stays visible with its condition. Those unlocked by a VIP level are
      // hidden while payments are closed, unless the player already has them.
      box.visible = !!bed || type !== FOR_VIP || canPay;
      box.dataSource = { bed, tip, mode };
    }
    const canRaise = this.garden.fields.some(({ fieldlandindex }) => fieldlandindex < TOP_SOIL);
    const isNext = mode === BedMode.next;
    lay.btnUp.visible = canRaise && !isNext;
    // Harvesting and planting share one position, as at most one of the two is visible. It moves
    // aside to make room for the soil button.
    lay.btnAll.x = lay.btnAllSow.x = canRaise ? BESIDE : ALONE;
    lay.btnAll.visible = !isNext && this.ripe.length > 0;
    lay.btnAllSow.visible = !isNext && !this.ripe.length;
    lay.btnAllSow.disabled = !this.free.length;
    lay.btnAllPre.visible = isNext;
    // The hint of a mode takes the place of the last harvest's text, which returns in the normal
    // mode.
    const log = HINTS[mode] ?? this.log;
    lay.boxLog.visible = !!log;
    lay.htmlFarmLog.innerHTML = log;
    this.drawCard();
    this.drawSeeds();
  }

  private drawCard() {
    const lay = this.uiView!;
    const { card, hasCard } = this;
    const canPay = PlatformInterface.getMe().canPay();
    lay.btnMonCard.visible = canPay;
    lay.btnMonCard.skin = `ui/farm/${hasCard ? 'img_cakan' : 'sbtn_kaika'}.png`;
    // Owners keep this button even while payments are closed, since they have already got what it
    // offers.
    lay.btnPre.visible = canPay || hasCard;
    lay.boxCardRwd.visible = hasCard;
    const isTold = !!card?.totaltimes || LoginDefine.s_LoginRoleCT < TOLD_UNTIL;
    lay.imgTip.visible = canPay && !hasCard && isTold;
    // Cleared before the early return, so that the text of an expired card doesn't remain.
    lay.labLeft.innerHTML = '';
    if (!card || !hasCard) return;
    const { left, todayget } = card;
    const { days, ybShow } = this.cardRow;
    const isForGood = left > FOR_EVER;
    // Today isn't counted: 10 left is shown as 9 days.
    const time = isForGood ? LT(FOR_GOOD) : `${Math.max(0, left - 1)}${LT(DAYS)}`;
    lay.labLeft.innerHTML = cStr(`${LT(LEFT)} ${time})`, '#ffffff', 22);
    lay.thingOfDay.dataSource = thingsOf(ybShow)[0];
    lay.ctn.gray = lay.got.visible = todayget;
    // Turns the days left into the current day: with 30 days in total, 30 left gives 1/30 and 1
    // left gives 30/30.
    lay.labGot.text = isForGood ? '' : `${days - left + 1}/${days}`;
  }
  private get cardRow() {
    return GetLB('yueka_cp').where({ type: CARD })[0]!;
  }

  /** While payments are closed, those that need the card are hidden from players without it. */
  get seedIds(): number[] {
    const hasAll = this.hasCard || PlatformInterface.getMe().canPay();
    return CmnTable.GetLBList('farm_zhongzi_cp')
      .filter(({ quality, pre }) => quality === 1 && (hasAll || !pre))
      .map(({ id }) => id);
  }
  private drawSeeds() {
    const lay = this.uiView!;
    // With no plot chosen the lookup finds nothing, and the buttons at the foot replace the list
    // of seeds.
    const bed = this.bedOf(this.chosen);
    lay.boxSeed.visible = !!bed;
    lay.boxFoot.visible = !bed;
    if (!bed) return;
    const { name } = GetLB('farm_tudi_cp').getDetail(bed.fieldlandindex)!;
    lay.labSoil.text = name;
    const nextIn = this.mode === BedMode.next ? this.chosen : 0;
    lay.listSeed.array = this.seedIds.map((id) =>
      seedCell(id, this.qualityOf(id, nextIn), this.noteOf(id, bed.fieldlandindex, nextIn > 0)),
    );
  }
  private pickSeed(index: number) {
    const nextIn = this.mode === BedMode.next ? this.chosen : 0;
    // The position is looked up in seedIds, which also filled the list, so both have to keep the
    // same order.
    LaySetSeed.getMe().open({ seed: this.seedIds[index]!, plot: this.chosen, nextIn });
  }
  private choose(plot: number) {
    this.chosen = plot;
    this.draw();
  }

  // ---- beds -------------------------------------------------------------------------------------

  private tapBed(plot: number) {
    // The mode is checked before the state of the crop. A tap on a ripe plot therefore harvests in
    // the normal mode but leads to the soil window or the plan in the others.
    const bed = this.bedOf(plot);
    if (!bed) {
      const { tip } = GetLB('farm_open_cp').getDetail(plot)!;
      TipMsg.message(`这块地${tip}才开`);
    } else if (this.mode === BedMode.soil) LayLandGrade.getMe().open(plot);
    else if (this.mode === BedMode.next) this.tapNext(bed);
    else if (bed.growupseed) this.harvest([bed], Act.COP_ReqRwd);
    else if (bed.timeend > GlobalData.data.SvrSecs) this.hasten(bed);
    else this.choose(plot);
  }
  private tapNext({ fieldindex, prepireseed, prepireseedqua }: pbFieldInfo) {
    // A plot holds one plan at a time. Tapping one that has a plan offers to cancel it, and a new
    // seed can be chosen after that.
    if (!prepireseed) return this.choose(fieldindex);
    const words = cStr(`不再预种${seedName(prepireseed, prepireseedqua)}了吗？`, INK, 26);
    const query = { querytype: Act.COP_CancelPreSeed, parm1: fieldindex };
    TipBox.STip(words, handler(this, this.ask, [query]));
  }
  private hasten({ fieldindex, timeend }: pbFieldInfo) {
    // The price follows from the seconds left at the moment of the tap, and the dialog keeps
    // showing it while it is open.
    const price = priceOfRipeness(timeend - GlobalData.data.SvrSecs);
    const query = { querytype: Act.COP_ResetCD, parm1: fieldindex };
    TipBox.STip(
      cStr(`花费${price}元宝，让它现在就熟？`, INK, 26),
      handler(this, this.ask, [query]),
    );
  }
  /**
   * Needs at least one plot, because the first is also sent as parm1. The text is composed before
   * sending, from the crops as they are now, since the next '2.77' replaces them.
   */
  private harvest(beds: readonly pbFieldInfo[], querytype: number) {
    const goods = beds.flatMap(({ fieldlandindex, growupseed, growupseedqua }) => {
      const { rwd, preRwd } = cropRow(fieldlandindex, growupseed, growupseedqua)!;
      // The extra goods are counted for owners of the card alone.
      return [...pairsOf(rwd ?? []), ...pairsOf((this.hasCard && preRwd) || [])];
    });
    const log = `收了${beds.length}畦，得${inWords(summed(goods))}`;
    const plots = beds.map(({ fieldindex }) => fieldindex);
    // Players harvest one bed after the other, faster than a slow connection answers.
    this.send2svr('2.78', { querytype, parm1: plots[0]!, parm4: plots }, ({ thecode }) => {
      // Failures are reported by answered. After success the text is kept even if the page has
      // been closed, but words are spoken only on an open page.
      if (thecode !== DONE) return;
      this.log = log;
      this.draw();
      if (this.isOpen) this.say('尾巴不是萝卜，别拔！');
    });
  }

  /** Sends a request unless another is pending. Returns whether it was sent. */
  ask(query: Given<pbFarmQuery>, heard?: (answer: pbFarmQueryRet) => void): boolean {
    // A refused request is dropped without a message and isn't repeated later. A caller that needs
    // to know checks the result.
    if (!this.requestLock.acquire()) return false;
    this.send2svr('2.78', query, heard);
    return true;
  }
  private answered({ thecode, querytype, parm2, parm3 }: pbFarmQueryRet) {
    // After a failure the windows stay open, so the player can try again or choose something else.
    if (thecode !== DONE) return TipMsg.StrErr('2.79', thecode);
    if (raising.includes(querytype)) {
      // The two upgrades report the new quality in different fields, as a plan's answer also has
      // to name the plot.
      const quality = querytype === Act.COP_UpSeeds ? parm2 : parm3;
      TipMsg.message(`提到了${qualityName(quality)}`);
    }
    if (sowing.includes(querytype)) {
      LaySetSeed.getMe().TurnOff();
      LayOneKeyPlant.getMe().TurnOff();
      this.choose(0);
    }
    if (querytype === Act.COP_GradeLands) LayLandGrade.getMe().TurnOff();
  }

  // ---- buttons ----------------------------------------------------------------------------------

  private setMode(mode: number) {
    // Pressing the button of the active mode again returns to the normal one. The chosen plot is
    // dropped, as it was chosen for the previous mode.
    this.mode = this.mode === mode ? BedMode.crop : mode;
    this.choose(0);
  }
  /** Upgrades all planned seeds by one quality, for a fixed price. */
  private raiseNext() {
    // Plans at the top quality are skipped. A seed at 2 is sent with the target 3 and priced for
    // the step from 2 to 3.
    const wishes = this.garden.fields
      .filter(({ prepireseed, prepireseedqua }) => prepireseed && prepireseedqua < TOP_QUALITY)
      .map(({ fieldindex, prepireseed, prepireseedqua }) => ({
        val1: prepireseed,
        val2: prepireseedqua + 1,
        val3: fieldindex,
      }));
    if (!wishes.length) return TipMsg.message('还没有预种');
    // Priced by plot, unlike planting all plots at once, because each plan has a quality of its
    // own.
    const prices = wishes.flatMap(({ val1, val2 }) => priceOfQuality(val1, val2 - 1, val2));
    const [[, price] = [0, 0]] = summed(prices);
    const query = { querytype: Act.COP_UpAll, parm5: wishes };
    TipBox.STip(
      cStr(`花费${price}铜钱，把预种的种子都提一级？`, INK, 26),
      handler(this, this.ask, [query]),
    );
  }

  private claimDay() {
    if (this.card?.todayget) return TipMsg.messageLocal(TAKEN);
    // Sends nothing while another request is pending. A failure is reported by claimed.
    if (this.requestLock.acquire()) this.send2svr('13.20', { type: CARD });
  }
  private showCard() {
    const { days, rechargeId } = this.cardRow;
    const words = `${days}天里每天领60元宝，每次收获多一朵红玫瑰，还能种灵芝、预种下一茬。`;
    // Owners just read what the card does. Others get the same words with a button to buy it.
    if (this.hasCard) return PanelIntro.getMe().showDescStr(words);
    const buy = handler(EconomySrv, EconomySrv.rechargeGoods, [rechargeId]);
    const label = `开卡 ${EconomySrv.priceOf(rechargeId)}`;
    TipBox.STip(cStr(words, INK, 26), buy, null, null, label);
  }

  protected override taps(): Taps<'farm'> {
    return {
      // Boxes count from 0 and plots from 1, so the numbers differ by one down to box5.
      box0: () => this.tapBed(1),
      box1: () => this.tapBed(2),
      box2: () => this.tapBed(3),
      box3: () => this.tapBed(4),
      box4: () => this.tapBed(5),
      box5: () => this.tapBed(6),
      btnHideSeeds: () => this.choose(0),
      btnAll: () => this.harvest(this.ripe, Act.COP_ReqGetAll),
      ...free({ btnAllSow: () => LayOneKeyPlant.getMe().TurnOn() }),
      btnAllPre: this.raiseNext,
      btnUp: () => this.setMode(BedMode.soil),
      // Without the card, this button explains and offers it instead of switching the mode.
      btnPre: () => (this.hasCard ? this.setMode(BedMode.next) : this.showCard()),
      btnMonCard: this.showCard,
      ctn: this.claimDay,
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
}
