/** What shops may offer a player; the rule stands in `logic/entity/wares.ts`. */

import { isOfUse } from '#logic/entity/wares';
import { role } from './core/accounts';
import type { Player } from './feature';
import { hasForGood } from './goods';
import { isOpen } from './player/role';

/** Whether he can use it by now, and hasn't got it for good. */
export const suits = (player: Player, item: number): boolean =>
  isOfUse(item, role(player).level, (id) => isOpen(player, id)) && !hasForGood(player, item);
