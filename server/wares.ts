/** Which goods shops offer to a player. The rules are in `logic/entity/wares.ts`. */

import { isOfUse, lastingSkin } from '#logic/entity/wares';
import { role } from './core/accounts';
import type { Player } from './feature';
import { hasForGood } from './goods';
import { hasFamily } from './player/heroes';
import { isOpen } from './player/role';

/** Whether the player owns the hero for a skin item. True for all other items. */
export function hasWearer(player: Player, item: number): boolean {
  const skin = lastingSkin(item);
  return !skin || hasFamily(player, skin.sign);
}

/**
 * Whether the player can use an item now, owns its hero if it is a skin, and doesn't own it
 * permanently.
 */
export const suits = (player: Player, item: number): boolean =>
  isOfUse(item, role(player).level, (id) => isOpen(player, id)) &&
  hasWearer(player, item) &&
  !hasForGood(player, item);
