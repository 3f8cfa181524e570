/** Daily and weekly tasks with chests for points, and achievements. */

import { classOf } from '#classes';
import { handler, mainTimer, type Point, type PointerInput } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { achievementBook } from '#logic/entity/achievementBook';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stSyncDayTargetDataFull } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import type { Chest } from '../runtime/runtime/ChestBar';
import { firstToTake, orderAnew } from '../runtime/runtime/giftOrder';
import { canDouble } from '../runtime/task/TaskBox';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { claimAll } from '../taskMap/chapters';
import { TipMsg } from '../tips/TipMsg';
import { achievements, follow, type Goal, giftOf, goalsOf, seriesOf } from './goals';

/**
 * These values select a tab and also look up the list in the server's state (tasktype) and in the
 * tables (panelType, type), so the order of the tabs can't change alone.
 */
const DAILY = 0;
const WEEKLY = 1;
const ACHIEVEMENTS = 2;

/** 云川, with the seal for completed tasks. */
const BOY = 190350;
const BOY_HEIGHT = 236;

/** Layout of the chests and of the preview of their contents. */
const BAR = { x: 200, width: 480 };
/**
 * Width of an item and margin at both sides of the preview: three items need 3 * 94 + 2 * 16 =
 * 314.
 */
const CELL = 94;
const EDGE = 16;
const SCREEN = 742;

/** Start position of rewards claimed in the achievements' own window. */
const MIDDLE = { x: 330, y: 600 };

export class MgrDailyTask extends MgrCmn<Views['dailyTask']> {
  override readonly opensWith = FunctionID.FID_RiChangTask;
  override leavesOthers = true;

  /**
   * Replaced as a whole by message 9.12. Until the first one arrives, points, claimed tasks and
   * opened chests count as none.
   */
  private state: stSyncDayTargetDataFull | undefined;
  /**
   * Achievements claimed since the page was opened. They stay in the list, as the next step would
   * lie under the finger.
   */
  private readonly justClaimed = new Set<number>();
  /**
   * The tab that Opened selects. OpenType sets it beforehand, and Closed returns it to the daily
   * tasks.
   */
  private m_Type = DAILY;
  /**
   * Where the last tap was. It's kept because rewards only start to fly from there when the server
   * has answered.
   */
  private tapped: Point = { x: 0, y: 0 };
  private readonly requestLock = new RequestLock();

  constructor() {
    super(view('dailyTask'));
  }

  protected override takes(): Takes {
    return {
      '9.12': this.SyncTaskInfo,
      '9.45': this.recordsCame,
      UIE_ConInited: this.ChkRD,
      UIE_MainPLev: this.ChkRD,
    };
  }
  /**
   * Finds new claims by comparing the logs: [3] before and [3, 5] now let the reward of 5 fly. The
   * old log must be read before the state is replaced. With the first message the whole log counts
   * as new, but bringHome drops it while both windows are closed.
   */
  private SyncTaskInfo(state: stSyncDayTargetDataFull) {
    const taken = (all?: stSyncDayTargetDataFull) => all?.infos.flatMap(({ log }) => log) ?? [];
    const before = taken(this.state);
    this.state = state;
    const justTaken = taken(state).filter((index) => !before.includes(index));
    this.bringHome('daymubiao_cp', justTaken);
    this.refresh();
  }
  private recordsCame() {
    const { justClaimed } = achievementBook;
    // This has to happen before refresh, as DrawUI passes the set on to keep these achievements in
    // the list.
    if (this.isOpen) for (const one of justClaimed) this.justClaimed.add(one);
    this.bringHome('chengjiu_cp', justClaimed);
    this.refresh();
  }
  /**
   * The red dots are updated even if the page is closed, as they lead the player to it.
   */
  private refresh() {
    if (this.isOpen) this.DrawUI();
    this.ChkRD();
  }

  /** There are too many rewards for popups, so they fly into the bag. */
  private bringHome(table: 'daymubiao_cp' | 'chengjiu_cp', claimed: readonly number[]) {
    if (!this.isOpen && !GlobalRef.s_taskMap.isOpen) return;
    const from = this.isOpen ? this.tapped : MIDDLE;
    for (const index of claimed) {
      GlobalRef.s_MainTask.bringHome(GetLB(table).find(index)?.rwd ?? '', from);
    }
  }

