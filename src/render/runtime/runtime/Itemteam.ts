/** A hero of the player's own line-up, or of another player's. */

import { classOf } from '#classes';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { pbFormationUnitDB } from '#netData';
import { type PlacedHero, RTJJCParItm } from './RTJJCParItm';

/**
 * Member of the player's own line-up. The property `card` tells it apart from a `PlacedHero`, so
 * both methods below test for it.
 */
export interface TeamMember {
  info: pbFormationUnitDB;
  card: EntityCard;
}

export class Itemteam extends RTJJCParItm {
  protected override showData(member: TeamMember | PlacedHero | null) {
    // Null is tested first because `in` throws on null; the base class handles it.
    if (!member || !('card' in member)) super.showData(member);
    else {
      const { info, card } = member;
      // Converted to the form of a `PlacedHero`, so that the base class draws both kinds.
      super.showData({ pos: info.postype, tpl: card.Tpl, lev: card.Lev });
    }
  }
  protected override openHero() {
    const member: TeamMember | PlacedHero | null = this.dataSource;
    if (member && 'card' in member) classOf('MgrCardInfo').getMe().reqOpen(member);
    else super.openHero();
  }
}
