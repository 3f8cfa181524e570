/**
 * Suggests upgrading each unique skill by one level. Free slots get a skill that the hero could
 * learn.
 */

import { classOf } from '#classes';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { type Library, levelIn, libraryAttrs, stepOf, wornAttrs } from '#logic/entity/uniqueSkills';
import { isOpenFor } from '../../card/hero/SkillPage';
import { placesOf } from '../../jueXue/places';
import { skillAt, type UniqueSkill } from '../../jueXue/skills';
import { type Advice, advise, gainCalculator } from './advice';

export function skillAdvice(hero: EntityCard): Advice<UniqueSkill> | undefined {
  if (!isOpenFor(hero)) return undefined;
  const known = classOf('TuShuGuan').getMe().getJJInfo() ?? [];
  const others = othersFor(hero);
  const now = placesOf(hero)
    .filter(({ lock }) => !lock)
    .map(({ info }) => info?.skillid ?? 0);
  const next = now.map((id) => id || (others.shift()?.dwBaseId ?? 0));
  const attrsOf = (ids: readonly number[], library: Library) => [
    ...libraryAttrs(library),
    ...wornAttrs(
      ids.map((skillid) => ({ skillid })),
      library,
    ),
  ];
  // Excludes attributes that the library grants to all heroes.
  const weigh = gainCalculator(hero, attrsOf(now, known), libraryAttrs(known));
  const sideOf = (ids: readonly number[], library: Library) => ({
    things: ids.map((id) => (id ? skillAt(id, levelIn(library, id)) : undefined)),
    power: weigh(attrsOf(ids, library)),
  });
  return advise(sideOf(now, known), sideOf(next, raised(known, next)));
}

/** Skills that the hero doesn't wear, with the highest levels first. */
function othersFor(hero: EntityCard): UniqueSkill[] {
  const [all = []] = classOf('TuShuGuan').getMe().getGotSkills();
  return all
    .filter(({ dwBaseId, qhLev }) => !hero.getSkillById(dwBaseId) && mayReach(dwBaseId, qhLev + 1))
    .sort((a, b) => b.qhLev - a.qhLev);
}

const mayReach = (id: number, level: number) =>
  (stepOf(id, level)?.needLeaderLv ?? Number.POSITIVE_INFINITY) <= GlobalData.MyLev();

/** Raises these skills by one level, as far as the leader's level allows. */
function raised(known: Library, ids: readonly number[]): Library {
  const levels = new Map(known.map(({ itemid, itemcount }) => [itemid, itemcount]));
  for (const id of ids) {
    const level = (levels.get(id) ?? 0) + 1;
    if (mayReach(id, level)) levels.set(id, level);
  }
  return [...levels].map(([itemid, itemcount]) => ({ itemid, itemcount }));
}
