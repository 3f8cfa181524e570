/**
 * The endless trial: consecutive waves without healing. A run starts with the line-up, offers a
 * blessing before some waves, and lasts until a fight is lost or abandoned.
 */

import { handler } from '#engine';
import { FullFormationDef } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { InsMapType } from '#enmu/InsMapType';
import { RedEm } from '#enmu/RedEm';
import { HeroListKind } from '#enmu/role';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { ENDLESS_RANKING, rewardsOf, wavesWithGift } from '#logic/entity/endless';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  stEndlessfightBuffList,
  stEndlessfightIngData,
  stSyncEndlessfightData,
  stSyncHeroList,
} from '#netData';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { CurrentMap } from '../battle/CurrentMap';
import { woundedHeroes } from '../heroExpd/woundedHeroes';
import { MgrCmn } from '../MgrCmn';
import { hasUnlocked } from '../mall/goods';
import { LayChooseBuf } from '../panels/LayChooseBuf';
import { LayFriendSupport } from '../panels/LayFriendSupport';
import { LayRank } from '../panels/LayRank';
import { LayRewards } from '../panels/LayRewards';
import { RequestLock } from '../RequestLock';
import { LayRewardsBuf } from '../shilianta/LayRewardsBuf';
import { PanelIntro } from '../tips/PanelIntro';
import { GameAction } from './GameAction';

const COMPANY = FullFormationDef.FF_UnEnd;
const RULES = 260200;
const UNLISTED = 100430;
const SHOP = 12;
const ALL = -1;
const OPEN_MINE = 99;
/**
 * Results after which the wave can start: a blessing was chosen now or before, or there is none.
 */
const CAN_ENTER = [11, 12, 13];

