/** The slots of heroes for unique skills. */

import { classOf } from '#classes';
import type { EntityCard } from '#logic/entity/EntityCard';
import { placesForSkills } from '#logic/entity/uniqueSkills';
import { GetLB } from '#logic/tables/CmnTable';
import type { SkillPlace } from '../runtime/runtime/CardSkillBox';

/**
 * Minimum number of slots. Further ones are only shown if the hero can reach the required stars.
 */
const MIN_SLOTS = 2;

export function placesOf(hero: EntityCard): SkillPlace[] {
  hero.updateSkills();
  const library = classOf('TuShuGuan').getMe();
  const stars = GetLB('cards_cp').where({ sign: hero.Sign });
  const highest = Math.max(...stars.map(({ star }) => star));
  return placesForSkills()
    .filter(({ star }, at) => at < MIN_SLOTS || star <= highest)
    .map(({ star }, pos) => {
      const worn = hero.JueXue.find((skill) => skill.pos === pos);
      const info = worn && { ...worn, qhLev: library.getQhLev(worn) };
      return { pos, info, lock: hero.XingLev < star, star };
    });
}

/**
 * Returns the indices of free slots, if the player has learned a skill that the hero doesn't use
 * yet.
 */
export function freePlaces(hero: EntityCard): number[] {
  if (!hero.OId || hero.isTryUse) return [];
  const [learned = []] = classOf('TuShuGuan').getMe().getGotSkills(true);
  if (learned.every(({ dwBaseId }) => hero.getSkillById(dwBaseId))) return [];
  return placesOf(hero).flatMap(({ pos, info, lock }) => (info || lock ? [] : pos));
}
