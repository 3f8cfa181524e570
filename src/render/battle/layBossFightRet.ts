/** Victory screen for the campaign's bosses, with a link to the next one. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { LT } from '#utils/StrUtils';
import { LayJieSuan2 } from './LayJieSuan2';

const STAY = 210090;
const BACK_TO_BOOK = 260056;
const TO_CITY = 260057;
const NEXT_BOSS = 210092;
const BACK_TO_ROAD = 210091;
const TRIAL = InsMapType.IMT_LiLian_Boss;
const CHALLENGE_BOOK = InsMapType.IMT_TiaoZhanShu;

export class layBossFightRet extends LayJieSuan2 {
  private leadsOn = false;

  /**
   * The second button leads back to the challenge book, or on the road to the next boss while there
   * is one.
   */
  protected override get next(): number {
    if (this.m_MapAcType !== TRIAL) return BACK_TO_BOOK;
    return classOf('TipsStageBoss').getMe().next ? NEXT_BOSS : BACK_TO_ROAD;
  }

  override Opened() {
    this.leadsOn = false;
    super.Opened();
    if (this.isOfBook) this.uiView!.btnDone.label = LT(this.field?.isOpen ? TO_CITY : STAY);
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
