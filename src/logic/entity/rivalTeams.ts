/** Who fights for somebody for whom nobody plays: the monsters that a table places for him, and he himself in the place of one. */

import { pairsOf } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';

/** Whose place he takes: one who strikes. */
const OWN = 1;

export interface Stand {
  /** Who is seen there: a hero or a monster. */
  id: number;
  place: number;
  /** As whom he fights. */
  monster: number;
}

/** `look` is the hero whose figure he has. */
export const teamOfRival = (cards: string, look: number): Stand[] =>
  pairsOf(cards).map(([monster, place], at) => ({
    id: (at === OWN && heroLike(look)) || monster,
    place,
    monster,
  }));

const heroLike = (look: number) => GetLB('cards_cp').whereNumbers({ sign: look })[0]?.id;
