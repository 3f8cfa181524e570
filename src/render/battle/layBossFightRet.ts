/** Victory screen for the campaign's bosses, with a link to the next one. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LayJieSuan2 } from './LayJieSuan2';

const TRIAL = InsMapType.IMT_LiLian_Boss;
const CHALLENGE_BOOK = InsMapType.IMT_TiaoZhanShu;

export class layBossFightRet extends LayJieSuan2 {
  private leadsOn = false;

  /**
   * The second button leads back to the challenge book, or on the road to the next boss while there
   * is one.
   */
  protected override get next(): string {
    if (this.m_MapAcType !== TRIAL) return '回到书里';
    return classOf('TipsStageBoss').getMe().next ? '下一位首领' : '返回征战';
  }

  override Opened() {
    this.leadsOn = false;
    super.Opened();
    if (this.isOfBook) this.uiView!.btnDone.label = this.field?.isOpen ? '回城' : '留在这里';
  }
  private get isOfBook(): boolean {
    return this.m_MapAcType === CHALLENGE_BOOK;
  }
  /** Returns to the challenge book if the player has watched the fight. */
  protected override timeIsUp() {
    this.leadsOn = this.isOfBook && !!this.field?.isOpen;
    super.timeIsUp();
  }

  override setNextVisible() {
    const { m_MapAcType: type } = this;
    this.uiView!.btnNext.visible = type === TRIAL || type === CHALLENGE_BOOK;
  }

  /**
   * Only set a flag: the destination is below this screen and its field, which have to close first.
   */
  override StageHandleNext() {
    this.leadsOn = true;
  }

  override Closed() {
    const { m_MapAcType: type } = this;
    // Players who watched the fight came from the hunt, and return there.
    const hasWatched = type === TRIAL && this.field?.isOpen;
    super.Closed();
    if (this.leadsOn || hasWatched) GlobalRef.s_FunEntry.Turn2Combat();
    if (!this.leadsOn) return;
    if (type === TRIAL) classOf('TipsStageBoss').getMe().autoOpen();
    else GlobalRef.s_FightBook.TurnOn();
  }
}
