/** Line-up for the guild war. Saving it for the first time enrols the player. */

import { WarAsk } from '#enmu/clan';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { MgrFormation } from '../../card/MgrFormation';

export class ClanFightFormat extends MgrFormation {
  override readonly isAlone = true;

  protected override keep() {
    this.Op_Save();
  }
  override OnSetFormationRet(_code: string, result: number) {
    if (result) return;
    if (!GlobalRef.s_ClanBattleMgr.war.isEnrolled) {
      this.send2svr('31.49', { querytype: WarAsk.lineUp });
    }
    this.TurnOff();
  }
}
