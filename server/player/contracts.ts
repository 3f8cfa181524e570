/** Hero contracts: items that turn into the hero they name when used. */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Pair, summed } from '#utils/pairs';
import type { Player } from '../feature';
import { give } from '../goods';
import { addHero, freePlaces } from './heroes';

/** Item type. */
export const CONTRACT = 7;

export function join(player: Player, id: number, count: number) {
  for (let i = 0; i < count; i++) addHero(player, CmnTable.GetItemLB(id)!.cardID);
}

/**
 * Gives goods and returns them. Contracts are used immediately while there is room for heroes; the
 * rest stay in the bag.
 */
export function giveJoining(player: Player, goods: readonly Pair[]): Pair[] {
  return summed(goods).flatMap(([id, count]) => {
    const isHero = CmnTable.GetItemLB(id)?.type === CONTRACT;
    if (!isHero) return give(player, [[id, count]]);
    const joining = Math.min(count, freePlaces(player));
    join(player, id, joining);
    if (count > joining) give(player, [[id, count - joining]]);
    return [[id, count]];
  });
}
