/** Operations on ornaments with their costs and refunds. Shared by client and server. */

import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import type { pbLSEquip, stBaseAttrInfo } from '#netData';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { IdCount } from '../tables/IdCount';

// Types of steps in the table of enhancements.
const STRENGTHENING = 1;
const TEMPERING = 2;

/** Request types of "3.165". */
export const OrnamentMove = { putOn: 0, takeOff: 1 } as const;

/** Request types of "3.168". */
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

/** Number of attempts in a batch. */
export const TEN = 10;
/** Maximum number of extra attributes. */
export const MAX_EXTRA = 4;

type Ornament = Pick<pbLSEquip, 'baseid'> & Partial<pbLSEquip>;

export function ornamentRow(id: number): Row<'lingshi_cp'> | undefined {
  return GetLB('lingshi_cp').find(id);
}

const PRECIOUS = 2;
/** Ornaments of this quality are only taken apart if the player selects them explicitly. */
export function isPrecious({ baseid }: Ornament): boolean {
  return (ornamentRow(baseid)?.quality ?? 0) >= PRECIOUS;
}

// ---- attributes ---------------------------------------------------------------------------------

/** An attribute is an ornament's base attribute or an extra one. */
export enum Kind {
  base = 0,
  further = 1,
}

/**
 * Possible values of an attribute on ornaments of `stars`, each with its weight; the last is the
 * highest.
 */
export function valuesOf(stars: number, kind: Kind, type: number): readonly number[][] {
  const fits = { order: stars, xltype: kind, attrtype: type };
  return GetLB('xilianshuxing_cp').where(fits)[0]?.prob ?? [];
}

export function topOf(stars: number, kind: Kind, type: number): number {
  return valuesOf(stars, kind, type).at(-1)?.[0] ?? 0;
}

/**
 * Whether identifying or an upgrade has changed its attributes. New ornaments have the lowest base
 * value, and only extra values from the table.
 */
export function hasRisen({ baseid, attr, unsavejd }: Ornament): boolean {
  const stars = ornamentRow(baseid)?.star ?? 0;
  const { baseattr, exattrs = [] } = attr ?? {};
  const [lowest = []] = valuesOf(stars, Kind.base, baseattr?.attrtype ?? 0);
  const isNew = ({ attrtype, attrvalue }: stBaseAttrInfo) =>
    !attrtype || valuesOf(stars, Kind.further, attrtype).some(([value]) => value === attrvalue);
  return !!unsavejd || baseattr?.attrvalue !== lowest[0] || !exattrs.every(isNew);
}

// ---- enhancement --------------------------------------------------------------------------------

export type Step = Row<'lingshiqh_cp'>;

/** Bonus and cost of a level. */
export function stepTo(intenlev: number): Step | undefined {
  return GetLB('lingshiqh_cp').where({ intenlev })[0];
}

export function highestLevel(): number {
  return CmnTable.GetLBList('lingshiqh_cp').filter(({ type }) => type === STRENGTHENING).length;
}

/** The bonus of a level for an attribute. */
export function gainAt(level: number, type: number): number {
  const gains = AttrKind.GetStrToPair((level && stepTo(level)?.qhattr) || '');
  return gains.find((gain) => gain.type === type)?.value ?? 0;
}

/** The bonus of a tempering level for an attribute. */
export function temperingAt(level: number, type: number): number {
  const [step] = level ? GetLB('lingshiqh_cp').where({ type: TEMPERING, intenlev: level }) : [];
  return AttrKind.GetStrToPair(step?.qhattr ?? '').find((gain) => gain.type === type)?.value ?? 0;
}

/** Whether it has reached its highest level. */
export function isAtTop({ baseid, intenlv = 0 }: Ornament): boolean {
  return intenlv >= Math.min(ornamentRow(baseid)?.inten ?? 0, highestLevel());
}

/**
 * The charm that a step requires, with its number: the count required, or the rate that each one
 * adds.
 */
export function charmOf(cell: string): IdCount | undefined {
  return IdCount.parseToArray(cell)[0];
}

// ---- costs --------------------------------------------------------------------------------------

/** Cost of refining. It is the first price of the cell; each locked attribute adds to it. */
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

/**
 * Number of attributes that can be locked while refining; the second lock opens after many
 * refinements.
 */
export function mostHeld(refined: number): number {
  return refined >= GlobalID.getVal(GlobalID.EGF_LS_LOCKTWOCOUNT) ? 2 : 1;
}

// ---- taking apart -------------------------------------------------------------------------------

/** Refund for taking ornaments apart: for their upgrades and for themselves, merged by item. */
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

/** Stars that heroes need to wear ornaments. */
export const starsForOrnaments = () =>
  GetLB('gongneng_cp').find(FunctionID.FID_LingShi)?.maxStar || 0;