  /** How many rewards can still be doubled with a video today. */
  get TaskLeftCnt(): number {
    return GlobalID.getVal(GameValue.videosADay) - (this.state?.ggtimeused ?? 0);
  }

  /** The player's record of an achievement. */
  GetCJInfo(achievement: number) {
    return achievementBook.recordOf(achievement);
  }

  // ---- what there is ----------------------------------------------------------------------------

  /** Whether any of today's tasks was claimed. */
  get hasBegun(): boolean {
    return !!this.listOf(DAILY)?.point;
  }
  private listOf(list: number) {
    return this.state?.infos.find(({ tasktype }) => tasktype === list);
  }
  /**
   * Only achievements heed `kept`. Claimed daily and weekly tasks remain in their lists anyway.
   */
  private goals(tab: number, kept?: ReadonlySet<number>): Goal[] {
    return tab === ACHIEVEMENTS ? achievements(kept) : goalsOf(tab, this.listOf(tab));
  }
  /**
   * The position of a row in the table is also its bit in `prize`, so rows can't be reordered
   * without the server. With needs of 20, 50 and 80, 60 points and a prize of 1, the chests are
   * done, ready and wait.
   */
  private chests(list: number): (Chest & { row: Row<'meirijiangli_cp'> })[] {
    const { point = 0, prize = 0 } = this.listOf(list) ?? {};
    return GetLB('meirijiangli_cp')
      .where({ type: list })
      .map((row, i) => {
        const isReached = point >= row.liveless ? 'ready' : 'wait';
        const state = prize & (1 << i) ? 'done' : isReached;
        // The handler holds the state at the time of drawing, so chests must be drawn again after
        // a change.
        return { row, need: row.liveless, state, act: handler(this, this.openChest, [row, state]) };
      });
  }
  /**
   * Asks for goals without `justClaimed`. Otherwise a claimed achievement that keeps its place
   * would hide a completed next step of its series.
   */
  private hasWork(tab: number): boolean {
    const isDue = this.goals(tab).some(({ canGet, hasGet }) => canGet && !hasGet);
    return isDue || this.chests(tab).some(({ state }) => state === 'ready');
  }

  ChkRD() {
    // The position in this array is the number of the tab.
    const tabs = [RedEm.RedEm_DTask2, RedEm.RedEm_DTask3, RedEm.RedEm_DTask4].map((dot, tab) => {
      const hasWork = this.hasWork(tab);
      RedDotBinder.STip(this, dot, hasWork);
      return hasWork;
    });
    // The dot for the whole page needs the results of the three tabs. They are gathered with map,
    // since stopping at the first hit would leave the other dots outdated.
    RedDotBinder.STip(this, RedEm.RedEm_DTask1, tabs.includes(true));
  }

  // ---- the page ---------------------------------------------------------------------------------

