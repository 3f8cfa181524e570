/** The magpies' bridge: seven days with tasks and a pack each. Completed tasks open chests. */

import { handler, type PointerInput } from '#engine';
import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { BridgeTask } from '#logic/entity/bridge';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbBridgeMeetSync } from '#netData';
import { getBit } from '#utils/bits';
import { EconomySrv } from '#utils/EconomySrv';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { GameAction } from '../../managers/GameAction';
import { onPick } from '../../runtime/onPick';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { inPlace } from '../../runtime/runtime/giftOrder';
import { BindLSTip } from '../../scrollHints';
import { TipMsg } from '../../tips/TipMsg';
import { wayTo } from '../allAct/giftRow';
import { dayLantern } from '../dayLantern';
import { EventChests } from '../EventChests';
import { MgrActBase } from '../MgrActBase';
import { reachedBy } from '../taskStates';

const DAYS = 7;
const SPENT = 42;

const DAY_OF = 200239;
const OF_INGOTS = 100307;
const [LIMIT, TIMES] = [100245, 100354];
/** Result code of "28.12" for gifts of a later day. */
const NOT_YET = 13;

interface Task {
  tpl: Row<'qirirenwu_cp'>;
  canGet: boolean;
  hasGet: boolean;
  progress: number;
}

export class MgrQiXi1 extends MgrActBase<Views['DogCouple']> {
  static override readonly page = { group: Group.AD_SOMENEWCARD, kind: Kind.Panel_Qixi };

  private tasks: readonly Task[] = [];
  /** Number of completed tasks, packs included. */
  private finished = 0;
  /**
   * Stays 0 until the first sync. As day is 0 then too, that message also selects the displayed
   * day.
   */
  private today = 0;
  /** The displayed day, from 1. */
  private day = 0;
  private readonly chests = new EventChests(() => this.uiView!);

  constructor() {
    super(view('DogCouple'));
  }

  protected override takes(): Takes {
    const { sync, askTasks } = this;
    // The second message only triggers a new request; the tasks themselves arrive with '28.192'
    // and go through sync.
    return { ...super.takes(), '28.192': sync, Spe_ChongZhiGengxin: askTasks };
  }
  private sync({ totalfinishnum, day, ...bits }: pbBridgeMeetSync) {
    const { taskfinishbit, tasktakebit, taskvalue } = bits;
    // Must run before today is overwritten, as it compares with the old value. With day and today
    // both 2, a message for day 3 moves the page to 3; a player looking at day 1 stays there.
    this.finished = totalfinishnum;
    // The page shows today's tasks until the player chooses another day.
    if (this.day === this.today) this.day = day;
    this.today = day;
    // Rebuilt from the whole table on each message. A task for which the server sends no value
    // still gets an entry, with a progress of 0.
    this.tasks = CmnTable.GetLBList('qirirenwu_cp').map((tpl) => ({
      tpl,
      canGet: getBit(taskfinishbit, tpl.xuhao),
      hasGet: getBit(tasktakebit, tpl.xuhao),
      progress: taskvalue.find(({ itemid }) => itemid === tpl.xuhao)?.itemcount ?? 0,
    }));
    this.refresh();
  }

  override InitLay() {
    const { listDay, listTar, imgArrow } = this.uiView!;
    BindLSTip(listTar, imgArrow);
    onPick(listDay, handler(this, this.chooseDay));
  }
  /** Opens with today's tasks. */
  override Opened() {
    this.day = this.today;
    super.Opened();
  }
  override Closed() {
    super.Closed();
    this.chests.hide();
  }
  protected override ask() {
    super.ask();
    this.askTasks();
  }
  /** Claims and purchases are only reported on request. */
  private askTasks() {
    // Messages and claims can lead here after the page was closed; nothing is sent then, and ask()
    // requests the tasks again.
    if (this.isOpen) this.send2svr('28.192');
  }
  private chooseDay(index: number) {
    // The index counts from 0 and days from 1. With today at 3, index 2 opens day 3, while index 3
    // is refused and the displayed day stays as it was.
    if (index + 1 > this.today) {
      TipMsg.StrErr('28.12', NOT_YET);
      return;
    }
    this.day = index + 1;
    this.refresh();
    this.uiView!.listTar.scrollTo(0);
  }

