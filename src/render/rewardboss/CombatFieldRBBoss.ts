/** Field of the bounty bosses. Each record contains its rewards. */

import { InsMapType } from '#enmu/InsMapType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbFightResult, stBaseItemInfo } from '#netData';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { FLayBossWorld } from '../boss/FLayBossWorld';

export class CombatFieldRBBoss extends FLayBossWorld {
  override MgrInit() {
    this.m_Lay2Open = GlobalRef.RBUIMgr;
    this.playsOn(InsMapType.IMT_XuanShangBoss);
    // Once the result window of such a fight closes, the page's data is requested again, because
    // the attack may have changed the damage and ranking.
    LayJieSuan2.follow(InsMapType.IMT_XuanShangBoss, {
      closed: () => GlobalRef.RBUIMgr.SendQueryMsg(),
    });
  }
  playCombat(record: pbFightResult, rewards: readonly stBaseItemInfo[]) {
    // The rewards come with the record and are handed over together with it.
    GlobalRef.s_HandleFight.PlayOwn(record, rewards);
  }
}
