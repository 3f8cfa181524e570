/** The host's club for the game, with gifts for signing in daily and for tasks done there. */

import { handler, mainTimer } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbQQDayTask, pbSyncQQSign } from '#netData';
import { gameArgs } from '#utils/gameArgs';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { TipBox } from '../../msgBox/TipBox';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { firstToTake } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { fitRows } from '../../windows/fitRows';

/** The host's report. Each entry counts one type of task. */
interface ClubData {
  /**
   * Both levels may be absent. clubDataCB ignores a report without a list, and countOf takes a
   * missing entry as 0.
   */
  data?: { dataList?: { dataType: { type: number }; value: number }[] };
}
/**
 * Types in the host's report: tasks of type 1 are counted by entry 4, tasks of other types by
 * entry 5.
 */
const [FIRST_KIND, OTHER_KIND] = [4, 5];

const ICON = 110;
/**
 * Index of the tab with the tasks. Any other index shows the days of signing in.
 */
const TASKS = 0;
/** Delay before the host's button is placed, in ms: the window must have its final position. */
const BUTTON_MS = 300;
const DAY = 200239;
const SIGNED = 201103;
const READY = 201102;

export class ManagerGameClub extends MgrCmn<Views['gameClubActivity']> {
  override leavesOthers = true;

  private deeds: ClubData | undefined;
  private taken: pbQQDayTask | undefined;
  private sign: pbSyncQQSign | undefined;
  /** Asks the player to sign in. */
  private question: TipBox | undefined;

  constructor() {
    super(view('gameClubActivity'));
  }

  protected override takes(): Takes {
    return {
      '2.139': this.signCame,
      '2.141': this.tasksCame,
      UIE_ConInited: this.UpdateState,
      // Tasks are done outside the game, so the counts may have changed when the player returns. A
      // closed window needn't ask, as Opened does so anyway.
      UIE_OnGameFocus: () => this.isOpen && this.reqClubData(),
    };
  }
  private signCame(sign: pbSyncQQSign) {
    this.sign = sign;
    this.draw();
  }
  private tasksCame(taken: pbQQDayTask) {
    // Replaces the whole record, so a caller has to pass the earlier entries too, as takeTask
    // does.
    this.taken = taken;
    this.draw();
  }
  private UpdateState() {
    const isOffered = PlatformInterface.getMe().showGameClub || gameArgs.isDebug;
    GlobalRef.s_HDEntry.setIconState(ICON, isOffered, this);
  }

  private reqClubData() {
    PlatformInterface.getMe().getClubData(handler(this, this.clubDataCB));
  }
  /** Keeps the previous data if the host doesn't answer. */
  private clubDataCB(deeds: ClubData | false) {
    if (deeds !== false && deeds.data?.dataList) this.deeds = deeds;
    this.draw();
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    const { tabType, taskList, imgTip } = this.uiView!;
    tabType.selectHandler = handler(this, this.draw);
    BindLSTip(taskList, imgTip);
  }
  override Opened() {
    this.uiView!.tabType.selectedIndex = TASKS;
    // Shows what is known from before; the host's answer draws once more.
    this.draw();
    this.reqClubData();
    mainTimer.once(BUTTON_MS, this, this.showButton, [true]);
  }
  override Closed() {
    // Without this, a window closed within 300 ms would have the host's button placed after it is
    // gone.
    mainTimer.clear(this, this.showButton);
    this.showButton(false);
  }
  private showButton(isShown: boolean) {
    PlatformInterface.getMe().setClubBtnShow(this.uiView!.btnClub, isShown);
  }

