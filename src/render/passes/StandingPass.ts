/** Page shared by the permanent passes. */

import { Pass } from '#enmu/Pass';
import { passes } from '#logic/entity/passes';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { PassBoard } from './PassBoard';

/** During the last days of the ranked season a warning must be confirmed before the purchase. */
const LAST_DAYS = 5;
const TODAY = 101597;
const IN_DAYS = [100808, 101598] as const;

export class StandingPass extends MgrCmn<Views['zhanling1']> {
  override leavesOthers = true;
  private pass: number = Pass.DAILY;
  /**
   * The board reads the pass and the warning through functions, so a changed `pass` reaches it
   * without a new board.
   */
  private readonly board = new PassBoard(this, () => this.pass, { warning: () => this.warning });

  constructor() {
    super(view('zhanling1'));
  }
  protected override listeners() {
    return [this.board];
  }

  /**
   * The number is stored first because `board.open` reads it. On a closed page nothing is drawn
   * yet; `Opened` does that later.
   */
  showPass(pass: number) {
    this.pass = pass;
    if (this.isOpen) this.board.open();
  }
  override Opened() {
    this.board.open();
  }
  override Closed() {
    this.board.close();
  }

  /**
   * An empty text stands for no warning, which is the result for every pass but the ranked one.
   */
  private get warning(): string {
    const days = passes.timeLeft(this.pass) / 1000 / DAY;
    if (this.pass !== Pass.RANKED || days > LAST_DAYS) return '';
    // With 4.2 days left, `ceil` gives 5 and the text names 4 days. With half a day left the
    // result is 0, and the text for the last day is used.
    const left = Math.ceil(days) - 1;
    return left <= 0 ? LT(TODAY) : `${LT(IN_DAYS[0])}${left}${LT(IN_DAYS[1])}`;
  }
}
