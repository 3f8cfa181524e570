/** The bosses whom the whole city fights. */

import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { BossForAll } from '#logic/entity/bosses';
import type { Row } from '#logic/tables/CmnTable';
import { BossAgainstAll } from './BossAgainstAll';

export class MgrBossWorld extends BossAgainstAll {
  readonly bossType = BossForAll.WORLD;
  override readonly opensWith = FunctionID.FID_WBoss;
  protected readonly rules = 260620;
  protected readonly dot = RedEm.RedEm_BOSS_WORLD;

  protected get field() {
    return GlobalRef.s_WBossField;
  }
  /** Some ask how many heroes of a star the player has ever had. */
  protected receives({ condi }: Row<'bossinfo_cp_utf8'>): boolean {
    return !condi || GlobalData.GetHisCardStarNum(condi.id) >= condi.cnt;
  }
}
