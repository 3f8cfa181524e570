/**
 * The main quest: a tracker with one task at a time. A tap opens the place where the task is done,
 * or claims its reward. Tasks can start tutorials when they are given and when they are completed.
 */

import { create, mainTimer, type Point } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { GlobalID } from '#enmu/GlobalID';
import { SrvSaveDefine } from '#enmu/type';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { makeItem, thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stSingleTaskInfo, stTaskSync } from '#netData';
import type { Goods } from '#utils/pairs';
import { StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { EffUtils } from '../eff/EffUtils';
import { IconGrid } from '../icon/IconGrid';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { TipBox } from '../msgBox/TipBox';
import { RoleHeadBox } from '../runtime/runtime/RoleHeadBox';
import { StageMgr } from '../StageMgr';
import { flyHome } from './rewardFlight';

type Task = Row<'renwu_cp'>;

const DONE_COLOUR = '#08ee54';
const OPEN_COLOUR = '#c5c5c5';
const ICON = 94;

/** Effect around the tracker of a completed task. */
const LIGHT = '11081';
const LIGHT_MS = 100;

/** Delay between two flying rewards. */
const APART_MS = 100;
/** Position of the portrait. */
const CORNER: Point = { x: 20, y: 20 };
/** Delay before the next task, if it was already complete, and interval at which rewards wait. */
const NEXT_MS = 200;

/**
 * The task that is reported to the platform, and those after which shops open, in the table of
 * global values.
 */
const SIGNED = 1020;
const FIRST_PURCHASE = 600;
const GIFTS = 1059;

export class MgrMainTask extends MgrCmn<Views['task']> {
  private m_NowTask: stSingleTaskInfo | undefined;
  private m_bTaskDone = false;
  /** Whether the tutorial at the end of the current task was handled. */
  private m_bLastEnds = true;
  private m_LastTaskID = 0;
  /** The task whose reward was claimed last. It stays current until the new list arrives. */
  private claimed = 0;
  /** Whether to claim the next task, too, if it is complete. */
  private claimsOn = false;
  private hasSettings = false;
  private m_Point: Point | undefined;
  /** Rewards that still have to fly home, and where they begin. */
  private gains: [reward: Goods, from: Point][] = [];
  private icon: IconGrid | undefined;

  constructor(isShared = true) {
    super(view('task'), isShared);
  }

  protected override takes(): Takes {
    return {
      '9.1': this.OnTaskSync,
      '9.2': this.progressed,
      '2.148': this.settingsCame,
      GoResetLogin: this.playerLeaves,
    };
  }
  protected override results(): Results {
    return { '9.4': this.OnFinishTaskRet };
  }
  private playerLeaves() {
    mainTimer.clear(this, this.claimNext);
    this.claimed = 0;
    this.gains = [];
    this.hasSettings = false;
  }

  get CurrTask(): stSingleTaskInfo | undefined {
    return this.m_NowTask;
  }
  /** Whether all tasks are done. */
  get TaskDone(): boolean {
    return this.m_bTaskDone;
  }
  private get row(): Task | undefined {
    return GetLB('renwu_cp').find(this.m_NowTask?.taskid ?? 0);
  }
  get isComplete(): boolean {
    return !!this.row && this.m_NowTask!.insnum >= this.row.condition;
  }
  /** Whether a task is or was completed. */
  isDone(task: number): boolean {
    const now = this.m_NowTask?.taskid ?? 0;
    return now > task || (now === task && this.isComplete);
  }

  // ---- server messages --------------------------------------------------------------------------

  protected OnTaskSync(body: stTaskSync) {
    this.takeFirst(body);
    // Ignore a second tap for the reward, which would open the next task.
    this.uiView?.ignoreEarlyClicks();
    this.checkAddGuide();
    this.claimOn();
    if (!this.place) return;
    if (this.m_bTaskDone) this.TurnOff();
    else this.isOpen ? this.DrawUI() : this.TurnOn();
  }
  protected takeFirst({ infos }: stTaskSync) {
    [this.m_NowTask] = [...infos].sort((one, other) => one.taskid - other.taskid);
    this.m_bTaskDone = !this.m_NowTask;
  }
  private progressed({ infos }: stTaskSync) {
    this.m_NowTask = infos[0] ?? this.m_NowTask;
    this.DrawUI();
  }
  protected settingsCame() {
    this.hasSettings = true;
    this.checkAddGuide();
  }

  // ---- tutorials --------------------------------------------------------------------------------

  checkAddGuide() {
    if (this.hasSettings && this.row) this.ProcessGuide(this.row);
  }
  /** Starts a task's tutorials once, also if it was completed while the player was offline. */
  ProcessGuide({ index, guildStart, guildEnd }: Task) {
    const settings = GlobalRef.s_SomeMgr;
    if (settings.GetSvrVar(SrvSaveDefine.GUIDE_TASK_INDEX) >= index) return;
    if (guildStart) GlobalRef.s_YinDao.AddGuide(guildStart);
    if (guildEnd && this.isComplete) GlobalRef.s_YinDao.AddGuide(guildEnd);
    settings.SaveSvrVar(SrvSaveDefine.GUIDE_TASK_INDEX, index);
  }
  protected tutorialAtEnd({ id, guildEnd }: Task) {
    if (!this.isComplete) {
      if (id !== this.m_LastTaskID) this.m_bLastEnds = false;
      return;
    }
    if (!this.m_bLastEnds && guildEnd) GlobalRef.s_YinDao.AddGuide(guildEnd);
    this.m_bLastEnds = true;
    this.m_LastTaskID = id;
  }

  // ---- the tracker ------------------------------------------------------------------------------

  /** The box that contains the tracker. */
  protected get place() {
    return GlobalRef.s_HDEntry.view?.boxTask;
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, {
      isIgnore: true,
      fixUI: true,
      type: 2,
      uiStage: this.place!,
    });
  }
  override BeforeTurnOn() {
    this.DrawUI();
  }

  override Opened() {
    super.Opened();
    GlobalRef.s_FunEntry.placeTrial();
  }
  override Closed() {
    super.Closed();
    GlobalRef.s_FunEntry.placeTrial();
  }

  protected DrawUI() {
    if (this.uiView && this.row) this.DrawTaskNow(this.row);
  }

  DrawTaskNow(task: Task) {
    const { labProTask, labDesc, proTask, labCnt } = this.uiView!;
    this.tutorialAtEnd(task);
    const done = Math.min(this.m_NowTask!.insnum, task.condition);
    labProTask.text = `${done}/${task.condition}`;
    labProTask.color = this.isComplete ? DONE_COLOUR : OPEN_COLOUR;
    labDesc.text = task.name;
    proTask.value = done / task.condition;
    this.clear();
    if (this.isComplete) mainTimer.once(LIGHT_MS, this, this.PlayTaskSk);
    const [[item, count] = [0, 0]] = StrUtils.GetNumPair(task.rwd);
    this.drawIcon(item);
    labCnt.text = count > 1 ? StrUtils.ShowCoinStr(count) : '';
  }

  private drawIcon(item: number) {
    this.icon?.removeSelf();
    const look = { speCnt: true, circleBg: true, trueYuanBG: true };
    const record = makeItem(item, 1);
    this.icon = create(IconGrid, record, ICON, ICON, '', look);
    this.icon.clickEnable = false;
    this.icon.mouseEnabled = false;
    this.uiView!.imgIcon.addChild(this.icon);
  }

  PlayTaskSk() {
    this.clear();
    EffUtils.playSkEffect(this.uiView!.boxEff, LIGHT, 'texiao', true);
  }
  clear() {
    mainTimer.clear(this, this.PlayTaskSk);
    this.uiView?.boxEff.destroyChildren();
  }

  /** Claims the reward, or opens the task's place unless a tutorial is guiding the player. */
  override MClick() {
    const { row, m_NowTask: task } = this;
    if (this.isComplete) this.claim();
    else if (GlobalRef.s_YinDao.isLeading) return;
    else if (row) this.lead(row);
    else TipBox.STip(`MgrMainTask hasn't find task id : ${task?.taskid}`);
  }

  private claim() {
    const { tasktype, taskid } = this.m_NowTask!;
    if (taskid === this.claimed) return;
    this.send2svr('9.3', { tasktype, taskid });
  }

  protected lead({ gameactionID }: Task) {
    GameAction.doAction(gameactionID);
  }

  // ---- the reward -------------------------------------------------------------------------------

  OnFinishTaskRet({ dwRet, nParam1 }: OperResult) {
    if (dwRet) return;
    const id = Number(nParam1);
    if (id === SIGNED) PlatformInterface.getMe().AddCSign();
    const shop = {
      [GlobalID.getVal(FIRST_PURCHASE)]: GlobalRef.s_HaoHuaSC,
      [GlobalID.getVal(GIFTS)]: GlobalRef.s_LoopGift,
    }[id];
    if (shop) StageMgr.GetMe().queue.whenCalm(shop);
    this.TaskEnds(id);
    this.claimed = id;
    this.claimsOn = !shop;
    this.claimOn();
  }
  /** The result of a claim and the new list may arrive in either order. */
  private claimOn() {
    if (!this.claimsOn || this.m_NowTask?.taskid === this.claimed) return;
    this.claimsOn = false;
    mainTimer.once(NEXT_MS, this, this.claimNext);
  }
  /**
   * Claims all further completed tasks until one of them brings a tutorial, so that the player gets
   * one at a time. A new level is celebrated first.
   */
  private claimNext() {
    const { isLeading, hasNext } = GlobalRef.s_YinDao;
    if (!this.isComplete || isLeading || hasNext) return;
    if (StageMgr.GetMe().showsMoment) mainTimer.once(NEXT_MS, this, this.claimNext);
    else this.claim();
  }

  TaskEnds(id: number) {
    const shown = [GlobalRef.s_StreetTask, GlobalRef.s_MainTask].find(
      ({ uiView }) => uiView?.imgIcon.displayed,
    );
    this.m_Point = shown?.uiView?.imgIcon.localToGlobal({ x: 0, y: 0 }) ?? this.m_Point;
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_TaskDone);
    if (this.m_Point) this.bringHome(GetLB('renwu_cp').getDetail(id)?.rwd ?? '', this.m_Point);
    if (this.m_bTaskDone) this.TurnOff();
  }

  /**
   * Lets rewards fly to the bag, or to the player's portrait if no bag is visible. If something is
   * celebrated, they wait until it was closed, as they would fly across it.
   */
  bringHome(reward: Goods, from: Point) {
    this.gains.push([reward, from]);
    this.sendHome();
  }
  private sendHome() {
    if (StageMgr.GetMe().queue.isCelebrating) mainTimer.once(NEXT_MS, this, this.sendHome);
    else for (const gain of this.gains.splice(0)) this.fly(...gain);
  }
  private fly(reward: Goods, from: Point) {
    const isInCity = GlobalRef.s_FunEntry.HomeMode && StageMgr.GetMe().noLargeLay();
    const goal = isInCity ? GlobalRef.s_FunEntry.view?.btnBag : RoleHeadBox.visiblePortrait;
    const to = goal?.displayed ? goal.localToGlobal({ x: 0, y: 0 }) : CORNER;
    thingsOf(reward).forEach(({ baseInfo, dwCount }, i) => {
      const picture = resPath('icon', `${baseInfo.icon}.png`);
      flyHome(picture, i * APART_MS, from, to, StrUtils.ShowCoinStr(dwCount));
    });
  }
}