export class MgrShiLian extends MgrCmn<Views['fubenshilian']> {
  override readonly opensWith = FunctionID.FID_WuJing;
  info: stSyncEndlessfightData | undefined;
  private heroes: stSyncHeroList | undefined;
  /** A run is active, and the server's offers belong to it. */
  private isRunning = false;
  private currentWave = 0;
  /** Next wave of an interrupted run; 0 for none. */
  private interruptedWave = 0;
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('fubenshilian'));
  }

  override MgrInit() {
    GlobalRef.m_InsMgr.registerSysMan(FunctionID.FID_WuJing, this, RedEm.RedEm_WJ1);
    const { IMT_WuJing: map } = InsMapType;
    CurrentMap.me.addInOutActHandler(
      map,
      () => LayRewardsBuf.getMe().SetStage(),
      () => LayRewardsBuf.getMe().TurnOff(),
    );
    LayFriendSupport.getMe();
  }
  protected override takes(): Takes {
    return {
      '13.4': this.OnSync,
      '13.5': this.offered,
      '13.7': this.waveStarted,
      '13.49': ({ curchallengeindex }) => this.setInterrupted(curchallengeindex),
      '2.33': (list) => {
        if (list.funcType !== HeroListKind.HK_WuJing) return;
        this.heroes = list;
        GlobalRef.s_WuJinFormation.SetDic(COMPANY, this.HeroList);
        this.SendTips();
      },
      '28.29': this.dayBegins,
      '1.5': () => this.setInterrupted(0),
      '2.47': this.resumeAfterReconnect,
      UIE_ConInited: () => {
        this.SendTips();
        this.showInterrupted();
      },
      UIE_MainPLev: this.SendTips,
      UIE_URes: this.SendTips,
    };
  }
  protected override results(): Results {
    return { '4.18': this.SendTips, '13.3': ({ dwRet }) => this.answered(dwRet) };
  }

  // ---- messages --------------------------------------------------------------------------------

  OnSync(info: stSyncEndlessfightData) {
    this.info = info;
    this.SendTips();
    this.draw();
    LayRewards.getMe().redraw();
  }
  giftTaken(wave: number) {
    const { info } = this;
    if (info)
      this.OnSync({ ...info, firstdoneprize: [...new Set([...info.firstdoneprize, wave])] });
  }
  private dayBegins() {
    this.setInterrupted(0);
    if (this.isOpen) this.send2svr('13.4');
  }
  get topFloor(): number {
    return this.info?.TopIndex ?? 0;
  }
  get StartIdx(): number {
    return this.info?.dailyBeginIndex ?? 1;
  }
  get DayTopIdx(): number {
    return this.info?.dailyTopIndex ?? 0;
  }
  /** Last wave whose reward for today was paid. */
  get rwdIndex(): number {
    return this.info?.dailyprizeindex || (this.info?.dayInitBeginIndex ?? 1) - 1;
  }
  get rankIndex(): number {
    return this.info?.myrank ?? 0;
  }
  get HeroList(): EntityCard[] {
    return woundedHeroes(this.heroes);
  }
  get FightFormation(): Record<number, EntityCard> {
    GlobalRef.s_WuJinFormation.SetDic(COMPANY, this.HeroList);
    return GlobalRef.s_WuJinFormation.GetHerosInType(COMPANY, true);
  }

  // ---- page ------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.tipXGShop, RedEm.RedEm_XGSHOP_WJSL);
    RedDotBinder.DBind(lay.imgTipFight, RedEm.RedEm_WJ2);
    RedDotBinder.DBind(lay.imgTipRwd, RedEm.RedEm_WJ3);
    RedDotBinder.DBind(lay.imgTipFriend, RedEm.RedEm_WJ4);
  }
  override Opened() {
    this.isRunning = false;
    this.send2svr('13.4');
    this.draw();
  }

  private draw() {
    if (!this.isOpen || !this.info) return;
    const lay = this.uiView!;
    const { rankName, rankIndex, rankBodyId } = this.info;
    lay.boxTop.dataSource = [0, 1, 2].map((place) =>
      rankName[place]
        ? {
            name: playerName(rankName[place]),
            value: `${rankIndex[place]}波`,
            look: rankBodyId[place]!,
          }
        : null,
    );
    lay.labTopFloor.text = `${this.topFloor}`;
    lay.labStartFloor.text = `${this.StartIdx}`;
    // Until the first victory of a day, the top wave may be 0 or the one below the start.
    const next = Math.max(this.StartIdx, this.DayTopIdx + 1);
    const passed = next - this.StartIdx;
    lay.labTodayTopFloor.text = `${passed && this.DayTopIdx}`;
    lay.labTodayFloor.text = `${passed}`;
    lay.labRank.text = this.rankIndex > 0 ? `${this.rankIndex}` : LT(UNLISTED);
    lay.listTodayRwd.array = this.rewardsOfToday();
    const hasNext = !!GetLB('endlessfight_cp').find(next);
    lay.btnCha.disabled = !hasNext;
    lay.btnCha.label = hasNext ? `挑战第${next}波` : '今天全走完了';
  }
  /** Rewards of today's waves or, before the first one, of the next five. */
  private rewardsOfToday() {
    const isFresh = this.DayTopIdx < this.StartIdx;
    const last = isFresh ? this.StartIdx + 4 : this.DayTopIdx;
    return thingsOf(rewardsOf(this.StartIdx, last));
  }

  protected override taps(): Taps<'fubenshilian'> {
    return {
      btnClose: () => {
        this.TurnOff();
        GameAction.doAction(OPEN_MINE);
      },
      btnCha: this.openAdv,
      btnRwd: this.ShowReward,
      btnSupport: () => LayFriendSupport.getMe().OpenByIdx(0),
      btnXGShop: () => GlobalRef.s_XGShop.openType(SHOP, ALL, { topfloor: this.topFloor }),
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      boxRank: () => LayRank.getMe().ask(ENDLESS_RANKING),
    };
  }
  ShowReward() {
    LayRewards.getMe().TurnOn();
  }

  // ---- run -------------------------------------------------------------------------------------

  /** Opens the line-up editor. Saving the line-up starts the first wave. */
  openAdv() {
    if (GlobalRef.s_WuJingFieldMgr.OpenByFighting()) return;
    const editor = GlobalRef.s_WuJinFormation;
    const saved = () => {
      editor.TurnOff();
      this.goOn();
    };
    editor.OpenByFmt(COMPANY, this.HeroList, handler(null, saved));
  }
  /** Shows an icon in the city that resumes the interrupted run. */
  private setInterrupted(wave: number) {
    this.interruptedWave = wave;
    this.showInterrupted();
  }
  private showInterrupted() {
    const isShown = this.interruptedWave > 0 && GlobalRef.s_FOpen.FunOK(FunctionID.FID_WuJing);
    GlobalRef.s_FunEntry.TipWuJing(isShown, { buff: [], nextIndex: this.interruptedWave });
  }
  /** After a lost wave, the player chooses other heroes first. */
  resume() {
    const editor = GlobalRef.s_WuJinFormation;
    // At login, the heroes arrive before the editor is loaded.
    editor.SetDic(COMPANY, this.HeroList);
    if (!editor.canFight(COMPANY)) this.openAdv();
    else if (!GlobalRef.s_WuJingFieldMgr.OpenByFighting()) this.goOn();
  }
  /** The next wave follows on the field. Players who have left it resume from the city. */
  waveWon() {
    if (GlobalRef.s_WuJingFieldMgr.isOpen) return this.goOn();
    const next = this.currentWave + 1;
    this.setInterrupted(GetLB('endlessfight_cp').find(next) ? next : 0);
  }
  /** Requests the next wave. */
  goOn() {
    this.isRunning = true;
    this.send2svr('13.5');
  }
  /**
   * Requests the next wave again after a reconnect if the answer was lost, so that the player isn't
   * stuck on an empty field.
   */
  private resumeAfterReconnect() {
    const { s_WuJingFieldMgr: field, s_HandleFight: fights } = GlobalRef;
    const waits = this.isRunning && !field.FInfo && !fights.isClaiming;
    if (waits && (this.isOpen || field.isOpen)) this.goOn();
  }
  private offered(offer: stEndlessfightBuffList) {
    if (!this.isRunning) return;
    if (offer.buff.length) LayChooseBuf.getMe().OpenLay(offer);
    else this.enter();
  }
  private enter() {
    if (this.requestLock.acquire()) this.send2svr('13.10');
  }
  private waveStarted(wave: stEndlessfightIngData) {
    this.setInterrupted(0);
    this.currentWave = wave.index;
    LayRewardsBuf.getMe().info = wave;
  }
  private answered(code: number) {
    if (!this.isRunning || !code) return;
    if (CAN_ENTER.includes(code)) return this.enter();
    // There is no next wave to wait for.
    this.isRunning = false;
    const field = GlobalRef.s_WuJingFieldMgr;
    if (field.isOpen && !field.combating) field.CloseRelativeLay();
  }

  // ---- red dots --------------------------------------------------------------------------------

  SendTips() {
    const isOpen = !!this.info;
    const canFight = isOpen && this.DayTopIdx < this.StartIdx;
    const hasGift =
      isOpen &&
      wavesWithGift().some(
        ({ wave }) => wave <= this.topFloor && !this.info!.firstdoneprize.includes(wave),
      );
    const canHire = isOpen && LayFriendSupport.getMe().canHire;
    const hasGoods = isOpen && hasUnlocked(SHOP, this.topFloor);
    RedDotBinder.STip(this, RedEm.RedEm_WJ1, canFight || hasGift);
    RedDotBinder.STip(this, RedEm.RedEm_WJ2, canFight);
    RedDotBinder.STip(this, RedEm.RedEm_WJ3, hasGift);
    RedDotBinder.STip(this, RedEm.RedEm_WJ4, canHire);
    RedDotBinder.STip(this, RedEm.RedEm_XGSHOP_WJSL, hasGoods);
  }
}
