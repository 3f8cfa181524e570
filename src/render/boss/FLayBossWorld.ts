/** Field of the world bosses. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { BossField } from '../battle/BossField';

export class FLayBossWorld extends BossField {
  /**
   * FLayBossDuoRen replaces this method without calling super, so steps added here do not reach
   * it.
   */
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_WBoss;
    this.playsOn(InsMapType.IMT_WordBoss);
  }
}
