/** Hero contracts: items that turn into the hero they name when used. */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Pair, summed } from '#utils/pairs';
import type { Player } from '../feature';
import { give } from '../goods';
import { addHero, freePlaces } from './heroes';
import { inform } from './mail';

/** Item type. */
export const CONTRACT = 7;

export function join(player: Player, id: number, count: number) {
  for (let i = 0; i < count; i++) addHero(player, CmnTable.GetItemLB(id)!.cardID);
}

/**
 * Gives goods and returns them. Contracts are used immediately while there is room for heroes; the
 * rest stay in the bag, and the player is told so.
 */
export function giveJoining(player: Player, goods: readonly Pair[]): Pair[] {
  let waiting = 0;
  const given = summed(goods).flatMap(([id, count]): Pair[] => {
    const isHero = CmnTable.GetItemLB(id)?.type === CONTRACT;
    if (!isHero) return give(player, [[id, count]]);
    const joining = Math.min(count, freePlaces(player));
    join(player, id, joining);
    if (count > joining) give(player, [[id, count - joining]]);
    waiting += count - joining;
    return [[id, count]];
  });
  if (waiting) inform(player, '伙伴满了', `伙伴满了，${waiting}份契约先收进背包`);
  return given;
}
