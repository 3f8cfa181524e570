/** How windows let the player choose a hero whom he may need for something else. */

import { Purpose } from '#logic/entity/duties';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { MgrCmn } from './MgrCmn';

/**
 * Chooses a hero whom the player has tapped. If he first has to be set free, and the player agrees, he is chosen by the same
 * tap; else the player reads what keeps him.
 */
export function choose<Hero extends EntityCard>(
  window: MgrCmn,
  hero: Hero,
  take: (hero: Hero) => void,
  purpose: number = Purpose.GIVE_UP,
) {
  const { turn } = window;
  const takeLate = () => {
    // It may have been opened for something else meanwhile.
    if (window.isOpen && window.turn === turn) take.call(window, hero);
  };
  if (!hero.DisMiss(true, purpose, takeLate)) take.call(window, hero);
}
