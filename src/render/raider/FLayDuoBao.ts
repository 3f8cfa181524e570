/** Field of raids. The result is shown after the fight has been played. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../battle/FProcMgr';
import { type Raid, RobResPanel } from './RobResPanel';

/**
 * Plays the record of a raid as a fight and keeps the raid until FightRet opens its result. When
 * the fight is skipped, showResult is called directly and nothing is stored.
 */
export class FLayDuoBao extends FProcMgr {
  private raid: Raid | undefined;

  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_Grab;
    this.playsOn(InsMapType.IMT_DuoBao);
  }

  fight(raid: Raid) {
    this.raid = raid;
    GlobalRef.s_HandleFight.PlayOwn(raid.record);
  }
  showResult(raid: Raid) {
    RobResPanel.getMe().open(raid);
  }

  protected override endScreen() {
    return RobResPanel.getMe();
  }
  override FightRet() {
    this.CloseRelativeLay(false);
    if (this.raid) this.showResult(this.raid);
    // Dropped once shown, so another FightRet without a new fight opens nothing.
    this.raid = undefined;
  }
}
