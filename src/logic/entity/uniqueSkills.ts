/**
 * Unique skills are learned once, and strengthened, for all of a player's heroes; a hero fights with those that he wears.
 * Client and server ask here what they give. The library lists the level of each skill that is learned.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { stBaseItemInfo, stJueXueInfo } from '#netData';
import { GetLB, type Row } from '../tables/CmnTable';
import { TplJueXueJiaCheng } from '../tables/declared/cultivation';
import { powerOfSkills } from './skillPower';

export type SkillStep = Row<'juexue_cp'>;
export type Library = readonly stBaseItemInfo[];
type Worn = readonly Pick<stJueXueInfo, 'skillid'>[];

/** The rows of `opengrids_cp` that say from how many stars on a hero has a place. */
const PLACES = 6;
export const placesForSkills = () => GetLB('opengrids_cp').where({ type: PLACES });

/** By its level, from 0 for a skill that isn't learned. */
export const stepOf = (skill: number, level: number): SkillStep | undefined =>
  GetLB('juexue_cp').find(skill)?.[level];

export const levelIn = (library: Library, skill: number): number =>
  library.find(({ itemid }) => itemid === skill)?.itemcount ?? 0;

export const levelsIn = (library: Library): number =>
  library.reduce((sum, { itemcount }) => sum + itemcount, 0);

/** What the library gives each hero: every skill, and all levels together. */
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

/** What a hero wears, as fights know skills: each an id and a level. */
export function skillsWorn(worn: Worn, library: Library): [id: number, level: number][] {
  if (!library.length) return [];
  return worn.flatMap(({ skillid }) => {
    const step = stepOf(skillid, levelIn(library, skillid));
    return step ? [[skillid, step.lev]] : [];
  });
}

/** The power that they add besides. */
export const wornAttrs = (worn: Worn, library: Library): Attr[] =>
  powerOfSkills(skillsWorn(worn, library));
