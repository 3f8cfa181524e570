/**
 * The expedition: a path of rows with one place to choose in each. The server stores the path; this
 * page shows it, requests the chosen places and opens what is there. `Way` draws the path.
 */

import { mainTimer } from '#engine';
import { FullFormationDef } from '#enmu/card';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { RedEm } from '#enmu/RedEm';
import { HeroListKind } from '#enmu/role';
import { YZTypeDef } from '#enmu/YZTypeDef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  stBaseItemInfo,
  stExpeditionCustomData,
  stSyncExpeditionData,
  stSyncExpeditionRareItem,
  stSyncHeroList,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { DAY, HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { RequestLock } from '../RequestLock';
import type { SilkBag } from '../runtime/yuanzheng/RTYZBuf';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { LayYZBufSel } from './LayYZBufSel';
import { LayYZBufs } from './LayYZBufs';
import { LayYZChooseLv } from './LayYZChooseLv';
import { LayYZRestore } from './LayYZRestore';
import { LayYZRevive } from './LayYZRevive';
import { LayYZShop } from './LayYZShop';
import { LayYZStage } from './LayYZStage';
import { LayYZTavern } from './LayYZTavern';
import { Way } from './Way';
import { woundedHeroes } from './woundedHeroes';

const RULES = 101923;
const BACK_TO_THE_HOUSE = 99;
/** Action that opens the choice of routes there. */
const CHOOSE_ANEW = 47;
const [DAYS, HOURS, MINUTES] = [101429, 101228, 101229];
const RESETS = 100710;
const CLOCK = 22;

const { YD_BuJi: SPRING, YD_FuHuo: HEALER, YD_Portal: PORTAL } = YZTypeDef;

/**
 * Server messages fill three separate states: the path in `info`, the heroes, and the silk bags.
 * Moves are sent as requests and change none of them locally; the page is redrawn when the
 * answering state arrives.
 */
export class MgrYZ extends MgrCmn<Views['yuanzheng']> {
  override readonly opensWith = FunctionID.FID_YuanZheng;
  /** The latest state from the server. */
  info: stSyncExpeditionData | undefined;
  /** The player's silk bags, and those offered to choose from. */
  bags: readonly SilkBag[] = [];
  offeredBags: readonly SilkBag[] = [];
  /** True from opening until the path is drawn. */
  isFirst = false;

  /** End of the expedition in ms. */
  private ends = 0;
  /**
   * Kept as received. HeroList derives the entities from it on each read, so there is no second
   * copy to keep in step.
   */
  private heroes: stSyncHeroList | undefined;
  private readonly requestLock = new RequestLock();
  private readonly way = new Way(this);

  constructor() {
    super(view('yuanzheng'));
  }

  override MgrInit() {
    GlobalRef.m_InsMgr.registerSysMan(FunctionID.FID_YuanZheng, this, RedEm.RedEm_Yuanzheng);
    // checkBuffSelOpen does nothing while the page is closed, so an offer that arrived during a
    // battle is checked again when the result window closes.
    LayJieSuan2.follow(InsMapType.IMT_YuanZheng, { closed: () => this.checkBuffSelOpen() });
  }
  protected override takes(): Takes {
    return {
      '2.29': this.OnSync,
      '2.32': (stall) => this.arrived(() => LayYZShop.getMe().open(stall)),
      '2.33': this.syncHeroes,
      '2.36': (foe) => this.arrived(() => LayYZStage.getMe().ShowStage(foe)),
      '2.40': this.SyncBuf,
      '2.41': (guests) => this.arrived(() => LayYZTavern.getMe().open(guests)),
      '28.29': this.askAnew,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
    };
  }

  /** Opens a place's window, unless the player has left the page. */
  private arrived(open: () => void) {
    if (this.isOpen) open();
  }

  // ---- server messages --------------------------------------------------------------------------

  private OnSync(info: stSyncExpeditionData) {
    this.info = info;
    // The server sends the remaining seconds, which become a fixed end time here, so the clock can
    // count down without further messages: 60 seconds left give an end 60000 ms from now.
    this.ends = serverNow() + info.nSecVal * SECOND;
    this.ChkRD();
    // The state and red dots are updated even when the page is closed, as other screens ask for
    // them. Drawing needs the open page.
    if (!this.isOpen) return;
    if (this.stageLev) this.draw();
    else this.isOver();
  }
  /** A new expedition begins, so the displayed path is outdated. */
  private isOver() {
    this.eventEnds();
    GameAction.doAction(CHOOSE_ANEW);
  }

  private syncHeroes(list: stSyncHeroList) {
    // The message type is shared by several modes, and a list of another one must not replace
    // these heroes.
    if (list.funcType !== HeroListKind.HK_YuanZheng) return;
    this.heroes = list;
    // The line-up editor gets the new heroes before the stage window is redrawn, so that window
    // doesn't show a line-up with outdated wounds.
    GlobalRef.s_YZFormationMgr.SetDic(FullFormationDef.FF_YuanZheng, this.HeroList);
    this.ChkRD();
    LayYZStage.getMe().redraw();
  }

  private SyncBuf(record: stSyncExpeditionRareItem) {
    const bagsOf = (ids: readonly number[]) =>
      ids.flatMap((id, index) => {
        // Ids without a table row are dropped, but `index` remains the position in the server's
        // list. If the second of three ids is unknown, the others keep 0 and 2.
        const tpl = GetLB('yuanzhengskill_cp').find(id);
        return tpl ? { index, tpl } : [];
      });
    this.bags = bagsOf(record.allItems);
    this.offeredBags = bagsOf(record.waitGetItems);
    this.ChkRD();
    this.checkBuffSelOpen();
  }
  /** A silk bag must be chosen before moving on. */
  checkBuffSelOpen() {
    if (this.isOpen && this.offeredBags.length) LayYZBufSel.getMe().TurnOn();
  }

  private askAnew() {
    if (this.isOpen) this.send2svr('2.34');
  }

  // ---- queries ----------------------------------------------------------------------------------

  /** The chosen route, 0 for none. */
  get stageLev(): number {
    return this.info?.nModel ?? 0;
  }
  get curLev(): number {
    return this.info?.nSubID ?? 0;
  }
  get curPos(): number {
    const row = this.info?.Layers[this.curLev]?.info ?? [];
    // Places with a negative type were not chosen, so the first other one is where the player
    // stands: types -1 and 4 give 1. A missing row, or one without such a place, gives 0 instead
    // of -1.
    return Math.max(
      0,
      row.findIndex(({ nType }) => nType >= 0),
    );
  }
  get PassInfo(): readonly stBaseItemInfo[] {
    return this.info?.passinfo ?? [];
  }
  get HeroList(): EntityCard[] {
    return woundedHeroes(this.heroes);
  }
  GetStageInfo(row: number, pos: number): stExpeditionCustomData | undefined {
    return this.info?.Layers[row]?.info[pos];
  }
  private GetStageLvCnt(row: number): number {
    return this.info?.Layers[row]?.info.length ?? 0;
  }

  /**
   * Whether the player can enter a place: it is in the next row, or it is his unfinished current
   * one.
   */
  ChkCanMoveTo(row: number, pos: number): boolean {
    const place = this.GetStageInfo(row, pos);
    // Places that don't exist, were left out or are finished can't be entered.
    if (!place || place.nType < 0 || place.nState) return false;
    // In row 2, each remaining place of row 3 is allowed, but of row 2 just the player's own. An
    // unfinished current place doesn't rule out the next row here; the server answers that with a
    // refusal.
    return row === this.curLev + 1 || (row === this.curLev && pos === this.curPos);
  }

  // ---- the page ---------------------------------------------------------------------------------

  override CanOpen(): boolean {
    if (!super.CanOpen()) return false;
    // Without a route, the choice of routes opens in place of the page. The result is still false,
    // because stageLev stays 0 until the server sends the chosen route.
    if (!this.stageLev) this.CanChoose();
    return this.stageLev > 0;
  }
  CanChoose() {
    if (GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_YuanZheng)) LayYZChooseLv.getMe().TurnOn();
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hideSheildTip: true, noShield: true });
    RedDotBinder.DBind(this.uiView!.imgTipSelect, RedEm.RedEm_Yuanzheng2);
    // Way reaches the widgets through uiView, so it is bound here and not in the constructor.
    this.way.bind();
  }
  override Opened() {
    // Must be set before drawing: Way reads it to place the hero without a hop and to drop the
    // models.
    this.isFirst = true;
    // The state known so far is drawn at once below, and the answer to this request draws it again
    // through OnSync.
    this.send2svr('2.34');
    this.ChkRD();
    this.draw();
    mainTimer.loop(SECOND, this, this.drawClock);
  }
  override Closed() {
    // Stops the clock started in Opened, which would otherwise go on writing to a closed page and
    // sending requests.
    mainTimer.clearAll(this);
  }

  private draw() {
    if (!this.isOpen || !this.stageLev) return;
    this.way.draw();
    // Cleared after Way has read it, so that later states move the hero with a hop and leave the
    // models standing.
    this.isFirst = false;
    this.drawClock();
  }

  private drawClock() {
    const left = this.ends - serverNow();
    // After the end, each tick asks for the state again until OnSync sets a new end or finds no
    // route. The shown time stays at zero meanwhile.
    if (left <= 0) this.send2svr('2.34');
    // The largest unit that still fits selects the format: 25 hours left use the one with days, 5
    // hours the one with hours, 20 minutes the last.
    const format = LT(left >= DAY * SECOND ? DAYS : left >= HOUR * SECOND ? HOURS : MINUTES);
    const time = TimerOfSvr.FmtDateMs(format, Math.max(0, left), true);
    const [white, green] = ['#ffffff', '#8eee08'];
    this.uiView!.labResetCD.innerHTML =
      cStr('远征', white, CLOCK) + cStr(time, green, CLOCK) + cStr(LT(RESETS), white, CLOCK);
  }

  protected override taps(): Taps<'yuanzheng'> {
    return {
      btnClose: () => {
        this.TurnOff();
        GameAction.doAction(BACK_TO_THE_HOUSE);
      },
      btnHeroList: () => LayYZRestore.getMe().ShowHeroes(),
      btnRevive: () => LayYZRevive.getMe().TurnOn(),
      // While an offer is waiting, the button leads back to the choice; the player's own bags are
      // shown once it is made.
      btnSkills: () =>
        this.offeredBags.length ? this.checkBuffSelOpen() : LayYZBufs.getMe().TurnOn(),
      Tips: () => PanelIntro.getMe().showDesc(RULES),
    };
  }

  // ---- moving -----------------------------------------------------------------------------------

  /** Called when a place is tapped. */
  visit(row: number, pos: number) {
    // Read with a fallback, as the place may not exist. The check on the next line rejects that
    // case before the type is used.
    const type = this.GetStageInfo(row, pos)?.nType;
    if (!this.ChkCanMoveTo(row, pos)) return;
    // A portal has its own request. The spring and the healer first open a window, which gets the
    // row and position. Other places are requested directly, and their windows open when the
    // server's message reaches `arrived`.
    if (type === PORTAL) this.scaleUI();
    else if (type === SPRING || type === HEALER) {
      LayYZRestore.getMe().ShowYZRestore(row, pos, type === HEALER, Number(type === HEALER));
    } else this.goTo(row, pos);
  }
  /** `parm` is specific to the place, such as the hero to hire. */
  goTo(subId: number, pos: number, parm = 0, usewinitem = false) {
    // A request made while the lock is held is dropped, not queued, so quick taps can't send two
    // moves.
    if (this.requestLock.acquire()) this.send2svr('2.30', { subId, pos, parm, usewinitem });
  }
  /** Moves to the next floor, with an animation. */
  private scaleUI() {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_YZGONEXT);
    // Makes the next draw treat the new floor like a first opening, so its models drop into place.
    this.isFirst = true;
    this.send2svr('2.31');
  }

  // ---- red dots ---------------------------------------------------------------------------------

  private ChkRD() {
    const leader = this.heroes?.myHeros.find(
      ({ hero }) => hero?.cardonlyid === GlobalData.data.LeaderID,
    );
    // The dot invites the player to choose a route if he has none. On a route it needs a further
    // row and a leader with life left, so it goes out after the last row and when the leader has
    // fallen. Until the hero list arrives, the leader counts as fallen.
    const canGoOn = !this.stageLev || (this.GetStageLvCnt(this.curLev + 1) > 0 && !!leader?.hpnow);
    RedDotBinder.STip(this, RedEm.RedEm_Yuanzheng, !!this.info && canGoOn);
    RedDotBinder.STip(this, RedEm.RedEm_Yuanzheng2, this.offeredBags.length > 0);
  }
}
