/** State of the bounty hunt, as received from the server: the bosses and the player's part. */

import type { Tried } from '#logic/entity/tries';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbRBRank, pbSyncRBInfoBattle2Game } from '#netData';

type Boss = Row<'rewardbossbase_cp'>;

const bossAt = (groupid: number, subgroupid: number): Boss | undefined =>
  GetLB('rewardbossbase_cp').where({ groupid, subgroupid })[0];

class Hunt {
  tried: Tried = { used: 0, bought: 0, since: 0 };
  /** The player's damage this evening and the resulting rank, starting at 1; 0 for none. */
  damage = 0;
  rank = 0;
  best: pbRBRank['players'] = [];

  /** The current boss, its remaining life, and the next boss. */
  boss: Boss | undefined;
  life = 0;
  next: Boss | undefined;

  /**
   * Sets the current boss. The next one belongs to the same group while there is another, then to
   * the next group.
   */
  meet({ bossgroupindex: group, bosssubgroupindex: sub, currenthp }: pbSyncRBInfoBattle2Game) {
    this.boss = bossAt(group, sub);
    this.life = currenthp;
    this.next = bossAt(bossAt(group, sub + 1) ? group : group + 1, 1);
  }
}

export const hunt = new Hunt();
