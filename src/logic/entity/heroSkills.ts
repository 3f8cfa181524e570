/**
 * What a hero can do by himself: he fights with it, and it counts in his power, as two of the same strength aren't alike when
 * one of them has the skills of more stars.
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

/** First the rage skill, then those that his grades, his broken limits and his rise have brought. */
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

/** For a hero of this level `jineng_cp` has what a skill is worth. */
const MEASURED = 100;

/** With the square of his level he gets stronger, and so does what he can do. */
export function ownSkillPower(hero: Hero, template: Row<'cards_cp'>): Attr[] {
  const art = artOf(template, hero.task);
  const skills = [...skillsOf(hero, template), ...(art ? [art] : [])];
  return powerOfSkills(skills, ((hero.lev ?? 1) / MEASURED) ** 2);
}
