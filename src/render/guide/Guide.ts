/** A running tutorial: a chain of rows in `yindao_cp`. */

import type { View } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { hasTenOrders } from '../summon/tickets';
import { GuideSGYinDao } from './GuideSGYinDao';
import { isPossible } from './lessons';

export type GuideRow = Row<'yindao_cp'>;

export const guideRow = (id: number): GuideRow | undefined =>
  id ? GetLB('yindao_cp').find(id) : undefined;

/**
 * Corrects the step to resume after a reconnect. Either the summon or only its progress report may
 * have been lost: players who can still pay continue with the summon, all others with the summoned
 * heroes.
 */
const TO_SUMMON = 1001906;
const SUMMONED = 1001907;
/** Page with the summoned heroes. */
const ARRIVALS = 'zhaohuan4';

export function whereToStart(step: number): number {
  if (step !== TO_SUMMON && step !== SUMMONED) return step;
  return hasTenOrders() ? TO_SUMMON : SUMMONED;
}

/** Group of the beginners' tutorial. All others belong to features. */
const BEGINNERS = 1001;

export class Guide {
  private row: GuideRow | undefined;
  private step: GuideSGYinDao | undefined;
  finished = false;

  constructor(
    readonly guideID: number,
    /** A conversation on the road, which teaches nothing. */
    readonly isTalk = false,
  ) {
    this.goTo(guideRow(guideID));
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
  /** Whether it belongs to a feature. */
  get isSysGuide(): boolean {
    return !!this.row && !this.isBeginnerGuide;
  }
  get isAtStart(): boolean {
    return this.row?.guideID === this.guideID;
  }
  get Cur(): GuideSGYinDao | undefined {
    return this.step;
  }
  /** The open panel with the target of the current step. */
  GetNextUIComp(): View | undefined {
    return MgrCmn.GetOpenedLay(this.row?.uiName ?? '');
  }
  isSameTeam(id: number): boolean {
    return guideRow(id)?.teamID === this.currentTeamId;
  }

  /**
   * Whether something unrelated covers the tutorial's target, such as a level-up or a window, which
   * is shown first. Steps with a long text or a new page close windows themselves.
   */
  get isOvertaken(): boolean {
    const { row } = this;
    const screens = StageMgr.GetMe();
    if (screens.isAsking) return true;
    const above = row?.words || row?.closeOther ? screens.moment : screens.foremost;
    const panel = this.GetNextUIComp();
    return above ? !(panel && above.contains(panel)) : screens.queue.isCelebrating;
  }

  /**
   * Whether the tutorial waits until the player has closed his windows: stories do, and those of
   * features, which would close the page to which the last one has led him.
   */
  get waitsForCalm(): boolean {
    const { words, closeOther } = this.row!;
    return closeOther ? !this.isBeginnerGuide : !!words;
  }

  Check() {
    if (!this.finished) this.step!.CheckProc();
  }
  /** Continues after lessons that the player can't follow. Returns false if he can. */
  skipImpossible(): boolean {
    let last: GuideRow | undefined;
    for (let row = this.row; row?.lessonEnd && !isPossible(row); row = guideRow(last!.nextID)) {
      last = guideRow(row.lessonEnd);
      if (!last) return false;
    }
    if (!last) return false;
    this.step!.clear();
    this.goTo(last);
    this.step!.EndProg();
    return true;
  }
  /** Continues with the next step. */
  goOn() {
    const { guideID, nextID } = this.row!;
    this.goTo(guideRow(nextID));
    GlobalRef.s_YinDao.stepDone(guideID);
  }
  private goTo(row: GuideRow | undefined) {
    this.row = row;
    this.step = row && new GuideSGYinDao(this, row);
    this.finished = !row;
  }

  /**
   * Called when a step can't continue because its target is missing or refuses. If its page was
   * closed, shows how to open it; otherwise jumps to where returning players resume. Never twice
   * from the same step, to avoid a loop. Feature tutorials end instead.
   */
  helpOn() {
    const { row, step, currentTeamId } = this;
    const { s_YinDao: guides } = GlobalRef;
    if (!this.isBeginnerGuide) {
      guides.skipToTeamEnd(currentTeamId);
      return this.terminate();
    }
    const opener = step!.Root ? undefined : this.openerOf(row!);
    if (opener) return this.goTo(opener);
    const { guideID, nextID, offlineTo } = row!;
    const start = step!.isTapped && !this.isToSummon ? guideRow(nextID)?.offlineTo : offlineTo;
    const isLost = this.isToSummon || (!step!.isOpen && guideID > guides.stuckAt);
    guides.stuckAt = Math.max(guides.stuckAt, guideID);
    if (!isLost || !guides.AddGuide(whereToStart(start ?? 0))) step!.EndProg();
  }
  /**
   * Summoning is free the first time and everything after it depends on the heroes, so it can't be
   * skipped.
   */
  private get isToSummon(): boolean {
    const { wantedPage, wantedQuest } = this.row!;
    return wantedPage === ARRIVALS && (!!wantedQuest || hasTenOrders());
  }
  /**
   * The step that opens this step's page, if the player can do it now. Limited to the same section,
   * so that the player needn't repeat earlier ones.
   */
  private openerOf({ guideID, uiName, offlineTo }: GuideRow): GuideRow | undefined {
    const isOpener = (one: GuideRow) =>
      one.guideID < guideID && one.wantedPage === uiName && one.offlineTo === offlineTo;
    const opener = CmnTable.GetLBList('yindao_cp').findLast(isOpener);
    return opener && new GuideSGYinDao(this, opener).GetComp() && opener;
  }

  /** Ends the tutorial early, but still performs the current step's action. */
  terminate() {
    if (this.finished) return;
    this.finished = true;
    this.step?.abandon();
  }
  /** Ends the tutorial without further actions, because the account has changed. */
  drop() {
    this.finished = true;
    this.step?.clear();
  }
}
