/** Deputies: heroes who serve another one, and give him attributes by their stars and their power. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GetLB } from '../tables/CmnTable';

export interface Deputy {
  /** His family. */
  sign: number;
  star: number;
  power: number;
  /** His place with the one whom he serves, from 0. */
  place: number;
}

type Column = 'fujiang1' | 'fujiang2' | 'fujiang3' | 'fujiang4';
const columnOf = (place: number) => `fujiang${place + 1}` as Column;

/** From the weakest to the strongest: each holds up to its power. */
export const bandsOf = (owner: number) => GetLB('fujiangzhanli_cp').where({ id: owner });

/** The band into which a deputy's power falls, from 0; whoever is above all has the last. */
export function bandOf(owner: number, power: number): number {
  const bands = bandsOf(owner);
  const band = bands.findIndex(({ cp }) => cp >= power);
  return band < 0 ? bands.length - 1 : band;
}

/** What a deputy gives by his stars, and by his power. */
export function deputyGives(owner: number, { sign: id, star, power, place }: Deputy) {
  const column = columnOf(place);
  const stars = GetLB('fujiangxingji_cp').where({ id, star })[0];
  const band = bandsOf(owner)[bandOf(owner, power)];
  const read = (text = '') => AttrKind.GetStrToPair(text);
  return { byStars: read(stars?.[column]), byPower: read(band?.[column]) };
}

export function deputyAttrs(owner: number, deputies: readonly Deputy[]): Attr[] {
  const attrs = deputies.flatMap((deputy) => {
    const { byStars, byPower } = deputyGives(owner, deputy);
    return [...byStars, ...byPower];
  });
  return AttrKind.AddAttrsByArray([], attrs);
}

/** The stars that open the places of a hero, one after the other. */
const starsOfPlaces = () =>
  GetLB('opengrids_cp')
    .where({ type: 3 })
    .map(({ star }) => star);

export const placesOf = (star: number) => starsOfPlaces().filter((needed) => star >= needed).length;
export const opensWith = (place: number) => starsOfPlaces()[place] ?? 0;

/** Whom a place asks for: somebody of a camp, or of a family. */
export function isWanted(owner: number, place: number, who: { camp: number; sign: number }) {
  const wanted = GetLB('chengzhangattr_cp').getDetail(owner)?.fujiang[place];
  if (!wanted) return false;
  return wanted.type === 1 ? who.camp === wanted.value : who.sign === wanted.value;
}
export const campWanted = (owner: number, place: number): number =>
  GetLB('chengzhangattr_cp').getDetail(owner)?.fujiang[place]?.value ?? 0;
