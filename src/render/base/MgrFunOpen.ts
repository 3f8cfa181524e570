/**
 * Checks which features the player has unlocked. Requirements are in `gongneng_cp`; features
 * missing there are always unlocked.
 */

import { callSafely, mainTimer } from '#engine';
import { SrvSaveDefine } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { type Lack, lackOf, type Progress } from '#logic/entity/opening';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';
import { RedDotBinder } from './RedDotBinder';

type Feature = Row<'gongneng_cp'>;

/** Delay of the tutorial after a feature was unlocked, in ms. */
const GUIDE_DELAY = 500;

/** Messages by missing requirement. */
const reasons: Record<Lack, (feature: Feature) => string> = {
  announced: () => LT(100140),
  day: ({ daysOpen, funcName }) => LT(200876, [daysOpen + 1]) + funcName,
  level: ({ dwOpenLevel, funcName }) => LT(200874, [dwOpenLevel]) + funcName,
  worldLevel: ({ worldLev, funcName }) => LT(100674, [funcName, StrUtils.ToLev(worldLev)]),
  vip: ({ reqVip, funcName }) => LT(200879, [reqVip]) + funcName,
  stage: ({ needPass, funcName }) => LT(200875, [needPass]) + funcName,
  stars: ({ maxStar, funcName }) => LT(200878, [maxStar]) + funcName,
  roleDays: ({ cretroleday, funcName }) => LT(200880, [cretroleday + 1]) + funcName,
};

/** Short versions for locked buttons. */
const inShort: Partial<typeof reasons> = {
  announced: () => LT(100140),
  day: ({ daysOpen }) => `${LT(100672)}${daysOpen + 1}${LT(100594)}`,
  level: ({ dwOpenLevel }) => dwOpenLevel + LT(100446),
  vip: ({ reqVip }) => `vip${reqVip}${LT(100673)}`,
  stage: ({ needPass }) => needPass + LT(100670),
};

export class MgrFunOpen extends MgrCmn {
  /** The last campaign stage cleared. */
  private chapter = 0;

  /** Whether enough player data has arrived to check requirements. */
  private isReady = false;
  /** Until the login is complete, unlocked functions aren't news. */
  private isLoggingIn = true;
  /** Heroes may arrive after the login. What their stars unlock isn't news then. */
  private hadHeroes = false;
  private features: { row: Feature; opened: boolean }[] = [];

  /**
   * The player's progress at the last check, and the missing requirements by feature. Serves as
   * cache.
   */
  private progress: Progress | undefined;
  private readonly lacks = new Map<Feature, Lack | undefined>();

  private comingGuides: number[] = [];
  /** Tutorial to start after the current one. */
  private waitingGuide = 0;

  protected override takes(): Takes {
    return {
      LoadingStage1Comp: this.listFeatures,
      UIE_MainPlayerAttChange: this.playerKnown,
      GoResetLogin: this.playerLeaves,
      '2.47': this.loginComplete,
      '7.16': this.stageCleared,
      '28.29': this.lookForNews,
      UIE_MainPLev: this.lookForNews,
      UIE_VipLevChange: this.lookForNews,
      glevChange: this.lookForNews,
      cardrefresh: () => mainTimer.callLater(this, this.lookForNews),
    };
  }
  /** The next account may have other features. */
  private playerLeaves() {
    this.isReady = false;
    this.isLoggingIn = true;
  }
  private loginComplete() {
    this.lookForNews();
    this.isLoggingIn = false;
  }
  private playerKnown() {
    if (this.isReady) this.lookForNews();
    else if (GlobalData.data.SvrSecs) this.begin();
  }
  private stageCleared({ finishedroundindex }: { finishedroundindex: number }) {
    this.chapter = Math.max(0, finishedroundindex);
    this.lookForNews();
  }

  // ---- queries ----------------------------------------------------------------------------------

  /** Whether a feature is unlocked. For buttons, red dots and automatic actions. */
  FunOK(id: number): boolean {
    if (!id) return true;
    if (!this.isReady) return false;
    const lack = this.lackOf(featureOf(id));
    // On a role's first day, buttons for later days are already visible; a tap shows when they
    // unlock.
    return !lack || (lack === 'roleDays' && !GlobalData.data.CreateRole);
  }

  /** The same for actions of the player: shows what is missing, unless `tell` is false. */
  LayCanOpen(id: number, tell = true): boolean {
    const feature = featureOf(id);
    const lack = this.lackOf(feature);
    if (lack && tell) TipMsg.message(reasons[lack](feature!));
    return !lack;
  }

