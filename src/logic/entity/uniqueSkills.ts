/**
 * Rules of unique skills, shared by client and server. They are learned and upgraded once for all
 * of a player's heroes; heroes fight with those that they wear. The library lists the level of each
 * learned skill.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { stBaseItemInfo, stJueXueInfo } from '#netData';
import { GetLB, type Row } from '../tables/CmnTable';
import { TplJueXueJiaCheng } from '../tables/declared/cultivation';
import { powerOfSkills } from './skillPower';

export type SkillStep = Row<'juexue_cp'>;
export type Library = readonly stBaseItemInfo[];
type Worn = readonly Pick<stJueXueInfo, 'skillid'>[];

/**
 * Types of the rows in `opengrids_cp` with the stars that each slot requires. Tables without rows
 * of the first type have them among those for insights.
 */
const PLACES = [6, 2];
export const placesForSkills = (): Row<'opengrids_cp'>[] =>
  PLACES.map((type) => GetLB('opengrids_cp').where({ type })).find((rows) => rows.length) ?? [];

/** Row of a level; 0 is for unlearned skills. */
export const stepOf = (skill: number, level: number): SkillStep | undefined =>
  GetLB('juexue_cp').find(skill)?.[level];

export const levelIn = (library: Library, skill: number): number =>
  library.find(({ itemid }) => itemid === skill)?.itemcount ?? 0;

export const levelsIn = (library: Library): number =>
  library.reduce((sum, { itemcount }) => sum + itemcount, 0);

/** Bonus of the library for each hero: that of every skill, and one for the total level. */
export function libraryAttrs(library: Library): Attr[] {
  const bonus = TplJueXueJiaCheng.getJueXueJiaCheng(levelsIn(library));
  return AttrKind.AddAttrsByArray(
    [],
    [
      ...library.flatMap(({ itemid, itemcount }) => stepOf(itemid, itemcount)?.attr ?? []),
      ...(bonus?.attr ?? []),
    ],
  );
}

/** Skills worn by a hero, as id and level. */
export function skillsWorn(worn: Worn, library: Library): [id: number, level: number][] {
  if (!library.length) return [];
  return worn.flatMap(({ skillid }) => {
    const step = stepOf(skillid, levelIn(library, skillid));
    return step ? [[skillid, step.lev]] : [];
  });
}

/** Power of the worn skills. */
export const wornAttrs = (worn: Worn, library: Library): Attr[] =>
  powerOfSkills(skillsWorn(worn, library));
