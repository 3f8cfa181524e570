/** Types for the selection in the forge. */

import type { EntityCard } from '#logic/entity/EntityCard';
import type { EntityItem } from '#logic/entity/EntityItem';

export const Tab = { strengthen: 0, infuse: 1 } as const;

/** One of a hero's four equipment slots. */
export interface Place {
  slot: number;
  hero: EntityCard;
  piece: EntityItem | undefined;
}
