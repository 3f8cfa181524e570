/**
 * The fight for towns: the camp, and all messages from the server. The map of an area, a town's
 * gate and the player's own towns have separate panels.
 */

import { handler } from '#engine';
import { CardFormatDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Pass } from '#enmu/Pass';
import { RedEm } from '#enmu/RedEm';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { lineUps } from '#logic/entity/LineUps';
import { passes } from '#logic/entity/passes';
import { TownAsk, TownChange } from '#logic/entity/territories';
import type { Row } from '#logic/tables/CmnTable';
import type {
  pbSFAreaData,
  pbSFPlayerSomeInfo,
  pbSFSingleBox,
  pbSingleSFCityWithDisplay,
  pbStreetFightQuery,
  pbStreetFightRet,
  pbSyncSFBox,
} from '#netData';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { GetTimeShowMod } from '../activity/timeLeft';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { JieDouChaPanel } from './JieDouChaPanel';
import { JieDouFormat } from './JieDouFormat';
import { JieDouGift } from './JieDouGift';
import { JieDouListPanel } from './JieDouListPanel';
import { canEnterOne, JieDouTypePanel } from './JieDouTypePanel';
import { isFull, type Supply, secondsToFull } from './KaiTuoCell';
import { KaiTuoZheTask } from './KaiTuoZheTask';
import { MgrJDTeamRwd } from './MgrJDTeamRwd';
import { MyJieDouPanel } from './MyJieDouPanel';
import { ENTRY, productsOf, townWith } from './towns';

const { NCFT_SF_DEF1, NCFT_SF_DEF2, NCFT_SF_DEF3 } = CardFormatDefine;
const DEFENCES = [NCFT_SF_DEF1, NCFT_SF_DEF2, NCFT_SF_DEF3];

const [RULES, TAKE, UNLOCK, FULL] = [200804, 100255, 200818, 200816];
/**
 * Separate owner of the dots for full tries, so that they don't interfere with those for full
 * chests.
 */
const TRIES_DOT_OWNER = { opensWith: FunctionID.FID_JieDou };
const SHOP = 24;
const HEIGHT = 190;

export class JieDouManager extends MgrCmn<Views['xunBao/xunbao']> {
  override readonly opensWith = FunctionID.FID_JieDou;
  /** Remaining attacks, and since when the next one has been regenerating. */
  tries = 0;
  restsSince = 0;
  /** End of the protection from attacks, in seconds since 1970. */
  safeUntil = 0;
  private charmsUsed = 0;
  /** Ingots earned by points beyond the pass's last level. */
  ingots = 0;

  private area: pbSFAreaData | undefined;
  /** What the player has requested to see. Other answers only update the data. */
  private requested: 'area' | 'town' | undefined;
  private readonly chests = new Entries<pbSFSingleBox>('boxtype');
  private readonly m_Timer = new TimerOfSvr(TimerCountType.CTT_Down);
  private readonly nextFull = new TimerOfSvr(TimerCountType.CTT_Down);

  constructor() {
    super(view('xunBao/xunbao'));
  }

  override MgrInit() {
    this.m_Timer.ListenFun = handler(this, this.drawSeason);
    this.nextFull.ListenFun = handler(this, this.watchChests);
    // These managers must exist before the login data arrives.
    JieDouGift.getMe();
    MyJieDouPanel.getMe();
    KaiTuoZheTask.getMe();
  }
  protected override takes(): Takes {
    return {
      '31.215': this.answered,
      '31.216': this.areaCame,
      '31.218': this.recieveJieDouInfo,
      '31.220': this.townCame,
      '31.225': this.chestsCame,
      '2.47': this.opensAnew,
      '28.29': this.requestSeason,
      UIE_MainPLev: this.opensAnew,
      UIE_ConInited: this.askForTowns,
    };
  }
  /** The city has a dot for goods in the player's towns. */
  private askForTowns() {
    const isKnown = GlobalRef.s_FOpen.FunOK(FunctionID.FID_JieDou);
    if (isKnown) this.send2svr('31.214', { querytype: TownAsk.ownTowns });
  }
  private opensAnew() {
    this.checkTries();
    this.checkRwdRd();
    JieDouTypePanel.getMe().redraw();
  }

  // ---- used by others ---------------------------------------------------------------------------

