/** The toad who invites VIPs to dinner: each of their levels has a stronger one. */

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
  protected override receives(boss: Boss): boolean {
    return GlobalData.VipLev >= boss.reqVip && super.receives(boss);
  }
  /** His VIP level tells one toad from the next, until only the player's own level is missing. */
  protected override asksFor(boss: Boss): string {
    const lacksLevel = GlobalData.VipLev >= boss.reqVip && !this.receives(boss);
    return lacksLevel ? super.asksFor(boss) : vipName(boss.reqVip);
  }
  protected override nameInList(boss: Boss): string {
    return this.asksFor(boss);
  }
}
