/** Summons of the lantern festival, which bring one hero for certain. Other festivals have the same page. */

import { type Views, view } from '#views';
import { MgrActBase } from '../../activity/MgrActBase';
import { SummonBoard } from './SummonBoard';

export class ManagerFestSummon extends MgrActBase<Views['dianjiang']> {
  static override readonly page: string = '11.145';

  private readonly board: SummonBoard;

  /** `choice` is for events with several heroes: under this name the device keeps whom the player has chosen. */
  constructor(choice?: string) {
    super(view('dianjiang'), false);
    const texts = { rules: 100042, gifts: 100359, nobody: 101049 };
    this.board = new SummonBoard(this, () => this.m_AcSubID, texts, choice);
  }
  protected override listeners() {
    return [this.board];
  }
  override Opened() {
    super.Opened();
    this.board.open();
  }
  override DrawUI() {
    this.board.draw();
  }
}