  open() {
    this.TurnOn();
  }
  /** What a town produces in a day. */
  getEarn(town: Row<'SeizeTerritory_cp'>) {
    return productsOf(town);
  }
  get isMaxProtect(): boolean {
    return this.charmsUsed >= GlobalID.getVal(GameValue.townCharms);
  }
  /** Whether the pioneers' pass is unlocked. */
  get isPaid(): boolean {
    return passes.isUnlocked(Pass.PIONEER);
  }
  /** Whether a hero defends a town. Those who only assist there are free to join other teams. */
  isFight(hero: number): boolean {
    const guards = DEFENCES.flatMap((kind) => Object.values(lineUps.of(kind).heroes));
    return guards.some(({ cardonlyid }) => cardonlyid === hero);
  }

  // ---- areas and towns --------------------------------------------------------------------------

  showArea(parm1: number) {
    this.requested = 'area';
    this.send2svr('31.214', { querytype: TownAsk.area, parm1 });
  }
  showTown({ type: parm1, index: parm2 }: Row<'SeizeTerritory_cp'>) {
    this.requested = 'town';
    this.send2svr('31.214', { querytype: TownAsk.town, parm1, parm2 });
  }
  /** Requests the displayed area again. `force` opens it when the answer arrives. */
  refUIMsg(force = false) {
    const { isOpen, isComing } = JieDouListPanel.getMe();
    if (!this.area || !(force || isOpen || isComing)) return;
    if (force) this.showArea(this.area.areaid);
    else this.send2svr('31.214', { querytype: TownAsk.area, parm1: this.area.areaid });
  }

  /** Returns true once if the player has requested to see this. */
  private takeRequest(what: 'area' | 'town'): boolean {
    const isSo = this.requested === what;
    if (isSo) this.requested = undefined;
    return isSo;
  }
  private areaCame(area: pbSFAreaData) {
    this.area = area;
    JieDouListPanel.getMe().showMe(area, !this.takeRequest('area'));
  }
  private townCame({ cityinfo: [city], displayinfo, onlyrefresh }: pbSingleSFCityWithDisplay) {
    JieDouListPanel.getMe().updateCity(city);
    if (!city || onlyrefresh || !this.takeRequest('town')) return;
    const isOwn = !!city.playeroid && city.playeroid === LoginDefine.s_LoginOnlyID;
    if (isOwn) MyJieDouPanel.getMe().showMe();
    else JieDouChaPanel.getMe().showMe(townWith(city.city, city), displayinfo[0]);
  }

  private answered({ querymsg, thecode, parm1 }: pbStreetFightRet) {
    const { querytype } = querymsg ?? {};
    if (!thecode) {
      if (querytype === TownAsk.season) this.m_Timer.StartRun((parm1 - serverSeconds()) * SECOND);
      return;
    }
    const town = JieDouListPanel.getMe().data;
    if (querytype === TownAsk.town && town && this.takeRequest('town')) {
      JieDouChaPanel.getMe().showMe(town);
    } else TipMsg.StrErr('31.215', thecode);
    // There will be no other answer.
    this.requested = undefined;
    const isAttack = querytype === TownAsk.fightGuards || querytype === TownAsk.fightOwner;
    if (isAttack && Object.values<number>(TownChange).includes(thecode)) this.reopenGate(querymsg!);
  }
  /**
   * Returns to the gate to show the town's new state, as it has changed while the player was
   * arranging the line-up.
   */
  private reopenGate({ parm2: town }: pbStreetFightQuery) {
    JieDouFormat.getMe().TurnOff();
    this.showTown(townWith(town).row);
  }

  // ---- tries and protection ---------------------------------------------------------------------

  private recieveJieDouInfo(info: pbSFPlayerSomeInfo) {
    const hasFlipped = !this.safeUntil !== !info.protectedendtime;
    if (hasFlipped && !JieDouFormat.getMe().isOpen) this.refUIMsg();
    const most = GlobalID.getVal(GameValue.townAttacks);
    this.tries = most - info.attcnt;
    this.restsSince = info.lastbacktime;
    this.charmsUsed = info.protectitemdaycnt;
    this.safeUntil = info.protectedendtime;
    this.ingots = info.nowyb;
    this.checkTries();
    JieDouListPanel.getMe().renderPanel();
  }

