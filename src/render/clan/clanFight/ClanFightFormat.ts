/** The line-up for the guild war. Whoever saves it for the first time takes part. */

import { CardFormatDefine } from '#enmu/card';
import { WarAsk } from '#enmu/clan';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { MgrFormation } from '../../card/MgrFormation';

const KIND = CardFormatDefine.CardFormatDefine_ClanFight;

export class ClanFightFormat extends MgrFormation {
  override readonly isAlone = true;

  override OnSetFormationRet(
    _code: string,
    result: number,
    { nParam1 }: Pick<OperResult, 'nParam1'>,
  ) {
    if (result || Number(nParam1) !== KIND) return;
    if (!GlobalRef.s_ClanBattleMgr.war.isEnrolled) {
      this.send2svr('31.49', { querytype: WarAsk.lineUp });
    }
    this.TurnOff();
  }
}
