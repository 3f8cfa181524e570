/**
 * The frame of achievements and insights. It keeps what the server says of both, tells the player what he has reached, and
 * knows whether something waits for him there.
 */

import { classOf } from '#classes';
import { mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbAchXindeInfo,
  pbNoticeAchDone,
  pbSyncAchPointAwardsLog,
  stSyncAchievementData,
} from '#netData';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { type Insight, insightsFrom } from './book';
import { type Achievement, allAchievements, canClaim, isChapterShown } from './chapters';
import { giftsFrom } from './pointGifts';

const INSIGHTS = 1;
const DONE = 0;
const GIFT_TAKEN = 200334;
/** Of many deeds at once only the last are told; the red dots lead to all. */
const MOST_NEWS = 3;

export class MgrTaskMapMain extends MgrCmn<Views['shanghezhu']> {
  override leavesOthers = true;

  private records: stSyncAchievementData | undefined;
  /** The points whose gifts he has taken. */
  private gifts: number[] = [];
  learned: pbAchXindeInfo[] = [];
  /** What he has reached and wasn't told yet. */
  private news: number[] = [];

  constructor() {
    super(view('shanghezhu'));
  }

  protected override takes(): Takes {
    return {
      '9.45': this.SyncAch,
      '9.42': this.SyncPointLog,
      '9.41': this.HandleAch,
      UIE_ConInited: this.changed,
      UIE_MainPLev: this.changed,
      UIE_UpdateCanPay: this.changed,
    };
  }
  protected override results(): Results {
    return { '9.43': this.tookGift, '9.40': this.hasLearned };
  }
  private SyncAch(records: stSyncAchievementData) {
    this.records = records;
    this.changed();
  }
  private SyncPointLog({ gotawards, xindeinfos }: pbSyncAchPointAwardsLog) {
    this.gifts = [...gotawards];
    this.learned = [...xindeinfos];
    this.changed();
  }
  private tookGift({ dwRet, nParam1 }: OperResult) {
    if (dwRet !== DONE) return;
    const points = Number(nParam1);
    if (!this.gifts.includes(points)) this.gifts.push(points);
    TipMsg.messageLocal(GIFT_TAKEN);
    this.changed();
  }
  private hasLearned({ dwRet, nParam1 }: OperResult) {
    if (dwRet !== DONE) return;
    const skillid = Number(nParam1);
    const isKnown = this.learned.some((one) => one.skillid === skillid);
    if (!isKnown) this.learned.push({ skillid, cardonlyid: 0 });
    this.changed();
  }
  private changed() {
    mainTimer.callLater(this, this.tellPages);
  }
  private tellPages() {
    this.RpcTo('UChengJiuInfo');
    this.ChkRD();
  }

  // ---- what there is -------------------------------------------------------------------------------

  get points(): number {
    return this.records?.pointVal ?? 0;
  }
  /** Those that were claimed last, the newest first. */
  get recent(): readonly number[] {
    return this.records?.recentdone ?? [];
  }
  get achievements(): Achievement[] {
    return allAchievements(this.records);
  }
  get insights(): Insight[] {
    return insightsFrom(this.achievements, this.learned);
  }
  get pointGifts() {
    return giftsFrom(this.points, this.gifts);
  }

  private ChkRD() {
    const { s_FOpen } = GlobalRef;
    const isOpen = s_FOpen.FunOK(FunctionID.FID_ShanHeSheJiTu);
    const hasGift = this.pointGifts.some(({ state }) => state === 'ready');
    const isDue =
      isOpen &&
      (hasGift ||
        this.achievements.some((one) => isChapterShown(one.tpl.achclass) && canClaim(one)));
    const canLearn =
      isOpen &&
      s_FOpen.FunOK(FunctionID.FID_XD) &&
      this.insights.some((insight) => insight.canLearn || insight.canClaim);
    RedDotBinder.STip(this, RedEm.RedEm_TMTotalBook, isDue);
    RedDotBinder.STip(this, RedEm.RedEm_TMxindeBook, canLearn);
    RedDotBinder.STip(this, RedEm.RedEm_TaskMapMain, isDue || canLearn);
  }

  // ---- news ------------------------------------------------------------------------------------------

  private HandleAch({ doneindex }: pbNoticeAchDone) {
    this.news = [...this.news, ...doneindex].slice(-MOST_NEWS);
    this.homePush();
  }
  /** Tells of the next deed, unless he has other things to look at: then it waits until he is in the city. */
  homePush() {
    const isBusy =
      GlobalRef.s_HandleFight.CurFightLay ||
      GlobalRef.s_YinDao.NowGuide ||
      classOf('SumAniPanel').getMe().isOpen;
    if (isBusy || GlobalRef.s_cjTS.isOpen) return;
    const row = GetLB('chengjiu_cp').find(this.news.shift() ?? 0);
    if (row) GlobalRef.s_cjTS.openCarry(row);
  }

  // ---- the frame -------------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_ShanHeSheJiTu);
  }
  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, {
      hidesChat: true,
      noTween: true,
      noShield: true,
      mustClickClose: true,
    });
    RedDotBinder.DBind(lay.imgTipMain, RedEm.RedEm_TMTotalBook);
    RedDotBinder.DBind(lay.imgTipXd, RedEm.RedEm_TMxindeBook);
  }
  override Opened() {
    this.uiView!.tabTaskMap.showLast();
  }
  override Closed() {
    this.uiView!.tabTaskMap.selectedIndex = -1;
  }
  override drawLocks() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_XD);
    this.uiView!.tabTaskMap.items[INSIGHTS]!.gray = !isOpen;
  }
  /** Who came from a hero is with him again, all others on the road. */
  override click2Close() {
    this.TurnOff();
    if (!classOf('MgrHeroLay').getMe().isOpen) GlobalRef.s_FunEntry.Turn2Combat();
  }
}
