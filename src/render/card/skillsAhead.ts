/** All skills that a hero can learn by grades, stars and the tasks beyond ten stars. */

import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { artOf, tasksOf } from '#logic/entity/rise';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';

export interface SkillAhead {
  skill: EntitySkill;
  /** The requirement, such as "4阶激活". */
  when: string;
  isReached: boolean;
  /** Whether this is a higher level of a skill that the hero already has. */
  isMore?: boolean;
}

const OPENS = 100489;
const opens = (what: string) => what + LT(OPENS);

export function skillsAhead(hero: EntityCard): SkillAhead[] {
  const rows = CardUtils.getCardTplBySign(hero.Sign);
  const first = rows[0];
  if (!first) return [];
  const shown = new Set(skillsOf(first));
  return [
    ...byGrade(hero, first),
    ...rows
      .filter(({ putOut }) => putOut)
      .flatMap((row) => [...byStar(hero, row, shown), ...byRise(hero, row)]),
  ];
}

function byGrade(hero: EntityCard, row: Row<'cards_cp'>): SkillAhead[] {
  const skills = skillsOf(row).map((text) => StrUtils.GetNumArr(text));
  return CmnTable.GetLBList('herograde_cp').flatMap(({ id: grade }) =>
    skills
      .filter(([, , from = 0]) => from === grade)
      .flatMap(([id]) =>
        ahead(id, 1, {
          when: opens(StrUtils.ToGrade(grade)),
          isReached: hero.Star >= row.star && hero.GLev >= grade,
        }),
      ),
  );
}

/** The leader's skills require stars, those of all other heroes a grade. */
function byStar(hero: EntityCard, row: Row<'cards_cp'>, shown: Set<string>): SkillAhead[] {
  const isLeader = hero.isLeader();
  return skillsOf(row).flatMap((text) => {
    const [id, level, from = 0] = StrUtils.GetNumArr(text);
    if (shown.has(text) || !level || (isLeader && from > row.star)) return [];
    shown.add(text);
    return ahead(id, level, {
      when: opens(StrUtils.ToXing(row.star)),
      isReached: hero.Star >= row.star && (isLeader ? hero.Star : hero.GLev) >= from,
      isMore: true,
    });
  });
}

/** The first task beyond ten stars unlocks this skill, and further stars raise its level. */
function byRise(hero: EntityCard, row: Row<'cards_cp'>): SkillAhead[] {
  const art = artOf(row, 1);
  if (!art) return [];
  const [id, level] = art;
  if (row.star > CardUtils.RISE_TASK) {
    const when = opens(StrUtils.ToXing(row.star));
    return ahead(id, level, { when, isReached: hero.Star >= row.star, isMore: true });
  }
  const [task] = tasksOf(row.id);
  const isReached = hero.Star > row.star || (hero.Star === row.star && !!hero.Task);
  return task ? ahead(id, level, { when: opens(task.name), isReached }) : [];
}

/** The skill of heroes that can rise beyond ten stars. It is active once the first task is done. */
export function riseSkillOf({ Tpl, Task }: EntityCard): EntitySkill | undefined {
  if (StrUtils.isEmpty(Tpl.XSshow)) return undefined;
  const [id, level] = StrUtils.GetNumArr(Tpl.XSshow);
  const skill = new EntitySkill(id, level).readTbl();
  skill.act = !!artOf(Tpl, Task);
  return skill;
}

function ahead(id = 0, level = 1, rest: Omit<SkillAhead, 'skill'>): SkillAhead[] {
  const skill = new EntitySkill(id, level).readTbl();
  return skill.baseInfo ? [{ skill, ...rest }] : [];
}

function skillsOf({ showSkills }: Row<'cards_cp'>): string[] {
  return StrUtils.isEmpty(showSkills) ? [] : showSkills.split('|');
}
