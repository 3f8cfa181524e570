/**
 * Tabs of a pass with tasks: its levels, daily tasks and weekly tasks. Used together with a
 * `PassBoard`.
 */

import { type Box, handler, type List, type Node } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { passes, type TaskState } from '#logic/entity/passes';
import type { Span } from '#logic/entity/passTerms';
import type { stQueryGetHeroHornTaskPrize } from '#netData';
import type { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import type { Gift } from '../runtime/runtime/GiftRow';
import { firstToTake } from '../runtime/runtime/giftOrder';
import type { RTNav } from '../runtime/runtime/RTNav';
import { TipMsg } from '../tips/TipMsg';
import type { PassView } from './PassBoard';

/** Additional fields of scenes whose `PassPage` has `tasks`. */
interface TaskView extends PassView {
  tabPass: RTNav;
  boxTrack: Box;
  listPoints: List;
  imgTipLevels: Node;
  imgTipDay: Node;
  imgTipWeek: Node;
}

const LEVELS = 0;
/**
 * Position i belongs to tab i + 1: tab 1 shows 'day', tab 2 shows 'week'. On tab 0 the lookup
 * `SPANS[-1]` gives undefined, which matches no task, so the hidden list is simply emptied.
 */
const SPANS: readonly Span[] = ['day', 'week'];
const DONE = 5;

/**
 * `pass` is a function because the page can switch passes while it lives; each draw asks for the
 * current number instead of keeping one.
 */
export class PassTasks {
  constructor(
    private readonly page: MgrCmn<any>,
    private readonly pass: () => number,
  ) {}

  takes(): Takes {
    return { '13.39': this.draw, '13.63': this.draw, '13.64': this.answered, UIE_URes: this.draw };
  }
  /**
   * An answer may arrive after the page was closed. The tip is held back then, and `draw` does its
   * own check.
   */
  private answered({ nRet }: stQueryGetHeroHornTaskPrize) {
    if (this.page.isOpen && nRet !== DONE) TipMsg.StrErr('13.64', nRet);
    this.draw();
  }

  /** Opens with the levels. */
  open() {
    const { tabPass } = this.page.uiView as TaskView;
    // The explicit draw below fills the view whether or not setting the index calls the handler.
    tabPass.selectHandler = handler(this, this.draw);
    tabPass.selectedIndex = LEVELS;
    this.draw();
  }

  private draw() {
    if (!this.page.isOpen) return;
    const view: TaskView = this.page.uiView;
    const tasks = passes.tasksOf(this.pass());
    const tab = view.tabPass.selectedIndex;
    view.boxTrack.visible = tab === LEVELS;
    view.listPoints.visible = tab !== LEVELS;
    const shown = tasks.filter(({ span }) => span === SPANS[tab - 1]);
    const { listPoints } = view;
    listPoints.array = firstToTake(listPoints, shown.map(rowOf), ({ title }) => title);
    // The three markers depend on the pass and not on the selected tab, so they are set on every
    // draw. The two task markers must stay in the order of `SPANS`, because both are read with the
    // same `i`.
    view.imgTipLevels.visible = passes.ready(this.pass()).length > 0;
    for (const [i, marker] of [view.imgTipDay, view.imgTipWeek].entries()) {
      marker.visible = tasks.some((task) => task.span === SPANS[i] && stateOf(task) === 'ready');
    }
  }
}

/**
 * The order matters: a claimed task still has `done >= goal` and would otherwise look claimable.
 * With a goal of 3, 3 done gives 'ready', or 'done' once taken; 2 done gives 'open' if there is an
 * action to go to, else 'locked'.
 */
function stateOf({ done, goal, isTaken, action }: TaskState): Gift['state'] {
  if (isTaken) return 'done';
  if (done >= goal) return 'ready';
  return action ? 'open' : 'locked';
}

function rowOf(task: TaskState): Gift {
  const { id, name, done, goal, points, action } = task;
  const state = stateOf(task);
  // The state is captured when the row is built, so a tap acts on what was drawn until the next
  // draw replaces the rows.
  const act = () => {
    if (state === 'ready') GlobalRef.send2svr('13.64', { index: id, nRet: 0 });
    else GameAction.doAction(action);
  };
  return {
    title: name,
    have: done,
    need: goal,
    items: thingsOf(points),
    state,
    act: handler(null, act),
  };
}
