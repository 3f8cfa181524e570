/** What the server tells of the bosses with a price on their heads, and of the player's part in the hunt. */

import type { Tried } from '#logic/entity/tries';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbRBRank, pbSyncRBInfoBattle2Game } from '#netData';

type Boss = Row<'rewardbossbase_cp'>;

const bossAt = (groupid: number, subgroupid: number): Boss | undefined =>
  GetLB('rewardbossbase_cp').where({ groupid, subgroupid })[0];

class Hunt {
  tried: Tried = { used: 0, bought: 0, since: 0 };
  /** All that the player has dealt this evening, and his place by that: from 1 on, below it he has none. */
  damage = 0;
  rank = 0;
  best: pbRBRank['players'] = [];

  /** Who is hunted now, what he has left, and who comes after him. */
  boss: Boss | undefined;
  life = 0;
  next: Boss | undefined;

  /** The first of the same group follows as long as there is another one in it, then the first of the next group. */
  meet({ bossgroupindex: group, bosssubgroupindex: sub, currenthp }: pbSyncRBInfoBattle2Game) {
    this.boss = bossAt(group, sub);
    this.life = currenthp;
    this.next = bossAt(bossAt(group, sub + 1) ? group : group + 1, 1);
  }
}

export const hunt = new Hunt();
