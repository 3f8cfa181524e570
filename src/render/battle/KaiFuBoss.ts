/** The field of the bounty boss of a server's first days: there is something to show whatever came of it. */

import { classOf } from '#classes';
import { InsMapType } from '#enmu/InsMapType';
import type { pbQueryFightResultRet } from '#netData';
import { FightLay } from './FightLay';
import type { Instance } from './MgrFightRec';

export class KaiFuBoss extends FightLay {
  override MgrInit() {
    this.register(InsMapType.IMT_KaiFuBoss);
  }

  override FightRet(_result: pbQueryFightResultRet, { id }: Instance) {
    classOf('LayFightKuangHuan').getMe().OpenLay(InsMapType.IMT_KaiFuBoss, id);
  }
}
