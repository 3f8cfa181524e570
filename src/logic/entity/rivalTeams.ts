/**
 * Teams of computer-controlled rivals: the monsters that a table lists for them, with the rival in
 * place of one of them.
 */

import { pairsOf } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';

/** Index of the monster that the rival replaces, an attacker. */
const OWN = 1;

export interface Stand {
  /** Hero or monster to display. */
  id: number;
  place: number;
  /** Monster whose attributes are used. */
  monster: number;
}

/** `look` is the hero whose figure the rival has. */
export const teamOfRival = (cards: string, look: number): Stand[] =>
  pairsOf(cards).map(([monster, place], at) => ({
    id: (at === OWN && heroLike(look)) || monster,
    place,
    monster,
  }));

const heroLike = (look: number) => GetLB('cards_cp').whereNumbers({ sign: look })[0]?.id;