  OpenType(tab: number) {
    // Must be set before the page opens, because Opened reads it.
    this.m_Type = tab;
    this.TurnOn();
  }
  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hidesChat: true });
    const { s_QHunt, s_SummonMgr, s_FriendMgr, s_ChatMgr, s_RaceMgr } = GlobalRef;
    const { m_InsMgr, s_YuanZhengMgr, s_WuJingMgr, s_ShenDianUStar } = GlobalRef;
    const [hero, donations] = [classOf('MgrHeroLay').getMe(), classOf('PanelClanDonate').getMe()];
    // Opens instead of the donations if the player has no guild.
    const guilds = classOf('PanelClanList').getMe();
    StageMgr.GetMe().leadsTo(this, s_QHunt, s_SummonMgr, hero, s_FriendMgr);
    StageMgr.GetMe().leadsTo(this, s_ChatMgr, donations, guilds, s_RaceMgr);
    StageMgr.GetMe().leadsTo(this, m_InsMgr, s_YuanZhengMgr, s_WuJingMgr, s_ShenDianUStar);
    lay.boxBoy.addChild(FeatureUtils.getFigure(BOY, BOY_HEIGHT));
    lay.tabTask.selectHandler = handler(this, this.turnTo);
    BindLSTip(lay.listTask, lay.imgArrow);
    RedDotBinder.DBind(lay.imgTipTab1, RedEm.RedEm_DTask2);
    RedDotBinder.DBind(lay.imgTipWeek, RedEm.RedEm_DTask3);
    RedDotBinder.DBind(lay.imgTipTab2, RedEm.RedEm_DTask4);
  }
  override Opened() {
    this.uiView!.tabTask.selectedIndex = this.m_Type;
  }
  override Closed() {
    this.m_Type = DAILY;
    // Without a tab DrawUI returns early, and the next choice in Opened is a change even if it is
    // the same tab.
    this.uiView!.tabTask.selectedIndex = -1;
  }
  override MClick({ stageX: x, stageY: y }: PointerInput) {
    this.tapped = { x, y };
    this.showPreview(false);
  }

  /**
   * Order comes first, so that DrawUI already shows the next steps in place of claimed
   * achievements.
   */
  private turnTo() {
    this.order();
    this.DrawUI();
    this.uiView!.listTask.scrollTo(0);
  }
  /** Lets claimed goals leave their places. */
  private order() {
    this.justClaimed.clear();
    orderAnew(this.uiView!.listTask);
  }
  private DrawUI() {
    const { tabTask, listTask, boxPro, labTip } = this.uiView!;
    const tab = tabTask.selectedIndex;
    if (tab < 0) return;
    // Replaces the action from giftOf, which would claim just this goal, with the method that has
    // a lock and claims others, too.
    const gifts = this.goals(tab, this.justClaimed).map((goal) => ({
      ...giftOf(goal),
      act: handler(this, this.follow, [goal]),
    }));
    // The steps of a series share one key, so a row can be recognised when the next achievement
    // takes over.
    listTask.array = firstToTake(listTask, gifts, ({ goal }) => seriesOf(goal));
    boxPro.visible = tab !== ACHIEVEMENTS;
    boxPro.dataSource = { points: this.listOf(tab)?.point ?? 0, chests: this.chests(tab) };
    labTip.text = tab === ACHIEVEMENTS ? '' : LT(tab === WEEKLY ? 101695 : 101694);
  }

  /** Claims all completed tasks at once, except those that a video can double. */
  private follow(goal: Goal) {
    if (!goal.canGet) {
      // Tasks completed meanwhile should be at the top when the player returns.
      this.order();
      // This is the function from goals.ts, not this method. As the goal is incomplete, it opens
      // the place for it.
      return follow(goal);
    }
    // Taken only for claims, so leading the player elsewhere never has to wait for it.
    if (!this.requestLock.acquire()) return;
    // Achievements have type 1. They are claimed together, whichever was tapped.
    if (goal.type) return claimAll();
    // Goals are built anew by each call, so the tapped one is recognised by its table row.
    const others = this.goals(this.uiView!.tabTask.selectedIndex).filter(
      (one) => one.canGet && !one.hasGet && !canDouble(one) && one.tpl !== goal.tpl,
    );
    // The tapped task is claimed even if a video could double it. If three are complete and one of
    // the others can be doubled, two requests are sent.
    for (const one of [goal, ...others]) follow(one);
  }
  /** Opens all available chests. Others show their contents. */
  private openChest(row: Row<'meirijiangli_cp'>, state: Chest['state']) {
    // Names only the list, not the chest.
    if (state === 'ready') this.send2svr('9.13', { tasktype: row.type });
    else if (state === 'done') TipMsg.messageLocal(101065);
    else this.DrawSelBox(row);
  }
  /**
   * Centres the preview on its chest, but keeps it within the right edge of the screen. With four
   * chests and three items, the second chest has its middle at 200 + 480 * 2 / 4 = 440, so the box
   * starts at 283. For the last one, at 680, it stops at 742 - 314 = 428.
   */
  private DrawSelBox(row: Row<'meirijiangli_cp'>) {
    const { imgPreview, imgarr, listShowItem } = this.uiView!;
    const items = thingsOf(row.showItem);
    listShowItem.array = items;
    listShowItem.width = items.length * CELL;
    imgPreview.width = items.length * CELL + 2 * EDGE;
    const chests = this.chests(row.type);
    const at = chests.findIndex((chest) => chest.row === row);
    const middle = BAR.x + (BAR.width * (at + 1)) / chests.length;
    imgPreview.x = Math.min(middle - imgPreview.width / 2, SCREEN - imgPreview.width);
    // Relative to the box, so the arrow still points at the chest if the box was moved: 680 - 428
    // = 252.
    imgarr.x = middle - imgPreview.x;
    // Delayed because MClick hides the preview on any tap, including the one that asks for it.
    mainTimer.callLater(this, this.showPreview, [true]);
  }
  /** Hidden by any tap. */
  private showPreview(isShown: boolean) {
    this.uiView!.imgPreview.visible = isShown;
  }
}