  private draw() {
    // Server messages and the host's answer can arrive while the window is closed. Their data is
    // kept and drawn on the next opening.
    if (!this.isOpen) return;
    const { tabType, taskList, labDays, imgTip0, imgTip1 } = this.uiView!;
    // Needed on either tab, because the dot of the tasks is shown on both.
    const tasks = this.tasks();
    const isOnTasks = tabType.selectedIndex === TASKS;
    const gifts = isOnTasks ? firstToTake(taskList, tasks) : this.days();
    taskList.array = gifts;
    fitRows(this.uiView!, taskList);
    labDays.text = isOnTasks
      ? '在游戏圈里签到，每天领一份'
      : LT(SIGNED, [this.sign?.csigndays ?? 0]);
    imgTip0.visible = tasks.some(({ state }) => state === 'ready');
    // Compared with false on purpose: before the first report the value is undefined, and no dot
    // must appear then.
    imgTip1.visible = this.sign?.daysigned === false;
  }
  /** Empty until both the host and the server have answered. */
  private tasks(): Gift[] {
    const { deeds, taken } = this;
    if (!deeds || !taken) return [];
    return CmnTable.GetLBList('qqdaytask_cp').map((task): Gift => {
      // With a needCount of 3, a count of 2 gives 'locked' and 3 gives 'ready'. Once taken, the
      // task is 'done' whatever the count.
      const have = countOf(deeds, task);
      // An entry with a count of 0 doesn't make the task taken.
      const isTaken = taken.umap.some(({ itemid, itemcount }) => itemid === task.id && itemcount);
      const open = have >= task.needCount ? 'ready' : 'locked';
      return {
        title: task.desc,
        have,
        need: task.needCount,
        items: thingsOf(task.rwd ?? []),
        state: isTaken ? 'done' : open,
        act: handler(this, this.takeTask, [task]),
      };
    });
  }
  private days(): Gift[] {
    // Days are counted from 1, so 3 signed days make days 1 to 3 'done' and the rest 'locked'.
    // None is ever 'ready', as these gifts are not claimed from the list. Before the first report,
    // all are locked.
    const signed = this.sign?.csigndays ?? 0;
    return CmnTable.GetLBList('qqsign_cp').map(({ day, rwds }) => ({
      title: LT(DAY, [day]),
      items: thingsOf(rwds ?? []),
      state: day <= signed ? 'done' : 'locked',
    }));
  }

  private takeTask({ id: parm1 }: Row<'qqdaytask_cp'>) {
    this.send2svr('2.7', { thequerytype: QueryType.QT_QQDAYTASK, parm1 }, ({ dwRet }) => {
      // The answer is read only for its code, so the task is added here to a copy of the record.
      // This marks it as done without waiting for message 2.141.
      const umap = [...(this.taken?.umap ?? []), { itemid: parm1, itemcount: 1 }];
      // Any code but 0 is a failure and leaves the task claimable.
      if (!dwRet) this.tasksCame({ umap });
    });
  }

  // ---- signing in -------------------------------------------------------------------------------

  /** The host's native button covers this one, which can only be tapped in test builds. */
  protected override taps(): Taps<'gameClubActivity'> {
    return { btnClub: () => gameArgs.isDebug && this.reqSign() };
  }
  reqSign() {
    // Prevents a second question while the first is open or still on its way, and any question
    // once today's sign-in is known.
    const isAsking = this.question?.isOpen || this.question?.isComing;
    if (isAsking || this.sign?.daysigned) return;
    const sign = handler(this, this.reqSignConfirm);
    // The same handler is given twice, so both callbacks of the box sign in.
    this.question = TipBox.STip(cStr(LT(READY), '#151515', 24), sign, sign);
  }
  private reqSignConfirm() {
    // Nothing is marked here: the signed days change only when message 2.139 arrives.
    this.send2svr('2.7', { thequerytype: QueryType.QT_QQSIGN });
  }
}

function countOf({ data }: ClubData, { type }: Row<'qqdaytask_cp'>): number {
  const kind = type === 1 ? FIRST_KIND : OTHER_KIND;
  // The host may leave out a type; it then counts as 0 and the task stays locked unless it needs
  // nothing.
  return data?.dataList?.find(({ dataType }) => dataType.type === kind)?.value ?? 0;
}
