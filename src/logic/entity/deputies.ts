/**
 * Deputies: heroes who serve another one and add attributes that depend on their stars and power.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GetLB } from '../tables/CmnTable';

export interface Deputy {
  /** Identifies the hero across all stars. */
  sign: number;
  star: number;
  power: number;
  /** Slot with the hero served, from 0. */
  place: number;
}

type Column = 'fujiang1' | 'fujiang2' | 'fujiang3' | 'fujiang4';
const columnOf = (place: number) => `fujiang${place + 1}` as Column;

/** Power bands in ascending order; each has an upper limit. */
export const bandsOf = (owner: number) => GetLB('fujiangzhanli_cp').where({ id: owner });

/** Index of the band for a deputy's power; the last one has no upper limit. */
export function bandOf(owner: number, power: number): number {
  const bands = bandsOf(owner);
  const band = bands.findIndex(({ cp }) => cp >= power);
  return band < 0 ? bands.length - 1 : band;
}

/** A deputy's bonuses, for stars and for power. */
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

/** Stars that unlock a hero's deputy slots, in order. */
const starsOfPlaces = () =>
  GetLB('opengrids_cp')
    .where({ type: 3 })
    .map(({ star }) => star);

export const placesOf = (star: number) => starsOfPlaces().filter((needed) => star >= needed).length;
export const opensWith = (place: number) => starsOfPlaces()[place] ?? 0;

/** A slot requires a certain camp or a certain hero. */
const requirementOf = (owner: number, place: number) =>
  GetLB('chengzhangattr_cp').getDetail(owner)?.fujiang[place];

/** Whether a hero fits a slot. */
export function isWanted(owner: number, place: number, deputy: { camp: number; sign: number }) {
  const wanted = requirementOf(owner, place);
  if (!wanted) return false;
  return wanted.type === 1 ? deputy.camp === wanted.value : deputy.sign === wanted.value;
}
/** The camp that a slot requires, and the hero if only that one fits. */
export function wantedAt(owner: number, place: number) {
  const { type, value = 0 } = requirementOf(owner, place) ?? {};
  const hero = type === 2 ? GetLB('cards_cp').where({ sign: value })[0] : undefined;
  return { camp: hero?.fakecamp ?? value, hero };
}
