/** One tutorial: the rows of a group, each of which names the next. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { GuideSGYinDao } from './GuideSGYinDao';

export type GuideRow = Row<'yindao_cp'>;

export const guideRow = (id: number): GuideRow | undefined =>
  id ? GetLB('yindao_cp').find(id) : undefined;

/** Whoever comes back after his ten summons is led to the heroes; but they may have been lost with the line. */
const SUMMONED = 1001907;
const TO_SUMMON = 1001906;
const ORDER = 207012;
const TEN = 10;

export const whereToStart = (step: number): number =>
  step === SUMMONED && owned(ORDER) >= TEN ? TO_SUMMON : step;

/** The group of the first quarter of an hour; all others belong to features. */
const BEGINNERS = 1001;

export class Guide {
  private row: GuideRow | undefined;
  private step: GuideSGYinDao | undefined;
  /** The step before, and the one for which that is shown again. */
  last: GuideRow | undefined;
  private awaited: GuideRow | undefined;
  finished = false;

  constructor(readonly guideID: number) {
    this.row = guideRow(guideID);
  }

  get currentTpl(): GuideRow | undefined {
    return this.row;
  }
  get currentTeamId(): number {
    return this.row?.teamID ?? 0;
  }
  get isBeginnerGuide(): boolean {
    return this.currentTeamId === BEGINNERS;
  }
  get Cur(): GuideSGYinDao | undefined {
    return this.step;
  }
  isSameTeam(id: number): boolean {
    return guideRow(id)?.teamID === this.currentTeamId;
  }

  /** The step that is under way or, after its end, the next one. */
  private get coming(): GuideRow | undefined {
    const { awaited } = this;
    const isAgain = !!awaited && this.row?.nextID === awaited.guideID;
    if (isAgain && MgrCmn.GetOpenedLay(awaited.uiName)) return awaited;
    return this.step?.finished ? guideRow(this.row!.nextID) : this.row;
  }
  /**
   * Something lies over all else, such as a new level or a window, of which it doesn't speak: that is seen first. Steps
   * that go elsewhere, or have much to say, close windows themselves.
   */
  get isOvertaken(): boolean {
    const { coming } = this;
    const { moment, foremost } = StageMgr.GetMe();
    const above = coming?.words || coming?.closeOther ? moment : foremost;
    const panel = MgrCmn.GetOpenedLay(coming?.uiName ?? '');
    return !!above && !(panel && above.contains(panel));
  }

  /** Goes on with the step that is under way, or with the next one. */
  Check() {
    const { coming } = this;
    if (this.row !== coming) {
      if (!this.step?.finished) this.step?.clear();
      this.step = undefined;
      this.last = this.row;
      this.row = coming;
    }
    if (!this.row) this.finished = true;
    else {
      this.step ??= new GuideSGYinDao(this, this.row);
      this.step.CheckProc();
    }
  }

  /**
   * Nothing comes of the step, as the tap before it was lost or couldn't be paid for, or the player has gone elsewhere. What
   * he taps is shown once more; if that doesn't help he goes on where those do who come back. A feature's tutorial has led
   * him as far as he can go, such as to the door of a guild that he isn't in.
   */
  helpOn() {
    const { last, row } = this;
    if (!this.isBeginnerGuide) {
      GlobalRef.s_YinDao.skipToTeamEnd(this.currentTeamId);
      return this.terminate();
    }
    // He has done it, and left before the hand went on: led there anew, he would find nothing to tap, for ever.
    const isDone = GlobalRef.s_MainTask.isComplete || GlobalRef.s_YinDao.stuckAt === row!.guideID;
    if (isDone) return this.step!.pass();
    const again = last && new GuideSGYinDao(this, last);
    if (again?.canPoint && this.awaited !== row) {
      this.step!.clear();
      this.awaited = row;
      this.row = last;
      this.step = again;
      return;
    }
    GlobalRef.s_YinDao.stuckAt = row!.guideID;
    if (!GlobalRef.s_YinDao.AddGuide(whereToStart(row!.offlineTo ?? 0))) this.terminate();
  }

  /** Ends it in the middle: the player is brought to where the step would have led him. */
  terminate() {
    if (this.finished) return;
    this.finished = true;
    this.step?.abandon();
  }
  /** Ends it without a trace: the player has gone. */
  drop() {
    this.finished = true;
    if (!this.step?.finished) this.step?.clear();
  }
}
