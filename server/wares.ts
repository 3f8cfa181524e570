/** What shops may offer a player; the rule stands in `logic/entity/wares.ts`. */

import { isOfUse, lastingSkin } from '#logic/entity/wares';
import { role } from './core/accounts';
import type { Player } from './feature';
import { hasForGood } from './goods';
import { hasFamily } from './player/heroes';
import { isOpen } from './player/role';

/** Whether the hero is there whose skin an item brings; true for all that isn't one. */
export function hasWearer(player: Player, item: number): boolean {
  const skin = lastingSkin(item);
  return !skin || hasFamily(player, skin.sign);
}

/** Whether he can use it by now, has the hero who would wear it, and hasn't got it for good. */
export const suits = (player: Player, item: number): boolean =>
  isOfUse(item, role(player).level, (id) => isOpen(player, id)) &&
  hasWearer(player, item) &&
  !hasForGood(player, item);
