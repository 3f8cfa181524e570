/**
 * Teams of computer-controlled rivals: the monsters that a table lists for them, with the rival in
 * place of one of them.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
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

/** Monsters have more of everything instead of skills, so the hero that replaces one needs less. */
const OF_HERO = 0.75;

/** Attributes of a rival's hero or monster, which is `grown` times as strong as in the table. */
export function attrsOfRival({ id, monster }: Stand, grown = 1): Attr[] {
  const times = id === monster ? grown : grown * OF_HERO;
  return AttrKind.GetStrToPair(GetLB('guaiwu_cp').getDetail(monster)!.attrs).map(
    ({ type, value }) => {
      const isFixed = type === AttrKind.ATAT_Speed || AttrKind.PrecentShow(type);
      return { type, value: isFixed ? value : Math.round(value * times) };
    },
  );
}

const heroLike = (look: number) => GetLB('cards_cp').whereNumbers({ sign: look })[0]?.id;
