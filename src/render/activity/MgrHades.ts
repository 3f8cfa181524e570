/**
 * The gathering of heroes: three small tasks, and a final gift for claiming the rewards of all
 * three.
 */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type { pbMingWangJiangLinDB, pbMingWangJiangLinGetPrizeRet } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import type { Gift } from '../runtime/runtime/GiftRow';
import { TipMsg } from '../tips/TipMsg';
import { EventClock } from './EventClock';
import { MgrSingleActBase } from './MgrSingleActBase';
import { isReady, type TaskState, taskStates } from './taskStates';

/** Indexes of the tasks and of the final gift. */
const [LEVEL, DAYS, SIGNS, ALL] = [1, 2, 3, 4];
/**
 * Each function gets `parm` of the table row, so 3 for `DAYS` gives `登录3天`. `ALL` has no entry
 * because `DrawUI` filters it out before `giftOf`; any other index in the table needs one, or
 * `giftOf` throws.
 */
const titles: Record<number, (needed: number) => string> = {
  [LEVEL]: (level) => `等级达到${StrUtils.ToLev(level)}`,
  [DAYS]: (days) => `登录${days}天`,
  [SIGNS]: (times) => `签到${times}次`,
};
/** Tab for signing in, in the welfare window. */
const SIGN_IN = 1;
const HEIGHT = 330;
const [TAKEN, TAKE] = [100254, 100255];

/**
 * The state comes with 28.217: `sync` stores it and `DrawUI` draws from it. Claims go out as
 * 28.215, and their answer only passes its code to `TipMsg`, so a gift shows as taken only after
 * another 28.217.
 */
export class MgrHades extends MgrSingleActBase<Views['mingwangjianglin']> {
  override readonly MainID = [ActivityDefine.AD_Hades];
  override readonly ButtonID = ButtonIdDefine.BID_Hades;
  override readonly RdType = RedEm.RedEm_Hades1;

  private tasks: TaskState<Row<'MingWangJiangLin_cp'>>[] = [];
  private host = 0;
  /** Days with a login since the event began. */
  private days = 0;
  private readonly clock = new EventClock();

  constructor() {
    super(view('mingwangjianglin'));
  }

  /**
   * A new level needs a redraw because `giftOf` reads the level from `GlobalData`, not from the
   * synced tasks.
   */
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '28.216': this.answered,
      '28.217': this.sync,
      UIE_PLevChanged: this.refresh,
    };
  }
  private answered({ code }: pbMingWangJiangLinGetPrizeRet) {
    TipMsg.StrErr('28.216', code);
  }
  /**
   * The fields are stored before the dot and the page are updated, since both read them. The final
   * gift is among the tasks, so it can light the dot, too.
   */
  private sync({ nDay, taskdata, nModelId }: pbMingWangJiangLinDB) {
    this.days = nDay;
    const all = CmnTable.GetLBList('MingWangJiangLin_cp');
    this.tasks = taskStates(all, ({ index }) => index, taskdata);
    this.host = nModelId;
    this.setActTip(this, this.tasks.some(isReady));
    this.refresh();
  }
  private refresh() {
    if (this.isOpen) this.DrawUI();
  }

  override Closed() {
    super.Closed();
    this.clock.stop();
  }
  override DrawUI() {
    const { BoxModel, listTask, listPrize, btnGet, imgtip, labWait, labTickAct } = this.uiView!;
    // Nothing is added while `host` is still 0, and a box that has a figure is left alone, so
    // repeated draws do not stack figures.
    if (this.host && !BoxModel.children.length) {
      BoxModel.addChild(FeatureUtils.getFigure(this.host, HEIGHT));
    }
    const small = this.tasks.filter(({ tpl }) => tpl.index !== ALL);
    listTask.array = small.map(this.giftOf, this);
    const grand = this.tasks.find(({ tpl }) => tpl.index === ALL);
    // Counts claimed rewards, not finished tasks: with three tasks finished but only two claimed,
    // `labWait` stays and the button is hidden.
    const isDue = small.every(({ hasget }) => hasget);
    if (grand) listPrize.array = thingsOf(grand.tpl.rwd);
    btnGet.visible = isDue;
    labWait.visible = !isDue;
    // Once the final gift is taken the button stays visible, but disabled and with the other
    // label.
    btnGet.disabled = !!grand?.hasget;
    btnGet.label = LT(grand?.hasget ? TAKEN : TAKE);
    imgtip.visible = isDue && !!grand && isReady(grand);
    this.clock.start(labTickAct, activities.endOf(this.m_MainLB?.mainID ?? 0));
  }
  private giftOf(task: TaskState<Row<'MingWangJiangLin_cp'>>): Gift {
    const { tpl, val, hasget } = task;
    const { index, parm, rwd } = tpl;
    // Level and days come from live values; `SIGNS` has no entry and falls back to `val` of the
    // task. Because of `??`, a count of 0 is kept.
    const counts: Record<number, number> = { [LEVEL]: GlobalData.MyLev(), [DAYS]: this.days };
    return {
      title: titles[index]!(parm),
      have: counts[index] ?? val,
      need: parm,
      items: thingsOf(rwd),
      state: hasget ? 'done' : isReady(task) ? 'ready' : 'open',
      act: handler(this, isReady(task) ? this.take : this.openTask, [index]),
    };
  }

  /**
   * Serves both the rows, with their own index, and `btnGet`, with `ALL`. Nothing is marked as
   * taken here.
   */
  private take(index: number) {
    this.send2svr('28.215', { opttype: 0, index });
  }
  /** Leads to where the task is done. Levels have no such place. */
  private openTask(index: number) {
    // The window closes for every index, so for `LEVEL` this is all that happens.
    this.TurnOff();
    if (index === DAYS) GlobalRef.s_FunEntry.Change2Home();
    if (index === SIGNS) GlobalRef.s_FuLi_Sign.openID(SIGN_IN);
  }
  protected override taps(): Taps<'mingwangjianglin'> {
    return { btnGet: () => this.take(ALL) };
  }
}
