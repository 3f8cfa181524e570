/** What a hero would be with another star or grade. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';

type Template = Row<'cards_cp'>;

export interface Gain {
  type: number;
  now: number;
  next: number;
}

/** How the base attributes that a hero has of himself rise from one template to another. */
export function gainsOf(hero: EntityCard, from: Template, to: Template): Gain[] {
  const before = AttrKind.AttrArrayToDic(ownAttrs(hero, from));
  const after = AttrKind.AttrArrayToDic(ownAttrs(hero, to));
  return AttrKind.s_BaseAttrKinds
    .map((type) => ({ type, now: before[type]?.value ?? 0, next: after[type]?.value ?? 0 }))
    .filter(({ now, next }) => next > now);
}

/** Data for a cell that shows what an attribute gains. */
export function gainCell(type: number, gain: number) {
  return {
    labName: AttrKind.GetAttrName(type),
    labAttr: `+${AttrKind.GetAttrShowStr(type, gain)}`,
  };
}

function ownAttrs({ Lev: lev, GLev: insqua, Task }: EntityCard, template: Template): Attr[] {
  const attrs = CardUtils.getBaseAttr({ lev, insqua }, template, 0, Task, true);
  return AttrKind.GetRoundAttr(attrs);
}

/** The skills that are of a higher level in another template, as they are there. */
export function risingSkills(from: Template, to: Template): EntitySkill[] {
  const known = [from.skills, from.XSshow].flatMap(skillsIn);
  const before = new Map(known.map(([id, level]) => [id, level]));
  const risen = [to.showSkills, to.XSshow]
    .flatMap(skillsIn)
    .filter(([id, level]) => level > before.get(id)!);
  return risen.map(([id, level]) => new EntitySkill(id, level).readTbl());
}

/** The skill that a hero learns with a grade. */
export function skillOfGrade({ skills, showSkills }: Template, grade: number) {
  const known = [...skillsIn(skills), ...skillsIn(showSkills)];
  const learned = known.find(([, , from]) => from === grade);
  return learned && new EntitySkill(learned[0], learned[1]).readTbl();
}

/** "10131_3_0": a skill, its level, and the grade from which on it is there. */
function skillsIn(text: string): number[][] {
  return StrUtils.isEmpty(text) ? [] : StrUtils.GetNumArrParm2(text);
}
