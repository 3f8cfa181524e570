/** Contracts of heroes: a player who uses one gets the hero whom it names. */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Pair, summed } from '#utils/pairs';
import type { Player } from '../feature';
import { give } from '../goods';
import { addHero, hasRoom } from './heroes';

/** The kind of item. */
export const CONTRACT = 7;

export function join(player: Player, id: number, count: number) {
  for (let i = 0; i < count; i++) addHero(player, CmnTable.GetItemLB(id)!.cardID);
}

/**
 * Gives what a player has chosen, and returns what has come. Heroes join at once; without room for them their contracts
 * wait in the bag.
 */
export function giveChosen(player: Player, chosen: readonly Pair[]): Pair[] {
  const isHero = ([id]: Pair) => CmnTable.GetItemLB(id)?.type === CONTRACT;
  const joining = summed(chosen.filter(isHero));
  const count = joining.reduce((sum, [, each]) => sum + each, 0);
  if (!hasRoom(player, count)) return give(player, [...chosen]);
  for (const [id, each] of joining) join(player, id, each);
  return [
    ...joining,
    ...give(
      player,
      chosen.filter((pair) => !isHero(pair)),
    ),
  ];
}
