/**
 * Amulets: what they give the heroes who wear them, what they may become, and what it takes. For client and server.
 *
 * An amulet has three places for attributes, and as many for refined ones. A template lists in `attr1` to `attr6` which
 * attributes each place may hold, and how much of them.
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
/** Amulets stop at the highest of their grades, which count from 0 on. */
export const HIGHEST_GRADE = 2;
/** For a roll whose result the player chooses himself. */
export const FREE_CHOICE = 390053;
/** For an amulet with two chosen skills. */
export const SKILL_BOOK = 390054;
/** The amulet that it becomes. */
export const CHOSEN_AMULET = 390410;
/** What others eat. */
const ASHES = 390002;
/** Points for each amulet that is composed. */
export const POINTS = 40;

/** What is done to an amulet at the altar, as "3.87" calls it. */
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

/** What the places from `first` on may hold; refined attributes begin at `PLACES`. */
export function choicesOf(row: AmuletRow, first = 0): Attr[][] {
  const places = [row.attr1, row.attr2, row.attr3, row.attr4, row.attr5, row.attr6];
  return places
    .slice(first, first + PLACES)
    .map((text) => AttrKind.GetStrToPair(text).filter(({ type }) => type));
}

/** An amulet's attributes as they are when it becomes another one; what that can't hold is lost. */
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

/** The levels of the skills that an amulet has room for. */
export function skillLevels({ skill1, skill2 }: AmuletRow): number[] {
  return [skill1, skill2].flatMap((cell) => pairIn(cell)?.[1] ?? []);
}

/** How high each skill is once the amulet has become a better kind: none falls. */
export function skillsAs<Skill extends { itemcount: number }>(
  skills: readonly Skill[],
  row: AmuletRow,
): Skill[] {
  const levels = skillLevels(row);
  return skills.map((skill, at) => ({
    ...skill,
    itemcount: Math.max(skill.itemcount, levels[at] ?? 0),
  }));
}

// ---- what they give --------------------------------------------------------------------------------

/** Levels raise only those attributes that the amulet has by itself. */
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

/** One that two amulets bring works once, at the higher level. */
export function amuletSkills(worn: readonly Worn[]): Skill[] {
  const levels = new Map<number, number>();
  for (const { itemid, itemcount } of worn.flatMap(({ dattrs: [used] }) => used?.skills ?? [])) {
    if (itemcount > (levels.get(itemid) ?? 0)) levels.set(itemid, itemcount);
  }
  return [...levels];
}

/** What these skills count for in a hero's power. */
export const skillScore = (worn: readonly Worn[]): Attr[] => powerOfSkills(amuletSkills(worn));

// ---- levels ----------------------------------------------------------------------------------------

export const amuletLevels = () => CmnTable.GetLBList('fuwenlev_cp');

/** Experience counts from the first level on; beyond the last one it is lost. */
export function levelAt(experience: number): number {
  return amuletLevels().findLast(({ reqExp }) => reqExp <= experience)?.lev ?? 0;
}
export const mostExperience = () => amuletLevels().at(-1)!.reqExp;
/** What another one gains by eating it: nothing that went into it is lost. */
export function foodIn({ baseid, exp }: Pick<pbAmulet, 'baseid' | 'exp'>): number {
  return (amuletRow(baseid)?.exp || 0) + exp;
}

// ---- places on heroes ------------------------------------------------------------------------------

const PLACE_KIND = 1;

/** What a hero needs for his first and for his second amulet. */
export function placeRow(place: number): Row<'opengrids_cp'> | undefined {
  return GetLB('opengrids_cp').where({ type: PLACE_KIND })[place];
}

/** The second one asks for stars alone. */
export function canWear(hero: { Lev: number; Star: number }, place: number): boolean {
  const row = placeRow(place);
  return !!row && hero.Star >= (row.star || 0) && (place > 0 || hero.Lev >= (row.lev || 0));
}

// ---- composing and taking apart --------------------------------------------------------------------

/** The recipe for so many amulets of a quality. */
export function amuletRecipe(quality: number, cnt: number): Row<'fuwenmerage_cp'> | undefined {
  return GetLB('fuwenmerage_cp').where({ quality, cnt })[0];
}

export const canTakeApart = (id: number): boolean =>
  pairsOf(amuletRow(id)?.resolveEquips ?? '').length > 0;

/** What amulets leave when they are taken apart, each kind once: themselves, and as ashes all that they have eaten. */
export function remainsOf(amulets: readonly Pick<pbAmulet, 'baseid' | 'exp'>[]): Pair[] {
  const ashes = amulets.map(({ exp }): Pair => [ASHES, Math.floor(exp / amuletRow(ASHES)!.exp)]);
  const own = amulets.flatMap(({ baseid }) => pairsOf(amuletRow(baseid)!.resolveEquips));
  return summed([...own, ...ashes]).filter(([, count]) => count);
}

/** "390052_1" as an id and a count; a cell without any is nothing. */
export function pairIn(cell: readonly string[] | string): [id: number, count: number] | undefined {
  const [id = 0, count = 0] = (typeof cell === 'string' ? cell.split('_') : cell).map(Number);
  return id && count ? [id, count] : undefined;
}
