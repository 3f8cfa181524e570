/** The field of the trials beside a new hero, his own and that of guilds. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FProcMgr } from '../../battle/FProcMgr';

export class FLayCardSL extends FProcMgr {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_heroTrial;
    this.playsOn(InsMapType.IMT_HDCardPrac);
    this.playsOn(InsMapType.IMT_ClanTrial);
  }
}
