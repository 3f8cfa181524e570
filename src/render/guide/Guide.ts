/** One tutorial: the rows of a group, each of which names the next. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { hasTenOrders } from '../summon/hasTenOrders';
import { GuideSGYinDao } from './GuideSGYinDao';

export type GuideRow = Row<'yindao_cp'>;

export const guideRow = (id: number): GuideRow | undefined =>
  id ? GetLB('yindao_cp').find(id) : undefined;

/**
 * Ten summons are next for whoever can pay them, and his heroes for all others: the line may have taken the summons, or only
 * the note that they were made.
 */
const TO_SUMMON = 1001906;
const SUMMONED = 1001907;
/** Where they come. */
const ARRIVALS = 'zhaohuan2';

export function whereToStart(step: number): number {
  if (step !== TO_SUMMON && step !== SUMMONED) return step;
  return hasTenOrders() ? TO_SUMMON : SUMMONED;
}

/** The group of the first quarter of an hour; all others belong to features. */
const BEGINNERS = 1001;
/** People on the road only talk: they teach nothing. */
const TALKS = 1300;

export const isTalk = (id: number): boolean => guideRow(id)?.teamID === TALKS;

export class Guide {
  private row: GuideRow | undefined;
  private step: GuideSGYinDao | undefined;
  finished = false;

  constructor(readonly guideID: number) {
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
  get isAtStart(): boolean {
    return this.row?.guideID === this.guideID;
  }
  get Cur(): GuideSGYinDao | undefined {
    return this.step;
  }
  isSameTeam(id: number): boolean {
    return guideRow(id)?.teamID === this.currentTeamId;
  }

  /**
   * Something lies over all else, such as a new level or a window, of which it doesn't speak: that is seen first. Steps
   * that go elsewhere, or have much to say, close windows themselves.
   */
  get isOvertaken(): boolean {
    const { row } = this;
    const screens = StageMgr.GetMe();
    const above = row?.words || row?.closeOther ? screens.moment : screens.foremost;
    const panel = MgrCmn.GetOpenedLay(row?.uiName ?? '');
    return !!above && !(panel && above.contains(panel));
  }

  /** Whoever only has a story to tell, and goes nowhere for it, waits until the player has closed what he has opened. */
  get waitsForCalm(): boolean {
    const { words, closeOther } = this.row!;
    return !!words && !closeOther && !StageMgr.GetMe().isCalm;
  }

  Check() {
    if (!this.finished) this.step!.CheckProc();
  }
  /** The step is done. */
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
   * Nothing comes of the step, as its target is missing or refuses. If its page was closed the player is shown what opens
   * it, else he goes on where those do who come back; but never twice from the same step, which would be a circle. A
   * feature's tutorial has led him as far as he can go, such as to the door of a guild that he isn't in.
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
  /** He can summon, the first time for free, and all that follows speaks of those who come: nobody is led past it. */
  private get isToSummon(): boolean {
    const { wantedPage, wantedQuest } = this.row!;
    return wantedPage === ARRIVALS && (!!wantedQuest || hasTenOrders());
  }
  /**
   * The step that leads to the page of this one, if the player can do it now. One of an earlier passage would lead him
   * through all that he has done since.
   */
  private openerOf({ guideID, uiName, offlineTo }: GuideRow): GuideRow | undefined {
    const isOpener = (one: GuideRow) =>
      one.guideID < guideID && one.wantedPage === uiName && one.offlineTo === offlineTo;
    const opener = CmnTable.GetLBList('yindao_cp').findLast(isOpener);
    return opener && new GuideSGYinDao(this, opener).GetComp() && opener;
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
    this.step?.clear();
  }
}
