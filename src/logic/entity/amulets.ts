/**
 * Rules of amulets, shared by client and server: their attributes and skills, recasting, composing
 * and taking apart.
 *
 * An amulet has three slots for attributes, and three for refined ones. A template's `attr1` to
 * `attr6` list the attributes that each slot may hold, with their values.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { pbAmulet, pbAmuletAttr } from '#netData';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { powerOfSkills } from './skillPower';

export type AmuletRow = Row<'fuwenattr_cp'>;
export type Worn = Pick<pbAmulet, 'dattrs' | 'lev'>;
export type Skill = [id: number, level: number];

export const PLACES = 3;
/** Highest grade of amulets; grades count from 0. */
export const HIGHEST_GRADE = 2;
/** Item for a roll whose result the player chooses. */
export const FREE_CHOICE = 390053;
/** Item for an amulet with two chosen skills. */
export const SKILL_BOOK = 390054;
/** The amulet that this creates. */
export const CHOSEN_AMULET = 390410;
/** Experience item that amulets absorb. */
const ASHES = 390002;
/** Points per composed amulet. */
export const POINTS = 40;

/** Operations at the altar, as numbered in "3.87". */
export const Recast = {
  all: 0,
  keepAll: 1,
  attrs: 2,
  skills: 3,
  keepSkills: 4,
  keepAttrs: 5,
  chosenAttrs: 6,
  chosenSkills: 7,
  refined: 8,
  chosenRefined: 9,
  keepRefined: 10,
} as const;

export function amuletRow(id: number): AmuletRow | undefined {
  return GetLB('fuwenattr_cp').find(id);
}

/** Attributes that each slot from `first` on may hold; refined ones begin at `PLACES`. */
export function choicesOf(row: AmuletRow, first = 0): Attr[][] {
  const places = [row.attr1, row.attr2, row.attr3, row.attr4, row.attr5, row.attr6];
  return places
    .slice(first, first + PLACES)
    .map((text) => AttrKind.GetStrToPair(text).filter(({ type }) => type));
}

/**
 * Converts an amulet's attributes when it becomes another one; those that it can't hold are lost.
 */
export function attrsAs<One extends { attrtype: number }>(
  attrs: readonly One[],
  row: AmuletRow,
  first = 0,
) {
  const choices = choicesOf(row, first);
  return attrs.flatMap(({ attrtype }, place) => {
    const held = choices[place]?.find(({ type }) => type === attrtype);
    return held ? [{ attrtype, attrvalue: held.value }] : [];
  });
}

/** Skill levels of a template, one per skill slot. */
export function skillLevels({ skill1, skill2 }: AmuletRow): number[] {
  return [skill1, skill2].flatMap((cell) => pairIn(cell)?.[1] ?? []);
}

/** Raises skills to the levels of a better template; none gets weaker. */
export function skillsAs<Skill extends { itemcount: number }>(
  skills: readonly Skill[],
  row: AmuletRow,
): Skill[] {
  const levels = skillLevels(row);
  return skills.map((skill, i) => ({
    ...skill,
    itemcount: Math.max(skill.itemcount, levels[i] ?? 0),
  }));
}

// ---- bonuses ------------------------------------------------------------------------------------

/** Levels raise only the amulet's own attributes, not the refined ones. */
export function amuletAttrs(worn: readonly Worn[]): Attr[] {
  const all = worn.flatMap(({ dattrs: [used], lev }) => {
    const own = attrsIn(used?.attrs);
    const isOwn = ({ type }: Attr) => own.some((one) => one.type === type);
    const bonus = lev ? (GetLB('fuwenlev_cp').find(lev)?.attr ?? []) : [];
    return [...own, ...attrsIn(used?.attrsPlus), ...bonus.filter(isOwn)];
  });
  return AttrKind.AddAttrsByArray([], all);
}

const attrsIn = (attrs: pbAmuletAttr['attrs'] = []): Attr[] =>
  attrs
    .filter(({ attrvalue }) => attrvalue)
    .map(({ attrtype, attrvalue }) => ({ type: attrtype, value: attrvalue }));

/** If two amulets have the same skill, only the higher level counts. */
export function amuletSkills(worn: readonly Worn[]): Skill[] {
  const levels = new Map<number, number>();
  for (const { itemid, itemcount } of worn.flatMap(({ dattrs: [used] }) => used?.skills ?? [])) {
    if (itemcount > (levels.get(itemid) ?? 0)) levels.set(itemid, itemcount);
  }
  return [...levels];
}

/** Power of these skills. */
export const skillScore = (worn: readonly Worn[]): Attr[] => powerOfSkills(amuletSkills(worn));

// ---- levels -------------------------------------------------------------------------------------

export const amuletLevels = () => CmnTable.GetLBList('fuwenlev_cp');

/** Experience is counted from the first level on, and capped at the last. */
export function levelAt(experience: number): number {
  return amuletLevels().findLast(({ reqExp }) => reqExp <= experience)?.lev ?? 0;
}
export const mostExperience = () => amuletLevels().at(-1)!.reqExp;
/** Experience gained by absorbing this amulet, including all that it has absorbed. */
export function foodIn({ baseid, exp }: Pick<pbAmulet, 'baseid' | 'exp'>): number {
  return (amuletRow(baseid)?.exp || 0) + exp;
}

// ---- slots --------------------------------------------------------------------------------------

const PLACE_KIND = 1;

/** Requirements of a hero's first or second amulet slot. */
export function placeRow(place: number): Row<'opengrids_cp'> | undefined {
  return GetLB('opengrids_cp').where({ type: PLACE_KIND })[place];
}

/** The second slot requires only stars, no level. */
export function canWear(hero: { Lev: number; Star: number }, place: number): boolean {
  const row = placeRow(place);
  return !!row && hero.Star >= (row.star || 0) && (place > 0 || hero.Lev >= (row.lev || 0));
}

// ---- composing and taking apart -----------------------------------------------------------------

/** The recipe for composing `cnt` amulets of a quality. */
export function amuletRecipe(quality: number, cnt: number): Row<'fuwenmerage_cp'> | undefined {
  return GetLB('fuwenmerage_cp').where({ quality, cnt })[0];
}

export const canTakeApart = (id: number): boolean =>
  pairsOf(amuletRow(id)?.resolveEquips ?? '').length > 0;

/**
 * What amulets yield when taken apart, merged by item: their own materials, and ashes for the
 * experience absorbed.
 */
export function remainsOf(amulets: readonly Pick<pbAmulet, 'baseid' | 'exp'>[]): Pair[] {
  const worth = amuletRow(ASHES)?.exp ?? Infinity; // other tables may lack ashes
  const ashes = amulets.map(({ exp }): Pair => [ASHES, Math.floor(exp / worth)]);
  const own = amulets.flatMap(({ baseid }) => pairsOf(amuletRow(baseid)!.resolveEquips));
  return summed([...own, ...ashes]).filter(([, count]) => count);
}

/** Parses "390052_1"; undefined for empty cells. */
export function pairIn(cell: readonly string[] | string): [id: number, count: number] | undefined {
  const [id = 0, count = 0] = (typeof cell === 'string' ? cell.split('_') : cell).map(Number);
  return id && count ? [id, count] : undefined;
}