  /** Text of a locked button: a short version of the message shown on a tap. */
  OpenDesc(id: number): string {
    const feature = featureOf(id);
    const lack = this.lackOf(feature);
    return lack ? (inShort[lack]?.(feature!) ?? '') : '';
  }

  /** Whether the feature unlocks in two days. */
  SamDay(id: number): boolean {
    return featureOf(id)?.daysOpen === GlobalData.data.SvrOpenDay + 1;
  }

  private lackOf(feature: Feature | undefined): Lack | undefined {
    if (!feature) return undefined;
    this.lookHowFar();
    if (!this.lacks.has(feature)) this.lacks.set(feature, lackOf(feature, this.progress!));
    return this.lacks.get(feature);
  }

  /**
   * Heroes check this for every bonus, so results are cached until the player's progress changes.
   */
  private lookHowFar() {
    const { SvrOpenDay, WorldLevel, CreateRole } = GlobalData.data;
    const now: Progress = {
      day: SvrOpenDay,
      level: GlobalData.MyLev(),
      worldLevel: WorldLevel,
      vip: GlobalData.VipLev,
      stage: this.chapter,
      stars: EntityCardMgr.getMe().maxStar,
      roleDays: CreateRole,
    };
    const last = this.progress;
    const isSame =
      last && (Object.keys(now) as (keyof Progress)[]).every((of) => now[of] === last[of]);
    if (isSame) return;
    this.progress = now;
    this.lacks.clear();
  }

  // ---- what opens while he plays ----------------------------------------------------------------

  private listFeatures() {
    const rows = CmnTable.GetLBList('gongneng_cp');
    rows.sort((one, other) => (one.idAfterOpen || 0) - (other.idAfterOpen || 0));
    this.features = rows.map((row) => ({ row, opened: this.FunOK(row.funcID) }));
  }

  /** The player's level and the time are known; the campaign and heroes may still follow. */
  private begin() {
    this.isReady = true;
    const platform = PlatformInterface.getMe();
    callSafely(platform, platform.PlatEvt_Login, []);
    DrawHandler.getMe().raiseInTurn('UIE_ConInited');
    for (const feature of this.features) feature.opened = this.FunOK(feature.row.funcID);
    RedDotBinder.locksChanged();
  }

  private lookForNews() {
    if (!this.isReady) return;
    const changed = this.features.filter(({ row, opened }) => this.FunOK(row.funcID) !== opened);
    for (const feature of changed) {
      const { idAfterOpen, maxStar } = feature.row;
      const isNews = !this.isLoggingIn && (this.hadHeroes || !maxStar);
      feature.opened = !feature.opened;
      if (feature.opened && idAfterOpen && isNews) this.ChkSysGuide(idAfterOpen);
    }
    this.hadHeroes = EntityCardMgr.getMe().maxStar > 0;
    if (changed.length) RedDotBinder.locksChanged();
  }

  // ---- tutorials of features --------------------------------------------------------------------

  /** Returns false while a tutorial of the same group is running. */
  CanRunGuide(step: number): boolean {
    return !GlobalRef.s_YinDao.NowGuide?.isSameTeam(step);
  }

  /** Starts a tutorial at this step, or queues it. */
  ChkSysGuide(step: number) {
    if (!this.CanRunGuide(step)) {
      this.waitingGuide = step;
      return;
    }
    this.comingGuides.push(step);
    mainTimer.once(GUIDE_DELAY, this, this.startGuides);
  }

  /** Called when no tutorial is running any more. */
  ChkSysGuideAwaitting() {
    if (this.waitingGuide) GlobalRef.s_YinDao.AddGuide(this.waitingGuide);
    this.waitingGuide = 0;
  }

  /** Resumes tutorials that were interrupted by the last logout. */
  checkLoginGuide() {
    const progress = GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.GUIDE_ID);
    const group = groupOf(progress);
    for (const { row } of this.features) {
      const { idAfterOpen, funcID } = row;
      const isUnderWay = progress < idAfterOpen && group && group === groupOf(idAfterOpen);
      if (isUnderWay && this.FunOK(funcID)) this.ChkSysGuide(idAfterOpen);
    }
  }

  private startGuides() {
    for (const step of this.comingGuides.splice(0)) GlobalRef.s_YinDao.AddGuide(step);
  }
}

function featureOf(id: number): Feature | undefined {
  return id ? GetLB('gongneng_cp').getDetail(id) : undefined;
}

function groupOf(step: number): number | undefined {
  return GetLB('yindao_cp').find(step)?.teamID;
}
