/** The ladder: the player's rank, opponents to challenge, and the top of all servers. */

import { setButtonCD } from '#customUI/setButtonCD';
import { handler } from '#engine';
import { TypeOfFight } from '#enmu/battle';
import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { contestDot, RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import {
  ladderBot,
  ladderFighter,
  ladderHero,
  ladderPlace,
  ladderRecord,
  ladderTarget,
} from '#logic/entity/bots';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { challenges, LadderAsk, ShareTo } from '#logic/entity/ladder';
import { standings } from '#logic/entity/standings';
import { priceOfTries, type TryRule, triesForSale, triesLeft } from '#logic/entity/tries';
import type { OnlyId } from '#logic/net/onlyId';
import type { Row } from '#logic/tables/CmnTable';
import type {
  Messages,
  pbHeroInfo,
  pbQueryTianTiFightRet,
  pbSimpleRankInfo,
  pbSimpleRankInfoEx,
  pbTiantiTimeUpdate,
  pbTiantiUI,
  pbUpdateTiantiRecs,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow, serverSeconds } from '#utils/player';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { wasSeenToday } from '../windows/worshipDay';
import { FLayKFJJRet } from './FLayKFJJRet';
import { LayKFJJBuyCnt } from './LayKFJJBuyCnt';
import { LayKFJJHeroPalace, VISITED } from './LayKFJJHeroPalace';
import { LayKFJJRank, rowOf } from './LayKFJJRank';
import { LayKFJJRec } from './LayKFJJRec';
import { LayKFJJTar } from './LayKFJJTar';
import { titleOf } from './titles';

const { ChatDefine_Guild: GUILD, ChatDefine_GameSvr: WORLD } = ChatDefine;
/**
 * These two codes of "31.23" count as success. DONE has the fight played first; QUICK_DONE goes
 * straight to the result.
 */
const DONE = 0;
const QUICK_DONE = 11;
/**
 * The value before the first answer. DrawUI and titleOf treat a negative rank as unlisted.
 */
const NOWHERE = -1;
/** Refusal of a purchase, in "31.30". */
const SOLD_OUT = 1;

const Text = { unlisted: 100430, noTries: 101347, rules: 250300 } as const;
/** First weekday on which it is open; Sunday counts as the end of the week. */
const FIRST_DAY = 164;
/** Required rank in the arena. */
const ARENA_PLACE = 178;
const POINTS_SHOP = 11;
const REFRESH_MS = 5000;
const TALL = 170;
/**
 * Indexes of the views target0 to target4. The literal types let `target${plate}` be checked as a
 * name of the view.
 */
const PLATES = [0, 1, 2, 3, 4] as const;
const ENTRY = contestDot(FunctionID.FID_KuafuLadder);

export class MgrKFJJ extends MgrCmn<Views['ladder']> {
  override readonly opensWith = FunctionID.FID_KuafuLadder;
  /** Rank from 0. */
  m_Rank = NOWHERE;
  heroes: pbHeroInfo[] = [];
  ranking: pbSimpleRankInfo[] = [];
  /**
   * Undefined until the server first sends it; until then the getters below count with zeros and
   * CanFightTime is false.
   */
  counts: pbTiantiTimeUpdate | undefined;

  private targets: pbSimpleRankInfoEx[] = [];
  private reports: pbUpdateTiantiRecs | undefined;
  /**
   * Kept from OnFightResult until showResult, which clears it so that it is shown once.
   */
  private result: pbQueryTianTiFightRet | undefined;
  /**
   * Shared by challenges, quick challenges, purchases and worship: none of them is sent unless the
   * lock is granted. Plain reloads of the page go out without it.
   */
  private readonly requestLock = new RequestLock();
  /** End of the daily ranking in ms. */
  private endsAt = 0;
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down, true, '[hh]:[mm]:[ss]');

  constructor() {
    super(view('ladder'));
  }

  override MgrInit() {
    this.m_Timer.ListenFun = handler(this, this.drawTime);
  }
  protected override takes(): Takes {
    return {
      // The place in the arena decides who may climb the ladder.
      '16.7': this.ChkRD,
      '31.21': this.answered,
      '31.22': this.SyncCnt,
      '31.23': this.OnFightResult,
      '31.25': this.UpdateRecs,
      '31.26': this.UpdateTar,
      '31.29': this.attacked,
      '31.30': this.bought,
      '31.31': this.worshipped,
      '31.34': ({ thecode }) => TipMsg.StrErr('31.34', thecode),
      '31.35': this.shared,
      '31.36': this.palaceChanged,
      '2.47': this.ChkRD,
      '28.29': this.dayBegan,
      GoResetLogin: this.playerLeaves,
      UIE_TTPoint: this.pointsChanged,
    };
  }

  /** The next account gets its own unread reports from the server. */
  private playerLeaves() {
    // Both belong to the account that leaves. If they stayed, the next one could open foreign
    // reports or see a foreign result.
    this.reports = this.result = undefined;
    RedDotBinder.STip(this, RedEm.RedEm_Laddre3, false);
  }

  // ---- used by other screens --------------------------------------------------------------------

  /** A resident of the ladder. */
  GetLBDetail(id: number): Row<'tiantibots_cp_utf8'> | undefined {
    return ladderBot(id);
  }
  /**
   * False as well while the counts are unknown, so a tap before the first answer can't start a
   * fight.
   */
  get CanFightTime(): boolean {
    return !!this.counts && triesLeft(this.tried, this.rule) > 0;
  }
  /** The server says how many challenges there are today, and how many can be bought. */
  private get rule(): TryRule {
    // fightmaxtime already includes bought challenges, so they are subtracted to get the free
    // ones. With a maximum of 8 and 1 bought, 7 are free; adding the bought one again elsewhere
    // then doesn't count it twice.
    const { fightmaxtime = 0, fightbuytime = 0, fightbuymaxtime = 0 } = this.counts ?? {};
    return { ...challenges, free: fightmaxtime - fightbuytime, most: fightbuymaxtime };
  }
  private get tried() {
    const { fighttime: used = 0, fightbuytime: bought = 0 } = this.counts ?? {};
    return { used, bought };
  }

  // ---- opening ----------------------------------------------------------------------------------

  /** Requests the page, which opens with the server's answer. */
  enter() {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_KuafuLadder)) return;
    // The callback does no more than open the page. Its content comes separately as "31.21"
    // through answered, which fills the fields even while the page is closed; Opened draws
    // whatever has arrived by then.
    this.send2svr('31.20', { querytype: LadderAsk.screen }, ({ thecode }) => {
      if (!thecode) this.TurnOn();
    });
  }
  private answered(reply: pbTiantiUI) {
    // The code is passed on for a message in either case, but a refused request leaves the fields
    // as they were.
    TipMsg.StrErr('31.21', reply.thecode);
    if (!reply.thecode) this.UpdateLay(reply);
  }

  private UpdateLay(reply: pbTiantiUI) {
    this.m_Rank = reply.myrank;
    this.heroes = reply.heros.map(ladderHero).sort((a, b) => a.therank - b.therank);
    this.ranking = reply.simpleranks.map(ladderPlace);
    // An answer without counts keeps the known ones, rather than dropping the player to zero
    // challenges.
    this.counts = reply.timeupdate ?? this.counts;
    // The remaining seconds become a fixed moment on the server's clock, so DrawUI can restart the
    // countdown at any later time without lengthening it.
    this.endsAt = serverNow() + reply.leftsecs * SECOND;
    this.UpdateTar(reply);
    this.refresh();
  }
  private refresh() {
    this.DrawUI();
    this.ChkRD();
  }

  /** The ranking is reset at midnight. */
  private dayBegan() {
    // The red dots depend on the weekday and on what was seen today, so they are checked even if
    // the page is closed. New data is requested just for an open page.
    this.refresh();
    if (this.isOpen) this.ask(LadderAsk.screen);
  }

  private ask(querytype: number, more: { parm1?: number; parm2?: number; parm3?: OnlyId } = {}) {
    this.send2svr('31.20', { querytype, ...more });
  }

  // ---- server messages --------------------------------------------------------------------------

  private SyncCnt(counts: pbTiantiTimeUpdate) {
    this.counts = counts;
    this.refresh();
    // The hero palace redraws too, as it may be open over the page when the counts change.
    LayKFJJHeroPalace.getMe().redraw();
  }
  /** Best rank at the top. */
  private UpdateTar({ targets }: { targets: readonly pbSimpleRankInfoEx[] }) {
    // DrawUI relies on this ascending order to find the nearest opponent ahead. A target without
    // basemsg sorts as rank 0, in front.
    const placeOf = ({ basemsg }: pbSimpleRankInfoEx) => basemsg?.rank ?? 0;
    this.targets = targets.map(ladderTarget).sort((a, b) => placeOf(a) - placeOf(b));
    this.DrawUI();
  }
  private UpdateRecs(reports: pbUpdateTiantiRecs) {
    // Stored even if the list is closed, since showReports opens it from here.
    this.reports = reports;
    const list = LayKFJJRec.getMe();
    // Reports may arrive before the list is loaded.
    if (list.isOpen || list.isComing) list.open(reports);
  }
  /** Another player has challenged him. */
  private attacked({ newrank }: Messages['31.29']) {
    // The new rank is shown at once; the ranking and the opponents follow with the reload, if the
    // page is open.
    this.m_Rank = newrank;
    RedDotBinder.STip(this, RedEm.RedEm_Laddre3, true);
    this.DrawUI();
    if (this.isOpen) this.ask(LadderAsk.screen);
  }
  private bought({ thecode }: Messages['31.30']) {
    TipMsg.StrErr('31.30', thecode);
  }
  private worshipped({ thecode, targetonlyid, votetime }: Messages['31.31']) {
    TipMsg.StrErr('31.31', thecode);
    // The hero may have left the palace between request and answer. Then there is no entry to
    // update, and nothing is redrawn.
    const hero = this.heroes.find(({ display }) => display?.onlyId === targetonlyid);
    if (thecode || !hero) return;
    // The server's total replaces the old number, so a repeated answer doesn't count twice.
    hero.votes = votetime;
    LayKFJJHeroPalace.getMe().redraw();
  }
  /** Another player has shared a fight: it joins the chat, like those of the replay hall. */
  private shared({ rec, sharetype, srcplayeronlyid, ...by }: Messages['31.35']) {
    const sides = [rec!.attacker!, ladderFighter(rec!.target!)];
    GlobalRef.s_ChatMgr.sendMsg({
      btChatType: sharetype === ShareTo.guild ? GUILD : WORLD,
      dwSrcOnlyId: srcplayeronlyid,
      szName: by.srcname,
      headId: by.headid,
      headframeid: by.srcheadframeid,
      nLev: by.srclev,
      dwSendTime: serverSeconds(),
      szChatMsg: sides.map(({ name }) => playerName(name)).join(' VS '),
      chatspecialtype: ChatSpecialKind.RECORD_SHARE,
      i64parm1: rec!.recordid,
      i32parm1: TypeOfFight.TF_LAD,
    });
  }
  private palaceChanged({ heros }: Messages['31.36']) {
    this.heroes = heros.map(ladderHero);
    LayKFJJHeroPalace.getMe().redraw();
  }
  private pointsChanged({ finalValue }: { finalValue: number | string }) {
    // Points that arrive before the counts are dropped, since there is no object to hold them. The
    // value may come as a string, hence the conversion.
    if (this.counts) this.counts.point = Number(finalValue);
    this.DrawUI();
  }

  // ---- challenges -------------------------------------------------------------------------------

  challenge({ rank: parm1, botid: parm2, onlyid: parm3 }: pbSimpleRankInfo) {
    // The rank is sent as the player saw it, next to the opponent's ids. In the ladder test the
    // server refuses if the opponent has moved meanwhile, and no challenge is used up.
    if (this.requestLock.acquire()) this.ask(LadderAsk.fight, { parm1, parm2, parm3 });
  }
  private choose(target: pbSimpleRankInfoEx) {
    if (GlobalRef.s_KF_RaceField.OpenByFighting()) return;
    // Here a lack of challenges is merely reported, whereas quickChallenge offers to buy one. An
    // opponent with cards is shown in a window first; one without them is challenged directly.
    if (!this.CanFightTime) TipMsg.messageLocal(Text.noTries);
    else if (target.cards.length) LayKFJJTar.getMe().OpenLay(target);
    else this.challenge(target.basemsg!);
  }
  private quickChallenge() {
    // The last result is about to cover the page.
    if (FLayKFJJRet.getMe().isComing) return;
    if (!this.CanFightTime) this.askToBuy();
    else if (this.requestLock.acquire()) this.ask(LadderAsk.quick);
  }

  private OnFightResult(reply: pbQueryTianTiFightRet) {
    TipMsg.StrErr('31.23', reply.thecode);
    // With any other code the message is all that happens: the rank and a result still waiting are
    // left alone.
    if (reply.thecode !== DONE && reply.thecode !== QUICK_DONE) return;
    const record = ladderRecord(reply.fightresult!, reply.targetbotid);
    // Stored before the fight is played, because showResult reads it afterwards. The record
    // replaces the raw one so that playback and result window use the same data.
    this.result = { ...reply, fightresult: record };
    this.m_Rank = reply.mynewrank;
    if (reply.thecode === QUICK_DONE) this.showResult();
    else GlobalRef.s_HandleFight.PlayOwn(record, reply.prizeitem);
  }
  /** Shows the result once, after the fight has been watched. */
  showResult() {
    // Without a stored result no window opens, but an open page is still reloaded.
    if (this.result) FLayKFJJRet.getMe().open(this.result);
    this.result = undefined;
    // Reload the ranking, which has changed.
    if (this.isOpen) this.ask(LadderAsk.screen);
  }

  private askToBuy() {
    // The server isn't asked when no more can be bought; its own refusal text for "31.30" is shown
    // locally instead.
    if (!triesForSale(this.tried, this.rule)) return TipMsg.StrErr('31.30', SOLD_OUT);
    const price = priceOfTries(this.tried, this.rule);
    // The price is passed as a number besides the text. In the ladder test, a ticked "don't ask"
    // at 20 no longer holds when the price rises to 30.
    LayKFJJBuyCnt.getMe().OpenLay(`花费${price}元宝，多挑战1次？`, price);
  }
  buy() {
    if (this.requestLock.acquire()) this.ask(LadderAsk.buy);
  }
  worship(parm3: OnlyId) {
    if (this.requestLock.acquire()) this.ask(LadderAsk.worship, { parm3 });
  }

  // ---- red dots ---------------------------------------------------------------------------------

  ChkRD() {
    const isNew = this.isOpenToday && !wasSeenToday(VISITED);
    RedDotBinder.STip(this, RedEm.RedEm_Laddre4, isNew);
    // The entry's dot covers two reasons: the palace has not been visited today, or a challenge is
    // left. After a visit with 2 challenges left, the palace's dot is off and this one stays on.
    // On a closed day both are off.
    RedDotBinder.STip(this, ENTRY, isNew || (this.isOpenToday && this.CanFightTime));
  }
  /** Players who never reached the required arena rank are excluded. */
  get isOpenToday(): boolean {
    // getWeekDay gives 0 for Sunday, which would fail the comparison below and is therefore let
    // through first. If the first day were 3, then 3 to 6 and 0 would pass, but 1 and 2 would not.
    // A place of 0 means no arena rank and fails at once.
    const weekday = TimerOfSvr.getWeekDay();
    const { bestInArena: place } = standings;
    const mayClimb = place > 0 && place <= GlobalID.getVal(ARENA_PLACE);
    return mayClimb && (!weekday || weekday >= GlobalID.getVal(FIRST_DAY));
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const { listRank, imgArrow, imgTipPalace, imgTipReport } = this.uiView!;
    // Gives the fight screen this page to return to.
    GlobalRef.s_KF_RaceField.Lay2OpenOnEnd = this;
    BindLSTip(listRank, imgArrow);
    RedDotBinder.DBind(imgTipPalace, RedEm.RedEm_Laddre4);
    RedDotBinder.DBind(imgTipReport, RedEm.RedEm_Laddre3);
  }
  override Opened() {
    FeatureUtils.standMe(this.uiView!.boxOwn, TALL);
    // DrawUI does nothing while the page is closed, so data received earlier is drawn here.
    this.DrawUI();
  }
  override Closed() {
    // DrawUI starts the countdown again the next time the page opens.
    this.m_Timer.EndRun();
  }

  private DrawUI() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    lay.labMyRank.text = this.m_Rank < 0 ? LT(Text.unlisted) : `${this.m_Rank + 1}`;
    lay.labMyRank.fontSize = this.m_Rank < 0 ? 34 : 56;
    lay.labMyScore.text = `积分${this.counts?.point ?? 0}`;
    lay.labTitle.text = titleOf(this.m_Rank);
    lay.boxTries.setTries(this.tried, this.rule, handler(this, this.askToBuy), true);
    // At the top, some opponents stand behind the player: beating them leads nowhere.
    const isAhead = ({ basemsg }: pbSimpleRankInfoEx) =>
      this.m_Rank < 0 || basemsg!.rank < this.m_Rank;
    // The targets ascend by rank, so the last one ahead is the nearest. For a player at rank 5 and
    // targets at 1, 3, 4, 7 and 9 it is the one at 4. An unlisted player gets the last target; the
    // one at rank 0 gets none.
    const next = this.targets.findLast(isAhead);
    for (const plate of PLATES) {
      // Fewer than five targets leave the remaining plates with null, which removes opponents
      // drawn earlier.
      const target = this.targets[plate];
      lay[`target${plate}`].dataSource = target
        ? {
            who: target.basemsg!,
            isNext: target === next,
            choose: handler(this, this.choose, [target]),
          }
        : null;
    }
    lay.listRank.array = this.ranking.map(rowOf);
    // An end that has passed gives 0 instead of a negative time.
    this.m_Timer.StartRun(Math.max(0, this.endsAt - serverNow()));
  }
  private drawTime(_ms: number, text: string) {
    if (this.isOpen) this.uiView!.labTime.text = text;
  }

  protected override taps(): Taps<'ladder'> {
    return {
      btnRefresh: () => {
        setButtonCD(this.uiView!.btnRefresh, REFRESH_MS);
        this.ask(LadderAsk.targets);
      },
      btnQuick: this.quickChallenge,
      btnPalace: () => LayKFJJHeroPalace.getMe().TurnOn(),
      btnReport: this.showReports,
      btnRank: () => LayKFJJRank.getMe().TurnOn(),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, POINTS_SHOP),
      btnIntro: () => PanelIntro.getMe().showDesc(Text.rules),
    };
  }
  private showReports() {
    // The dot goes out even if no reports have arrived; in that case the tap opens nothing.
    RedDotBinder.STip(this, RedEm.RedEm_Laddre3, false);
    if (this.reports) LayKFJJRec.getMe().open(this.reports);
  }
}
