/** Field of the multiplayer boss, whose rewards depend on the damage ranking. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FLayBossWorld } from './FLayBossWorld';

export class FLayBossDuoRen extends FLayBossWorld {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_MBoss;
    this.playsOn(InsMapType.IMT_DuoRenBoss);
  }
}
