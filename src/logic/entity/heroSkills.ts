/**
 * A hero's own skills. They count towards its power, as otherwise two heroes with equal attributes
 * would seem equally strong, even if one has skills from more stars.
 */

import type { Attr } from '#enmu/AttrKind';
import type { stSingleCardInfo } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import type { Row } from '../tables/CmnTable';
import { limitOf } from './limits';
import { artOf } from './rise';
import { powerOfSkills } from './skillPower';
import { isSkillOpen } from './starRules';

type Hero = Partial<
  Pick<
    stSingleCardInfo,
    'lev' | 'insqua' | 'task' | 'nBreakLimitLv' | 'immortskillid' | 'immortskilllev'
  >
>;

/** The rage skill first, followed by those unlocked by grades, broken limits and the rise. */
export function skillsOf(hero: Hero, template: Row<'cards_cp'>): Pair[] {
  const shown = template.showSkills.split('|').map((entry) => entry.split('_').map(Number));
  const gradeFor = (id: number) => shown.find(([known]) => known === id)?.[2];
  const limit = limitOf({ Sign: template.sign }, hero.nBreakLimitLv ?? 0);
  const { immortskillid: learned, immortskilllev = 1 } = hero;
  return [
    ...pairsOf(template.skills).filter(([id]) =>
      isSkillOpen(template, hero.insqua ?? 0, gradeFor(id)),
    ),
    ...pairsOf(limit?.effect ?? ''),
    ...(learned ? [[learned, immortskilllev] as Pair] : []),
  ];
}

/** Hero level for which `jineng_cp` lists the power of skills. */
const MEASURED = 100;

/** Power of a hero's skills, which grows with the square of its level, like its attributes. */
export function ownSkillPower(hero: Hero, template: Row<'cards_cp'>): Attr[] {
  const art = artOf(template, hero.task);
  const skills = [...skillsOf(hero, template), ...(art ? [art] : [])];
  return powerOfSkills(skills, ((hero.lev ?? 1) / MEASURED) ** 2);
}
