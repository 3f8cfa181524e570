/** What can be done with ornaments, what that costs, and what comes back of it. For client and server. */

import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import type { pbLSEquip, stBaseAttrInfo } from '#netData';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { IdCount } from '../tables/IdCount';

// Kinds of steps in the table of strengthening.
const STRENGTHENING = 1;
const TEMPERING = 2;

/** What "3.165" does with ornaments. */
export const OrnamentMove = { putOn: 0, takeOff: 1 } as const;

/** What "3.168" does. */
export enum OrnamentWork {
  upgrade = 0,
  strengthen = 1,
  refine = 2,
  keepRefined = 3,
  identify = 4,
  keepIdentified = 5,
  resolve = 6,
  transfer = 10,
  refineTen = 11,
  keepOneRefined = 12,
  identifyTen = 13,
  keepSomeIdentified = 14,
}

/** Tries at once, where the player asks for many. */
export const TEN = 10;
/** An ornament has so many attributes beside its base at most. */
export const MOST_FURTHER = 4;

type Ornament = Pick<pbLSEquip, 'baseid'> & Partial<pbLSEquip>;

export function ornamentRow(id: number): Row<'lingshi_cp'> | undefined {
  return GetLB('lingshi_cp').find(id);
}

const PRECIOUS = 2;
/** Nobody takes it apart without having meant this very one. */
export function isPrecious({ baseid }: Ornament): boolean {
  return (ornamentRow(baseid)?.quality ?? 0) >= PRECIOUS;
}

// ---- attributes --------------------------------------------------------------------------------------

/** Whether an attribute is the base of an ornament or one of the further ones. */
export enum Kind {
  base = 0,
  further = 1,
}

/** The values that an attribute can have on ornaments of so many stars, each with its weight; the last is the top. */
export function valuesOf(stars: number, kind: Kind, type: number): readonly number[][] {
  const fits = { order: stars, xltype: kind, attrtype: type };
  return GetLB('xilianshuxing_cp').where(fits)[0]?.prob ?? [];
}

export function topOf(stars: number, kind: Kind, type: number): number {
  return valuesOf(stars, kind, type).at(-1)?.[0] ?? 0;
}

/** Identifying or an upgrade has raised its attributes: new ones have the least base value, and no others than the table's. */
export function hasRisen({ baseid, attr, unsavejd }: Ornament): boolean {
  const stars = ornamentRow(baseid)?.star ?? 0;
  const { baseattr, exattrs = [] } = attr ?? {};
  const [least = []] = valuesOf(stars, Kind.base, baseattr?.attrtype ?? 0);
  const isNew = ({ attrtype, attrvalue }: stBaseAttrInfo) =>
    !attrtype || valuesOf(stars, Kind.further, attrtype).some(([value]) => value === attrvalue);
  return !!unsavejd || baseattr?.attrvalue !== least[0] || !exattrs.every(isNew);
}

// ---- strengthening -----------------------------------------------------------------------------------

export type Step = Row<'lingshiqh_cp'>;

/** What a level gives, and what it takes to reach it. */
export function stepTo(intenlev: number): Step | undefined {
  return GetLB('lingshiqh_cp').where({ intenlev })[0];
}

export function highestLevel(): number {
  return CmnTable.GetLBList('lingshiqh_cp').filter(({ type }) => type === STRENGTHENING).length;
}

/** What a level adds to an attribute. */
export function gainAt(level: number, type: number): number {
  const gains = AttrKind.GetStrToPair((level && stepTo(level)?.qhattr) || '');
  return gains.find((gain) => gain.type === type)?.value ?? 0;
}

/** The same for a level of its tempering. */
export function temperingAt(level: number, type: number): number {
  const [step] = level ? GetLB('lingshiqh_cp').where({ type: TEMPERING, intenlev: level }) : [];
  return AttrKind.GetStrToPair(step?.qhattr ?? '').find((gain) => gain.type === type)?.value ?? 0;
}

/** It can't be strengthened any further. */
export function isAtTop({ baseid, intenlv = 0 }: Ornament): boolean {
  return intenlv >= Math.min(ornamentRow(baseid)?.inten ?? 0, highestLevel());
}

/** The charm that a step takes, and its number: how many there must be, or by how much each one raises the rate. */
export function charmOf(cell: string): IdCount | undefined {
  return IdCount.parseToArray(cell)[0];
}

// ---- what it costs -----------------------------------------------------------------------------------

/** The first price of the cell is that of refining; each attribute that is held costs more of the same. */
export function refineCost({ baseid }: Ornament, held: number, times = 1): IdCount {
  const { wash, washlock, washlock2 } = ornamentRow(baseid)!;
  const cost = IdCount.parseToArray(wash)[0]!;
  const more = (held > 0 ? (washlock?.cnt ?? 0) : 0) + (held > 1 ? (washlock2?.cnt ?? 0) : 0);
  cost.cnt = (cost.cnt + more) * times;
  return cost;
}

/** The second price of the same cell. */
export function identifyCost({ baseid }: Ornament, times = 1): IdCount {
  const [refining, cost = refining] = IdCount.parseToArray(ornamentRow(baseid)!.wash);
  cost.cnt *= times;
  return cost;
}

/** How many attributes can be held while the others are refined: a second one comes with practice. */
export function mostHeld(refined: number): number {
  return refined >= GlobalID.getVal(GlobalID.EGF_LS_LOCKTWOCOUNT) ? 2 : 1;
}

// ---- taking apart ------------------------------------------------------------------------------------

/** Of what was done to them, and then of themselves; each item once, with all its counts together. */
export function refundOf(ornaments: readonly Ornament[]): Pair[] {
  const texts = ornaments.flatMap(({ baseid, MaxIntenLv, cuilianlv }) => [
    backOf(STRENGTHENING, MaxIntenLv),
    backOf(TEMPERING, cuilianlv),
    GetLB('lingshi_cp').find(baseid)?.resolve ?? '',
  ]);
  return summed(texts.flatMap(pairsOf));
}

function backOf(type: number, level = 0): string {
  const [step] = level ? GetLB('lingshiqh_cp').where({ type, intenlev: level }) : [];
  return step?.qhback ?? '';
}

/** The stars from which on a hero puts ornaments on. */
export const starsForOrnaments = () =>
  GetLB('gongneng_cp').find(FunctionID.FID_LingShi)?.maxStar || 0;
