/** Contracts of heroes: a player who uses one gets the hero whom it names. */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Pair, summed } from '#utils/pairs';
import type { Player } from '../feature';
import { give } from '../goods';
import { addHero, freePlaces } from './heroes';

/** The kind of item. */
export const CONTRACT = 7;

export function join(player: Player, id: number, count: number) {
  for (let i = 0; i < count; i++) addHero(player, CmnTable.GetItemLB(id)!.cardID);
}

/** Gives goods and returns what has come. Heroes join immediately while there is room; other contracts wait in the bag. */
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
