/** World bosses, fought by all players of the server. */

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
  /** Some bosses require a number of heroes that once reached a certain star level. */
  protected canFight({ condi }: Row<'bossinfo_cp_utf8'>): boolean {
    return !condi || GlobalData.GetHisCardStarNum(condi.id) >= condi.cnt;
  }
}
