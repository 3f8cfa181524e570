/** The ranked season: the player's lantern, progress to the next one, and rewards. */

import { ATTACK } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { RankedAsk } from '#enmu/RankedAsk';
import { contestDot, RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { beginOf, type Grade, gradeOf, matchesFor, nextReward } from '#logic/entity/ranked';
import { priceOfTries, triesForSale, triesLeft } from '#logic/entity/tries';
import type {
  Messages,
  stReturnDuanweiBattleLog,
  stReturnDuanweiBattleResult,
  stReturnDuanweiMainUIData,
} from '#netData';
import { chinaDate } from '#utils/chinaDate';
import { SECOND } from '#utils/ms';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { ifSamePrice } from '../msgBox/ifSamePrice';
import { TipBox } from '../msgBox/TipBox';
import { RequestLock } from '../RequestLock';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { LayChaoFanLog } from './LayChaoFanLog';
import { LayChaoFanMatch } from './LayChaoFanMatch';
import { LayChaoFanSeasonInfo } from './LayChaoFanSeasonInfo';
import { PanelKRLevRwd } from './PanelKRLevRwd';
import { PanelKRTopPlayer } from './PanelKRTopPlayer';

/**
 * The `dwRet` with which `nParam1` carries the number of bought matches, see `OnOpRet`.
 */
const BOUGHT = 9;

/**
 * Ids of texts, resolved with `LT` when they are drawn.
 */
const Text = {
  missing: 100305,
  claimed: 100254,
  claim: 100255,
  first: 100585,
  canClaim: 100586,
  spend: 100853,
  ingots: 100307,
  oneMore: 100581,
  soldOut: 101321,
  from: 101322,
  to: 101323,
  rules: 250400,
  unlisted: 100398,
} as const;
/** "晋级赛还剩3场，再赢2场就换灯" */
const SERIES = [101324, 100483, 100465, 100584] as const;
const PALE = '#fff5e3';
const ORANGE = '#d0620b';
const GOLD = '#ffe59e';
const BROWN = '#7a5140';
/** Subtracted from the season's end, so that it shows the last day and not the next. */
const LAST = 1;
const ENTRY = contestDot(FunctionID.FID_Chaofan);

/**
 * Everything shown here is derived from the last summary the server sent. Buttons send requests,
 * the replies change the summary, and `refresh` then updates red dots and page together. Other
 * screens read the getters and send their own queries through `Op_Query`.
 */
export class MgrChaoFan extends MgrCmn<Views['chaofanduanwei']> {
  override readonly opensWith = FunctionID.FID_Chaofan;
  /**
   * Undefined until the first 31.72 arrives. That message replaces the object, while `fought`,
   * `claimed` and `OnOpRet` patch single fields of it in between.
   */
  private summary: stReturnDuanweiMainUIData | undefined;
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('chaofanduanwei'));
  }

  override MgrInit() {
    // Created early because they have to receive messages from the start.
    LayChaoFanMatch.getMe();
    LayChaoFanSeasonInfo.getMe();
  }
  protected override takes(): Takes {
    // The red dots depend on these messages as well, so the handlers have to cope with a closed
    // page. 31.75 brings no data that is used here; it just causes a new query.
    return {
      '31.72': this.SyncMainUI,
      '31.74': this.fought,
      '31.75': () => this.Op_Query(RankedAsk.UI_MAIN),
      '31.76': this.claimed,
      '31.78': this.showMatches,
      '28.29': this.dayBegins,
      UIE_VipLevChange: this.refresh,
      UIE_MainPLev: this.refresh,
      UIE_ConInited: this.refresh,
    };
  }
  protected override results(): Results {
    // 31.72 is handled twice: as a summary in `takes`, and as the result of an operation here.
    return { '31.72': this.OnOpRet };
  }

  // ---- used by other screens --------------------------------------------------------------------

  get sumInfo() {
    return this.summary;
  }
  get levTpl(): Grade | undefined {
    // Before the first summary this looks up grade 0, so callers must be prepared for undefined.
    return gradeOf(this.summary?.dwIndex ?? 0);
  }
  get curSeason(): number {
    return this.summary?.seasonIndex ?? 0;
  }
  private get tries() {
    // Before the first summary both count as 0, as if nothing had been used or bought today.
    const { nMatchVal: used = 0, nBuyVal: bought = 0 } = this.summary ?? {};
    return { used, bought };
  }
  private get rule() {
    // Read anew each time because it depends on the VIP level, which can change while the page is
    // open. That is why `takes` listens to UIE_VipLevChange.
    return matchesFor(GlobalData.VipLev);
  }
  /** Remaining matches today. */
  get LeftFTime(): number {
    // With three free matches, one used leaves 2, three used leave 0, and buying one more then
    // makes it 1.
    return triesLeft(this.tries, this.rule);
  }

  Op_Query(eType: number, more: { parm?: number; tarUllonlyId?: number | string } = {}) {
    // The optional values travel beside `eType` in the same message, such as the season number in
    // `parm` when the top players are requested.
    this.send2svr('31.71', { eType, ...more });
  }
  /** Sends a request that consumes something, one at a time. */
  ask(eType: number) {
    // While the lock is held a further request is dropped, not queued. Plain queries call
    // `Op_Query` directly and aren't held up by it.
    if (this.requestLock.acquire()) this.Op_Query(eType);
  }

  // ---- server messages --------------------------------------------------------------------------

  private SyncMainUI(summary: stReturnDuanweiMainUIData) {
    this.summary = summary;
    this.refresh();
  }
  private refresh() {
    // The dots come first and don't need the page, whereas `DrawUI` returns at once if it is
    // closed.
    this.ChkRD();
    this.DrawUI();
  }
  /** There are new matches, and on Mondays a new season. */
  private dayBegins() {
    // Without a summary there is nothing outdated to replace, and a locked feature needs none.
    if (this.summary && this.isUnlocked) this.Op_Query(RankedAsk.UI_MAIN);
  }
  private fought(result: stReturnDuanweiBattleResult) {
    GlobalRef.s_KingRoadField.fight(result);
    // The result names the same values differently, so they are renamed to the summary's fields.
    // Grade and points are thus right at once, without waiting for the reply to the query below.
    if (this.summary) {
      const { newId: dwIndex, newVal: dwVal, newTmpVal: dwTmpVal, maxId: dwMaxIndex } = result;
      Object.assign(this.summary, { dwIndex, dwVal, dwTmpVal, dwMaxIndex });
    }
    // Matches, rank and promotion series have changed, too.
    this.Op_Query(RankedAsk.UI_MAIN);
  }
  private claimed({ firstPrize, prizes }: Messages['31.76']) {
    // Has to be stored before `refresh`, because `canClaim` and the reward button go by it.
    // Otherwise the same reward would be offered again.
    if (this.summary) this.summary.firstPrize = firstPrize;
    GlobalRef.s_SomeMgr.goods.showGoods(prizes);
    this.refresh();
  }
  private showMatches(log: stReturnDuanweiBattleLog) {
    // The log arrives some time after the tap, and the player may have left the page by then.
    if (this.isOpen) LayChaoFanLog.getMe().open(log);
  }
  private OnOpRet({ dwRet, nParam1 }: OperResult) {
    TipMsg.StrErr('31.72', dwRet);
    // The value replaces the old one and isn't added to it. `refresh` then shows the new number of
    // matches and those still for sale.
    if (dwRet === BOUGHT && this.summary) this.summary.nBuyVal = Number(nParam1);
    this.refresh();
  }

  private ChkRD() {
    // `canClaim` reads the summary without a check of its own, so this has to come first.
    if (!this.summary) return;
    // Either reason is enough: a match left to fight or a grade reward to collect. Both dots below
    // get the same state.
    const isDue = this.LeftFTime > 0 || this.canClaim;
    for (const dot of [RedEm.RedEm_12, ENTRY]) RedDotBinder.STip(this, dot, isDue);
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    StageMgr.GetMe().UnMutex(LayChaoFanMatch.getMe(), this);
    GlobalRef.s_KingRoadField.Lay2OpenOnEnd = this;
  }
  override Opened() {
    // The page appears at once with the last known summary, if there is one, and is drawn again
    // when the reply arrives.
    this.Op_Query(RankedAsk.UI_MAIN);
    this.DrawUI();
  }

  private DrawUI() {
    const grade = this.levTpl;
    // `drawAim` and `DrawLvReward` rely on this check: they use the view and the summary without
    // testing them again.
    if (!this.isOpen || !this.summary || !grade) return;
    const lay = this.uiView!;
    const { seasonBeginTime: from, seasonEndTime: to, seasonIndex, nMyRank } = this.summary;
    // The server's times are in seconds. An end at midnight between Sunday and Monday becomes
    // 23:59:59 on Sunday, so Sunday's date is shown.
    const end = (to - LAST) * SECOND;
    lay.labSeason.text = `第${seasonIndex}赛季`;
    lay.labDate.text = chinaDate(LT(Text.from), from * SECOND) + chinaDate(LT(Text.to), end);
    lay.labMyRank.text = nMyRank ? `${nMyRank}` : LT(Text.unlisted);
    lay.RankName.text = grade.name;
    lay.boxLevEff.dataSource = grade.id;
    const forSale = triesForSale(this.tries, this.rule);
    lay.labChlgT.text = `${this.LeftFTime}`;
    lay.labChlgTByYB.text = `${forSale}）`;
    lay.btnBuyChlgT.visible = forSale > 0;
    this.drawAim(grade, this.summary);
    this.DrawLvReward();
  }

  private drawAim(grade: Grade, { dwVal, dwTmpVal, ...series }: stReturnDuanweiMainUIData) {
    const lay = this.uiView!;
    const next = gradeOf(grade.id + 1);
    // `dwVal` counts from the very first grade, the bar from the start of this one. With 520
    // points in a grade that begins at 500 and requires 100, the page shows 20/100 and a bar at
    // 0.2.
    const points = dwVal - beginOf(grade.id);
    // The last grade still shows ordinary progress until its total is exceeded; from then on the
    // bare number of points takes its place.
    const isAtTheTop = !next && dwVal > grade.totalPoints;
    // Enough points alone don't lead to the next grade. The player stays in this one with a full
    // bar until the promotion series is won, and the text below tells what it still takes.
    const isInSeries = !!next && points >= grade.reqPoints;
    lay.boxAimLevInfo.visible = !isAtTheTop;
    lay.boxMaxLevInfo.visible = isAtTheTop;
    lay.boxMaxLevInfo.text = `王者积分 ${points}`;
    lay.labPoints.text = `${points}/${grade.reqPoints}`;
    // Points can exceed the requirement, during a series for instance, so the bar is held at 1.
    lay.prgUpLev.value = Math.min(1, points / grade.reqPoints);
    lay.prgDowLev.value = Math.min(1, dwTmpVal / grade.downPoints);
    lay.boxNextLev.visible = !!next;
    lay.boxNextLev.dataSource = { icon: next?.SmallIcon ?? '', name: next?.name ?? '' };
    lay.labUpLevDesc.visible = isInSeries;
    // The requirement is a pair of wins and matches. With [3, 5], two matches played and one won,
    // the text says 5 - 2 = 3 matches left and 3 - 1 = 2 wins to go.
    const [wins = 0, matches = 0] = grade.upLevReq;
    const [left, more, won, end] = SERIES.map((text) => LT(text));
    // The subtraction is done first, and only then does the plus sign append the text to the
    // number.
    lay.labUpLevDesc.innerHTML =
      cStr(left!, PALE) +
      cStr(matches - series.nGradePlayNum + more!, GOLD) +
      cStr(wins - series.nGradeWins + won!, GOLD) +
      cStr(end!, PALE);
  }

  // ---- grade rewards ----------------------------------------------------------------------------

  private get highest(): number {
    // A `dwMaxIndex` of 0 falls back to the current grade. Like `canClaim`, this needs a summary.
    return this.summary!.dwMaxIndex || this.summary!.dwIndex;
  }
  private get canClaim(): boolean {
    // Goes by the best grade reached and not the current one, so a reward stays claimable after
    // dropping down.
    const grade = nextReward(this.summary!.firstPrize);
    return !!grade && this.highest >= grade.id;
  }

  private DrawLvReward() {
    const lay = this.uiView!;
    const { firstPrize } = this.summary!;
    // When no reward is left, the last claimed one stays on show, marked as claimed, instead of an
    // empty list.
    const grade = nextReward(firstPrize) ?? gradeOf(firstPrize);
    if (!grade) return;
    const isClaimed = firstPrize >= grade.id;
    // This leaves three states for the button: claimable, already claimed, or not reached yet.
    // Only the first enables it and shows the marker.
    const canClaim = !isClaimed && this.canClaim;
    const word = isClaimed ? Text.claimed : Text.missing;
    lay.listLevRwd.array = grade.levRwd;
    lay.btnGetLevRwd.disabled = !canClaim;
    lay.btnGetLevRwd.label = LT(canClaim ? Text.claim : word);
    lay.imgTipLevRwd.visible = canClaim;
    lay.labLevRwdDesc.innerHTML =
      cStr(LT(Text.first), BROWN) + cStr(grade.name, ORANGE) + cStr(LT(Text.canClaim), BROWN);
  }

  /** Offers to buy another match. Returns false if none are for sale. */
  ChkBuyFTime(tells = true): boolean {
    const canBuy = triesForSale(this.tries, this.rule) > 0;
    // Callers that pass false get the answer without the tip that none are left.
    if (!canBuy && tells) TipMsg.messageLocal(Text.soldOut);
    if (!canBuy) return false;
    // A function, so that `ifSamePrice` can work the price out again later. The text below holds
    // the price of this moment, and the last argument makes the offer anew with a current one.
    const price = () => priceOfTries(this.tries, this.rule);
    const text =
      cStr(LT(Text.spend), '#151515', 24) +
      cStr(price() + LT(Text.ingots), '#aa6c47', 24) +
      cStr(LT(Text.oneMore), '#151515', 24);
    const buy = () => this.ask(RankedAsk.UI_BUY);
    const agreed = ifSamePrice(price, buy, () => this.ChkBuyFTime());
    TipBox.STip(text, agreed);
    // True means that the offer is on screen, not that a match has been bought.
    return true;
  }

  protected override taps(): Taps<'chaofanduanwei'> {
    // Claiming goes through `ask` because it consumes something. The two log buttons just send a
    // query, and `showMatches` opens the window when the answer comes.
    return {
      btnBuyChlgT: () => this.ChkBuyFTime(),
      btnCombatWord: () => LayChaoFanSeasonInfo.getMe().declare(),
      btnTask: () => this.Op_Query(RankedAsk.UI_BATTLE_M_LOG),
      btnFindTarget: () => LayChaoFanMatch.getMe().TurnOn(),
      btnGetLevRwd: () => this.ask(RankedAsk.UI_FIRST_PRIZE),
      btnFmt: () => GlobalRef.s_FormationMgr.Open(ATTACK),
      btnRwdInfo: () => PanelKRLevRwd.getMe().TurnOn(),
      btnChlgRcd: () => this.Op_Query(RankedAsk.UI_BATTLE_P_LOG),
      btnSeasonRst: () => LayChaoFanSeasonInfo.getMe().TurnOn(),
      btnSeasonTop: () => PanelKRTopPlayer.getMe().TurnOn(),
      btnLevIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
}
