/** One tutorial: the rows of a group, each of which names the next. */

import { GetLB, type Row } from '#logic/tables/CmnTable';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { GuideSGYinDao } from './GuideSGYinDao';

export type GuideRow = Row<'yindao_cp'>;

export const guideRow = (id: number): GuideRow | undefined =>
  id ? GetLB('yindao_cp').find(id) : undefined;

/** The group of the first quarter of an hour; all others belong to features. */
const BEGINNERS = 1001;

export class Guide {
  private row: GuideRow | undefined;
  private step: GuideSGYinDao | undefined;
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
    return this.step?.finished ? guideRow(this.row!.nextID) : this.row;
  }
  /** Something is celebrated, such as a new level, of which it doesn't speak: that is seen first. */
  get isOvertaken(): boolean {
    const { moment } = StageMgr.GetMe();
    return !!moment && moment !== MgrCmn.GetOpenedLay(this.coming?.uiName ?? '');
  }

  /** Goes on with the step that is under way, or with the next one. */
  Check() {
    this.row = this.coming;
    if (this.step?.finished) this.step = undefined;
    if (!this.row) this.finished = true;
    else {
      this.step ??= new GuideSGYinDao(this, this.row);
      this.step.CheckProc();
    }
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
