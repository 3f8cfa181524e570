/** Summons of the lantern festival with a guaranteed hero. Base of other festivals' pages. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { type Views, view } from '#views';
import { type ActivityKey, MgrActBase } from '../../activity/MgrActBase';
import { SummonBoard } from './SummonBoard';

export class ManagerFestSummon extends MgrActBase<Views['dianjiang']> {
  static override readonly page: ActivityKey = { group: Group.AD_FEST, kind: Kind.JRZXMB };

  private readonly board: SummonBoard;

  /** `choice` is the storage key of the selected hero, for events with several. */
  constructor(choice?: string) {
    super(view('dianjiang'), false);
    const texts = { rules: 100042, gifts: 100359, nobody: 101049 };
    this.board = new SummonBoard(this, () => this.m_AcSubID, texts, choice);
  }
  protected override listeners() {
    return [this.board];
  }
  protected override get followed() {
    return this.board.followed;
  }
  override DrawUI() {
    this.board.draw();
  }
}
