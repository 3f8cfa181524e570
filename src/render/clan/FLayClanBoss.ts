/** Battlefield of the guild boss. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { BossField } from '../battle/BossField';

/**
 * The fight itself comes from `BossField`; this class only names the guild boss window and the map
 * type.
 */
export class FLayClanBoss extends BossField {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.s_ClanBoss;
    this.playsOn(InsMapType.IMT_ClanBoss);
  }
}
