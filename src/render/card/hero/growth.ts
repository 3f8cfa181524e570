/** Calculates a hero's attributes and skills with another star or grade. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { AttrDefine } from '#enmu/role';
import { AttrUtils } from '#logic/entity/AttrUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { getBaseAttr } from '#logic/entity/heroAttrs';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';

type Template = Row<'cards_cp'>;

/** Bit mask with all tasks done. */
const ALL_TASKS = -1;

export interface Gain {
  type: number;
  now: number;
  next: number;
}

/**
 * Base attributes that rise from one template to the next, including the hero's equipment and
 * bonuses.
 */
export function gainsOf(hero: EntityCard, from: Template, to: Template): Gain[] {
  // When the hero gets a star, all its tasks are done, and those for the next star haven't begun.
  const before = AttrKind.AttrArrayToDic(attrsAs(hero, from, ALL_TASKS));
  const after = AttrKind.AttrArrayToDic(attrsAs(hero, to, 0));
  return AttrKind.s_BaseAttrKinds
    .map((type) => ({ type, now: before[type]?.value ?? 0, next: after[type]?.value ?? 0 }))
    .filter(({ now, next }) => next > now);
}

/** Data for a cell with an attribute's increase. */
export function gainCell(type: number, gain: number) {
  return {
    labName: AttrKind.GetAttrName(type),
    labAttr: `+${AttrKind.GetAttrShowStr(type, gain)}`,
  };
}

function attrsAs(hero: EntityCard, template: Template, tasksDone: number): Attr[] {
  const base = getBaseAttr({ lev: hero.Lev, insqua: hero.GLev }, template, tasksDone);
  const all = AttrUtils.getFinalAttr(AttrDefine.CARD, hero.OnlyID, false, undefined, { base });
  return AttrKind.GetRoundAttr(all);
}

/** Skills that have a higher level in the other template, with that level. */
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

/** Parses "10131_3_0": skill id, level, and the grade that unlocks it. */
function skillsIn(text: string): number[][] {
  return StrUtils.isEmpty(text) ? [] : StrUtils.GetNumArrParm2(text);
}
