/** VIP bosses: toads who invite to dinner, a stronger one for each VIP level. */

import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { OwnBoss } from '#logic/entity/bosses';
import { vipName } from '#logic/entity/vip';
import type { Row } from '#logic/tables/CmnTable';
import type { pbPersonalBossLog } from '#netData';
import { view } from '#views';
import { MgrBossPerson } from './MgrBossPerson';

const RULES = 290007;

type Boss = Row<'vipboss_cp'>;

export class MgrVipBoss extends MgrBossPerson {
  override readonly bossType = OwnBoss.VIP;
  protected override readonly dot = RedEm.RedEm_BOSS_VIP;
  protected override readonly rules = RULES;

  constructor() {
    super(view('vipboss'));
  }

  protected override get field() {
    return GlobalRef.s_VBossField;
  }
  protected override sweptOf(log: pbPersonalBossLog): number {
    return log.vipbosssweeptimes;
  }
  protected override canFight(boss: Boss): boolean {
    return GlobalData.VipLev >= boss.reqVip && super.canFight(boss);
  }
  /**
   * Shows the required VIP level, which distinguishes the toads. Once that is reached, shows the
   * required player level.
   */
  protected override requirementOf(boss: Boss): string {
    const lacksLevel = GlobalData.VipLev >= boss.reqVip && !this.canFight(boss);
    return lacksLevel ? super.requirementOf(boss) : vipName(boss.reqVip);
  }
  protected override nameInList(boss: Boss): string {
    return this.requirementOf(boss);
  }
}
