/** The field of the bounty boss of a server's first days: there is something to show whatever came of it. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import type { pbQueryFightResultRet } from '#netData';
import { FProcMgr } from './FProcMgr';
import type { Instance } from './MgrFightRec';

export class KaiFuBoss extends FProcMgr {
  override MgrInit() {
    this.playsOn(InsMapType.IMT_KaiFuBoss);
  }

  protected override endScreen() {
    return classOf('LayFightKuangHuan').getMe();
  }

  override FightRet(_result: pbQueryFightResultRet, { mapActType, id }: Instance) {
    this.endScreen().OpenLay(mapActType, id);
  }
}