  private checkTries() {
    const isRested = this.tries === GlobalID.getVal(GameValue.townAttacks);
    for (const dot of [RedEm.RedEm_DOMAIN_REC, ENTRY]) {
      RedDotBinder.STip(TRIES_DOT_OWNER, dot, isRested && canEnterOne());
    }
  }

  // ---- chests -----------------------------------------------------------------------------------

  private chestsCame({ boxs }: pbSyncSFBox) {
    this.chests.update(boxs);
    this.watchChests();
  }
  /** The server doesn't say when a chest is full, so the dots are drawn again at that moment. */
  private watchChests() {
    this.drawLoginRwds();
    const left = this.supplies.map(secondsToFull).filter((seconds) => seconds > 0);
    if (!left.length) return this.nextFull.EndRun();
    const next = Math.min(...left) * SECOND;
    this.nextFull.StartRun(next, next, next);
  }
  private get supplies(): [free: Supply, paid: Supply] {
    return [
      { startTime: this.chests.get(0)?.producttime || serverSeconds() },
      { startTime: this.chests.get(1)?.producttime || serverSeconds(), isJY: true },
    ];
  }
  private checkRwdRd() {
    const [free, paid] = this.supplies;
    RedDotBinder.STip(this, ENTRY, isFull(free) || (this.isPaid && isFull(paid)));
  }
  private drawLoginRwds() {
    this.checkRwdRd();
    if (!this.uiView) return;
    const [free, paid] = this.supplies;
    this.uiView.item1.dataSource = free;
    this.uiView.item2.dataSource = paid;
    this.uiView.overTip.visible = isFull(free);
  }
  /** Called by the pass when it is unlocked. */
  changeUnlockShow(isPaid: boolean) {
    if (!this.uiView) return;
    this.uiView.btnUnlock.label = LT(isPaid ? TAKE : UNLOCK);
    this.uiView.suo.visible = !isPaid;
    this.drawLoginRwds();
  }

  // ---- page -------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return !GlobalRef.jieDouField.OpenByFighting() && super.CanOpen();
  }
  override InitLay() {
    const lay = this.uiView!;
    lay.overTip.text = LT(FULL);
    StageMgr.GetMe().leadsTo(this, JieDouListPanel.getMe(), KaiTuoZheTask.getMe());
    RedDotBinder.DBind(lay.imgTipRecord, RedEm.RedEm_DOMAIN_REC);
    RedDotBinder.DBind(lay.imgTipNormal, RedEm.RedEm_DOMAIN_RWD_1);
    RedDotBinder.DBind(lay.imgTipJY, RedEm.RedEm_DOMAIN_RWD_2);
    RedDotBinder.DBind(lay.imgTipTask, RedEm.RedEm_DOMAIN_Task);
    RedDotBinder.DBind(lay.imgtiprwd, RedEm.RedEm_DOMAIN_RWD_3);
  }
  override Opened() {
    this.requestSeason();
    this.changeUnlockShow(this.isPaid);
    FeatureUtils.standMe(this.uiView!.boxOwn, HEIGHT);
  }

  /** Requests the end of the season. At midnight the next one may begin. */
  private requestSeason() {
    if (this.isOpen) this.send2svr('31.214', { querytype: TownAsk.season });
  }
  private drawSeason(left: number) {
    if (!this.uiView) return;
    const { str, isShort } = GetTimeShowMod(left);
    Object.assign(this.uiView.labEndTime, { text: str, state: !isShort });
  }

  protected override taps(): Taps<'xunBao/xunbao'> {
    return {
      btnFloor: () => JieDouTypePanel.getMe().TurnOn(),
      btnEarn: () => MyJieDouPanel.getMe().showMe(),
      btnGHSY: () => MgrJDTeamRwd.getMe().TurnOn(),
      btnAnBao: this.showPass,
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(1, SHOP),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnNormalGet: () => this.takeFrom(0),
      btnUnlock: () => (this.isPaid ? this.takeFrom(1) : this.showPass()),
    };
  }
  private takeFrom(parm1: number) {
    this.send2svr('31.214', { querytype: TownAsk.chest, parm1 });
  }
  private showPass() {
    KaiTuoZheTask.getMe().TurnOn();
  }
}
