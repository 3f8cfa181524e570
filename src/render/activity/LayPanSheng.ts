/**
 * The climb of the first week. Each day is a separate activity that hooks onto this one. Completed
 * tasks count as points for the chests on this page.
 */

import { handler, type PointerInput } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { Entries } from '#logic/data/Entries';
import { type Activity, activities, type Reward, type RewardState } from '#logic/entity/activities';
import { climbDays } from '#logic/entity/climb';
import type { stClimbingPlanInfomation } from '#netData';
import { getBit } from '#utils/bits';
import { type Views, view } from '#views';
import { onPick } from '../runtime/onPick';
import { takenLast } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import { giftRow } from './allAct/giftRow';
import { dayLantern } from './dayLantern';
import { EventChests } from './EventChests';
import { MgrActBase } from './MgrActBase';

/** Result code of "28.12" for gifts of a later day. */
const NOT_YET = 13;

/**
 * Draws the days, the chosen day's tasks by tab, and the chests. Choosing a day stores it,
 * requests data and refreshes; server messages and tab changes refresh as well. Progress arrives
 * separately from the rewards, by kind of task, and stateOf combines the two only while drawing,
 * so neither has to arrive first.
 */
const TABS = 4;
/** The first tab also has tasks that tables don't assign to any. */
const tabOf = ({ bgRes }: Reward) => (Number(bgRes) < TABS ? Number(bgRes) : 0);

export class LayPanSheng extends MgrActBase<Views['panshengjihua1']> {
  static override readonly page = { group: Group.AD_PANSHENG, kind: Kind.AC_ChaozhiLiBao };

  private chosen: Activity | undefined;
  /** Progress by kind of task. */
  private readonly progress = new Entries<stClimbingPlanInfomation['infos'][number]>(
    'conditiontype',
  );
  /**
   * Passed as a function, so that the view is looked up at each use and not when this field is
   * initialised.
   */
  private readonly chests = new EventChests(() => this.uiView!);

  constructor() {
    super(view('panshengjihua1'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '13.41': this.progressCame,
      '28.20': this.refresh,
      '28.22': ({ subid }) => {
        // A day is identified by its own `mainID`, which is compared with the message's `subid`
        // here. Messages about days that aren't chosen are ignored.
        if (subid === this.m_AcSubID || subid === this.chosen?.mainID) this.refresh();
      },
    };
  }

  override InitLay() {
    const { listDay, listTask, tabType, imgArrow } = this.uiView!;
    BindLSTip(listTask, imgArrow);
    onPick(listDay, handler(this, this.choose));
    tabType.selectHandler = handler(this, this.refresh);
  }
  /** Opens with the latest day. */
  override Opened() {
    super.Opened();
    // Reset before a day is chosen, because drawing the tasks reads the selected tab.
    this.uiView!.tabType.selectedIndex = 0;
    // If days 1 to 3 are running, this gives index 2. If none is, it gives -1, for which `choose`
    // finds no day and returns.
    this.choose(this.days.findLastIndex(({ mainID }) => activities.isRunning(mainID)));
  }

  private get days(): Activity[] {
    return climbDays(this.m_AcSubID);
  }
  private choose(at: number) {
    const day = this.days[at];
    if (!day) return;
    // A day that isn't running only brings up a message; the previous choice stays.
    if (!activities.isRunning(day.mainID)) {
      TipMsg.StrErr('28.12', NOT_YET);
      return;
    }
    // Set before the requests and the redraw, because `followed` and the drawing methods read it.
    this.chosen = day;
    this.ask();
    this.refresh();
  }
  protected override ask() {
    super.ask();
    if (this.isOpen) this.send2svr('13.41', {});
  }
  protected override get followed() {
    return [this.m_AcSubID, ...(this.chosen ? [this.chosen.mainID] : [])];
  }
  private progressCame({ infos }: stClimbingPlanInfomation) {
    this.progress.replace(infos);
    this.refresh();
  }
  /** Completed tasks can be claimed, even if the details of their day don't report them yet. */
  private stateOf(state: RewardState): RewardState {
    const { tpl, count, canGet, hasGet } = state;
    const kind = this.progress.get(tpl.param2);
    // Tasks without reported progress and rewards with a price keep the state from the activity.
    if (!kind || tpl.param3) return state;
    // Bits count from 0 but `subID` from 1, so the task with `subID` 5 is looked up at bit 4.
    const isDone = getBit(kind.subidbit, tpl.subID - 1);
    // A count of 0 falls back to the progress of the kind: with 0 and 3, the row shows 3. A
    // claimed task can't become claimable again, even though its bit is set.
    return { ...state, count: count || kind.data, canGet: !hasGet && (canGet || isDone) };
  }

  override DrawUI() {
    this.drawDays();
    this.drawTasks();
    this.chests.draw(this.rewards);
  }
  private drawDays() {
    const running = activities.of(this.MainLBType);
    this.uiView!.listDay.array = this.days.map(({ mainID, name }) => {
      // Only running days are found here. The others are drawn unlit and without a dot.
      const day = running.find(({ subid }) => subid === mainID);
      const isChosen = mainID === this.chosen?.mainID;
      return dayLantern({ day: name, isLit: !!day, isChosen, isReady: !!day?.hasdot });
    });
  }
  private drawTasks() {
    const { listTask, tabType, imgTipTab0, imgTipTab1, imgTipTab2, imgTipTab3 } = this.uiView!;
    const { chosen } = this;
    const tasks = chosen ? activities.rewards(chosen.mainID).map((one) => this.stateOf(one)) : [];
    const on = (tab: number) => tasks.filter(({ tpl }) => tabOf(tpl) === tab);
    const shown = takenLast(listTask, on(tabType.selectedIndex));
    // Without a chosen day there are no tasks to map, so `chosen!` isn't evaluated then.
    listTask.array = shown.map((one) => giftRow(chosen!, one));
    // Rewards with a price don't set a dot.
    const isGift = ({ tpl, canGet }: RewardState) => canGet && !tpl.param3;
    // Covers all tabs, not just the selected one, so that a dot can point to a gift on a hidden
    // tab.
    for (const [tab, dot] of [imgTipTab0, imgTipTab1, imgTipTab2, imgTipTab3].entries()) {
      dot.visible = on(tab).some(isGift);
    }
  }

  /** Any tap hides the preview. */
  override MClick(input: PointerInput) {
    this.chests.hide();
    super.MClick(input);
  }
}