  override DrawUI() {
    const { listDay, listTar } = this.uiView!;
    // Draws a lantern for each day, whatever day is chosen. Packs don't keep a day from being
    // done, since a player may never buy them.
    listDay.array = Array.from({ length: DAYS }, (_, i) => {
      const tasks = this.tasksOf(i + 1);
      return dayLantern({
        day: LT(DAY_OF, [i + 1]),
        isLit: i < this.today,
        isChosen: i + 1 === this.day,
        isReady: tasks.some(isReady),
        isDone: tasks.every(({ tpl, hasGet }) => hasGet || tpl.TaskType === BridgeTask.pack),
      });
    });
    // Only the chosen day's tasks are listed, but the chests below count completed tasks of the
    // whole event.
    listTar.array = inPlace(listTar, this.tasksOf(this.day), ORDER).map(this.giftOf, this);
    this.chests.draw(reachedBy(this.rewards, this.finished));
  }
  private tasksOf(day: number): Task[] {
    const canPay = PlatformInterface.getMe().canPay();
    // Where the player can't pay, packs are left out unless already bought. The filter also makes
    // a new array, so the sort below doesn't reorder this.tasks.
    const its = this.tasks.filter(
      ({ tpl, hasGet }) =>
        tpl.Day === day && (canPay || hasGet || tpl.TaskType !== BridgeTask.pack),
    );
    return its.sort((one, other) => one.tpl.index - other.tpl.index);
  }

  private giftOf(task: Task): Gift {
    const { tpl, hasGet, progress: have } = task;
    const { TaskType: type, Desc, Nparm: need, Rwd, RechargeID } = tpl;
    const items = thingsOf(Rwd);
    // For a pack, Nparm is the purchase limit shown in the title, not a goal, so the row has no
    // progress. The button leads to payment, with the task's xuhao passed along as a string.
    if (type === BridgeTask.pack) {
      const goods = GetLB('recharge_cp').getDetail(RechargeID)!;
      return {
        title: `${Desc}${LT(LIMIT)}${need}${LT(TIMES)}`,
        items,
        state: hasGet ? 'done' : 'sale',
        isWare: true,
        label: goods.name,
        act: handler(null, () => EconomySrv.gotoPrepay(goods, String(tpl.xuhao))),
      };
    }
    // Ingot tasks are looked up under SPENT instead of their own type. If no way is found, an
    // unfinished task is shown as locked.
    const way = wayTo(type === BridgeTask.ingots ? SPENT : type);
    const act = isReady(task)
      ? handler(this, this.take, [tpl.xuhao])
      : handler(null, GameAction.doAction, [way]);
    // The order of the checks matters: a claimed task is done even if its finish bit is still set,
    // and a claimable one is ready whether or not there is a way to it.
    return {
      title: Desc,
      have,
      need,
      items,
      act,
      ...(type === BridgeTask.ingots && { unit: LT(OF_INGOTS) }),
      state: hasGet ? 'done' : isReady(task) ? 'ready' : way ? 'open' : 'locked',
    };
  }
  private take(index: number) {
    // The task isn't marked as claimed here. Its state changes only in sync, so askTasks is handed
    // over to fetch the new one.
    this.send2svr('28.193', { index }, this.askTasks);
  }

  protected override RedDot() {
    // Considers the tasks of all days, not just the displayed one, so a forgotten reward of an
    // earlier day keeps the dot on.
    this.showDot(this.tasks.some(isReady) || this.hasGift);
  }

  /** Any tap hides the preview of a chest. */
  override MClick(input: PointerInput) {
    this.chests.hide();
    super.MClick(input);
  }
}

/** Purchased packs are delivered without a claim. */
const isReady = ({ tpl, canGet, hasGet }: Task) =>
  canGet && !hasGet && tpl.TaskType !== BridgeTask.pack;

/** Tasks with a reward to claim first, completed ones last. */
const ORDER = {
  // Lower ranks come first: -1 for a completed task not yet claimed, 0 for one in progress, 1 for
  // a claimed one.
  rank: ({ hasGet, canGet }: Task) => (hasGet ? 1 : -Number(canGet)),
  // Packs count here although isReady excludes them, because they can be bought without any
  // progress.
  canTake: (task: Task) => isReady(task) || task.tpl.TaskType === BridgeTask.pack,
  key: ({ tpl }: Task) => tpl,
};
