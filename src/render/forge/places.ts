/** What the player has chosen on the page where equipment is made better. */

import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';

export const Tab = { strengthen: 0, infuse: 1 } as const;

/** One of the four places of a hero. */
export interface Place {
  slot: number;
  hero: EntityCard;
  piece: EntityItem | undefined;
}
