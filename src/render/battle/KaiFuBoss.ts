/** Field of the bounty boss of a server's first days. Every outcome has the same result screen. */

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
