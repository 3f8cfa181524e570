/**
 * Which features are open for the player. The table "gongneng_cp" says what each asks of him; one that it doesn't name
 * is open to everybody.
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

/** How long a tutorial lets the player look at what has opened, in ms. */
const GUIDE_DELAY = 500;

/** Why a feature is closed. */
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

/** The same for locked buttons. */
const inShort: Partial<typeof reasons> = {
  announced: () => LT(100140),
  day: ({ daysOpen }) => `${LT(100672)}${daysOpen + 1}${LT(100594)}`,
  level: ({ dwOpenLevel }) => dwOpenLevel + LT(100446),
  vip: ({ reqVip }) => `vip${reqVip}${LT(100673)}`,
  stage: ({ needPass }) => needPass + LT(100670),
};

export class MgrFunOpen extends MgrCmn {
  /** The last stage of the campaign that the player has cleared. */
  private chapter = 0;

  /** Enough is known of the player to tell what is open. */
  private isReady = false;
  private features: { row: Feature; opened: boolean }[] = [];

  /** How far the player had come when he was last asked, and what each feature lacked then. */
  private progress: Progress | undefined;
  private readonly lacks = new Map<Feature, Lack | undefined>();

  private comingGuides: number[] = [];
  /** A tutorial that begins when the one under way is over. */
  private waitingGuide = 0;

  protected override takes(): Takes {
    return {
      LoadingStage1Comp: this.listFeatures,
      UIE_MainPlayerAttChange: this.playerKnown,
      GoResetLogin: this.playerLeaves,
      '7.16': this.stageCleared,
      '28.29': this.lookForNews,
      UIE_MainPLev: this.lookForNews,
      UIE_VipLevChange: this.lookForNews,
      glevChange: this.lookForNews,
      cardrefresh: () => mainTimer.callLater(this, this.lookForNews),
    };
  }
  /** Whoever logs in next may have other features open. */
  private playerLeaves() {
    this.isReady = false;
  }
  private playerKnown() {
    if (this.isReady) this.lookForNews();
    else if (GlobalData.data.SvrSecs) this.begin();
  }
  private stageCleared({ finishedroundindex }: { finishedroundindex: number }) {
    this.chapter = Math.max(0, finishedroundindex);
    this.lookForNews();
  }

  // ---- questions ---------------------------------------------------------------------------------

  /** Whether a feature is open: for buttons, red dots and all that happens by itself. */
  FunOK(id: number): boolean {
    if (!id) return true;
    if (!this.isReady) return false;
    const lack = this.lackOf(featureOf(id));
    // On a role's first day, buttons of later days show already; a tap on them tells when they open.
    return !lack || (lack === 'roleDays' && !GlobalData.data.CreateRole);
  }

  /** The same for what the player wants to do now: he is told why not, unless `tell` is false. */
  LayCanOpen(id: number, tell = true): boolean {
    const feature = featureOf(id);
    const lack = this.lackOf(feature);
    if (lack && tell) TipMsg.message(reasons[lack](feature!));
    return !lack;
  }

  /** What a locked button says, in a few words: the same that a tap on it tells first. */
  OpenDesc(id: number): string {
    const feature = featureOf(id);
    const lack = this.lackOf(feature);
    return lack ? (inShort[lack]?.(feature!) ?? '') : '';
  }

  /** Whether the feature opens in two days. */
  SamDay(id: number): boolean {
    return featureOf(id)?.daysOpen === GlobalData.data.SvrOpenDay + 1;
  }

  private lackOf(feature: Feature | undefined): Lack | undefined {
    if (!feature) return undefined;
    this.lookHowFar();
    if (!this.lacks.has(feature)) this.lacks.set(feature, lackOf(feature, this.progress!));
    return this.lacks.get(feature);
  }

  /** Heroes ask for each of their strengths whether it is open: the answers stay until the player has come further. */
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

  // ---- what opens while he plays -----------------------------------------------------------------

  private listFeatures() {
    const rows = CmnTable.GetLBList('gongneng_cp');
    rows.sort((one, other) => (one.idAfterOpen || 0) - (other.idAfterOpen || 0));
    this.features = rows.map((row) => ({ row, opened: this.FunOK(row.funcID) }));
  }

  /** The last that is needed to tell what is open has come. That is no news yet, so it starts no tutorials. */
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
      const { idAfterOpen } = feature.row;
      feature.opened = !feature.opened;
      if (feature.opened && idAfterOpen) this.ChkSysGuide(idAfterOpen);
    }
    if (changed.length) RedDotBinder.locksChanged();
  }

  // ---- tutorials of features ---------------------------------------------------------------------

  /** False while a tutorial of the same group is under way. */
  CanRunGuide(step: number): boolean {
    return !GlobalRef.s_YinDao.NowGuide?.isSameTeam(step);
  }

  /** Begins the tutorial with this step, or lets it wait. */
  ChkSysGuide(step: number) {
    if (!this.CanRunGuide(step)) {
      this.waitingGuide = step;
      return;
    }
    this.comingGuides.push(step);
    mainTimer.once(GUIDE_DELAY, this, this.startGuides);
  }

  /** No tutorial is under way any more. */
  ChkSysGuideAwaitting() {
    if (this.waitingGuide) GlobalRef.s_YinDao.AddGuide(this.waitingGuide);
    this.waitingGuide = 0;
  }

  /** Takes up tutorials that the player left in the middle when he was last here. */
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
