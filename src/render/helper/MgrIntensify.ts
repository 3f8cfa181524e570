/** Lessons to watch or read, some with a small reward. Opened by an icon in the city. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { QueryType } from '#enmu/cmn/QueryType';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { Messages } from '#netData';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { BindLSTip } from '../scrollHints';
import { Kind, type Lesson, rowsOf } from './lessons';

/**
 * Value of `itemcount` that marks a claimed reward in the server's log.
 */
const TAKEN = 1;

/**
 * `MgrHelper` selects this index whenever the training ground opens, so this page comes first.
 */
const PAGE = 0;

export class MgrIntensify extends MgrCmn<Views['bianqiang4']> {
  override readonly opensWith = FunctionID.FID_Strategy;
  /** Lessons whose reward has been claimed. */
  GotLog: readonly number[] = [];

  constructor() {
    super(view('bianqiang4'));
  }

  override MgrInit() {
    RTNav.AddNav('tabStrong', PAGE, this, 'boxSub', GlobalRef.s_helper);
    GlobalRef.s_HDEntry.setIconState(
      ButtonIdDefine.BID_Strategy,
      true,
      this,
      RedEm.RedEm_Intensify,
    );
  }

  protected override takes(): Takes {
    return {
      UIE_MainPLev: this.checkDots,
      UIE_ConInited: this.checkDots,
      '28.29': this.newDay,
      '2.191': this.sync,
    };
  }
  private newDay() {
    this.dayEnds();
    this.checkDots();
  }

  private sync({ awardlog }: Messages['2.191']) {
    // Entries with another count are ignored. The `itemid` of an entry is compared with a lesson's
    // `index` in `hasReward`, not with the lesson's own `itemid`.
    const taken = awardlog.filter(({ itemcount }) => itemcount === TAKEN);
    this.setTaken(taken.map(({ itemid }) => itemid));
  }
  private setTaken(lessons: readonly number[]) {
    // A claim can be reported twice, by the reply to `take` and by '2.191'. The set drops the
    // repetition, so 3, 5, 5 becomes 3, 5.
    this.GotLog = [...new Set(lessons)];
    this.checkDots();
    this.draw();
  }
  /**
   * Both dots share one result, so they can't disagree. They must be checked again whenever
   * `GotLog` changes, which `setTaken` does.
   */
  private checkDots() {
    const hasReward = rowsOf(Kind.lesson).some(this.hasReward, this);
    RedDotBinder.STip(this, RedEm.RedEm_Intensify, hasReward);
    RedDotBinder.STip(this, RedEm.RedEm_IntensifyTab, hasReward);
  }

  /** Whether the reward of a lesson can still be claimed. */
  hasReward({ index, rwd }: Lesson): boolean {
    // The text '0' stands for a lesson without a reward.
    return rwd !== '0' && !this.GotLog.includes(index);
  }
  take({ index }: Lesson) {
    const query = { thequerytype: QueryType.QT_GETGONGLUE_AWARD, parm1: index } as const;
    // A `dwRet` other than 0 means failure and leaves the log as it was, so the button stays and
    // the player can try again.
    this.send2svr('2.7', query, ({ dwRet }) => dwRet || this.setTaken([...this.GotLog, index]));
  }

  override InitLay() {
    BindLSTip(this.uiView!.listIns, this.uiView!.imgArrow);
  }
  override BeforeTurnOn() {
    this.draw();
    this.uiView!.listIns.scrollTo(0);
  }
  private draw() {
    // The log can arrive before the view exists. Nothing is lost then, as `BeforeTurnOn` draws the
    // list.
    if (this.uiView) this.uiView.listIns.array = rowsOf(Kind.lesson);
  }
}
