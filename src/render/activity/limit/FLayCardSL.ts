/** Battlefield of the trials around a new hero: the hero's own and the guild's. */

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
