/** Lets the player choose a hero who may be needed elsewhere. */

import { Purpose } from '#logic/entity/duties';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { MgrCmn } from './MgrCmn';

/**
 * Chooses the hero that the player has tapped. If the hero has a duty that can be ended, `take`
 * runs after the player has agreed to that; otherwise the player is told about the duty.
 */
export function choose<Hero extends EntityCard>(
  window: MgrCmn,
  hero: Hero,
  take: (hero: Hero) => void,
  purpose: number = Purpose.GIVE_UP,
) {
  const { turn } = window;
  const takeLate = () => {
    // The window may have been opened again for something else.
    if (window.isOpen && window.turn === turn) take.call(window, hero);
  };
  if (!hero.DisMiss(true, purpose, takeLate)) take.call(window, hero);
}
