/** Tasks that reward dice: daily ones and those of the whole event. */

import { cascade, handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { activities, type Reward, type RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import type { pbShakeTask, pbShakeTaskInfos } from '#netData';
import { type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { GameAction } from '../../managers/GameAction';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { firstToTake } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { claim } from '../packGifts';
import { diceParts } from './diceParts';

/**
 * The tasks come from the activities' rewards, and messages about progress refine their counts.
 * Both lead to DrawUI, which rebuilds the list for the selected tab.
 */
export class MgrGetDice extends MgrCmn<Views['huoqutouzi']> {
  override leavesOthers = true;

  /** The activity whose tab is selected on opening. */
  private mainID = 0;
  /** Progress by id of the task, as far as the server has reported it separately. */
  private readonly progress = new Entries<pbShakeTask>('hdsubid');

  constructor() {
    super(view('huoqutouzi'));
  }

  protected override takes(): Takes {
    return {
      '28.20': this.DrawUI,
      '28.22': this.DrawUI,
      '28.29': this.startDay,
      '28.150': this.progressCame,
    };
  }
  private startDay() {
    // Reported progress takes precedence over the counts in giftOf, so yesterday's values would
    // hide those of the new day.
    this.progress.clear();
    this.dayEnds();
  }
  private progressCame({ taskinfos }: pbShakeTaskInfos) {
    // Stored even while the window is closed; DrawUI then returns early, and the next opening uses
    // the values.
    this.progress.update(taskinfos);
    this.DrawUI();
  }

  openlay(id: number) {
    // Has to be set before TurnOn, because Opened picks the tab by it.
    this.mainID = id;
    this.TurnOn();
  }
  override InitLay() {
    const { tabTask, listTask, imgArrow } = this.uiView!;
    tabTask.selectHandler = handler(this, this.OnSelChange);
    BindLSTip(listTask, imgArrow);
  }
  override Opened() {
    // An id without a tab, such as 0, gives -1, which is raised to the first tab.
    this.uiView!.tabTask.selectedIndex = Math.max(0, this.tabs.indexOf(this.mainID));
  }
  override Closed() {
    // Clears the selection so that the next opening changes it, even to the same tab. Opened
    // doesn't draw by itself and relies on OnSelChange for that.
    this.uiView!.tabTask.selectedIndex = -1;
  }
  private OnSelChange(at: number) {
    if (at < 0) return;
    this.DrawUI();
    cascade(this.uiView!.listTask);
  }

  /** Activities by tab: tasks of the day, and of the event. Some events have only one. */
  private get tabs(): number[] {
    return diceParts().tasks.map(({ subid }) => subid);
  }

  private DrawUI() {
    if (!this.isOpen) return;
    const { tabTask, listTask, imgTipTab1, imgTipWeek } = this.uiView!;
    // An event with only one activity, or none yet, leaves the missing lists empty.
    const [day = [], event = []] = this.tabs.map((id) => activities.rewards(id));
    const shown = tabTask.selectedIndex > 0 ? event : day;
    // With a single activity there is nothing to choose, so the tabs are hidden.
    tabTask.parent!.visible = this.tabs.length > 1;
    imgTipTab1.visible = day.some(({ canGet }) => canGet);
    imgTipWeek.visible = event.some(({ canGet }) => canGet);
    // giftOf reads the progress from `this`, which map supplies through its second argument.
    listTask.array = firstToTake(listTask, shown.map(this.giftOf, this), ({ title }) => title);
  }

  /**
   * A reported value of 0 still counts, since `??` falls back to `count` only if there is no
   * report. A claimed task is done whatever canGet says.
   */
  private giftOf({ tpl, count, canGet, hasGet }: RewardState): Gift {
    const open = canGet ? 'ready' : 'open';
    return {
      title: tpl.desc,
      have: this.progress.get(tpl.id)?.taskval ?? count,
      need: tpl.param2,
      items: thingsOf(tpl.rwd0),
      state: hasGet ? 'done' : open,
      act: canGet ? handler(null, claim, [tpl, tpl.limitCnt]) : handler(this, this.go, [tpl]),
    };
  }
  /** Leads to where a task is done. */
  private go({ bgRes }: Reward) {
    // This window and the dice board are both closed first, so that they don't cover the place the
    // task leads to.
    this.TurnOff();
    GlobalRef.s_Shake.TurnOff();
    GameAction.doAction(Number(bgRes));
  }
}
