/** The grades of heroes: cost and attributes of each, and the request for the next one. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ownsAll } from '#logic/data/owned';
import type { EntityCard } from '#logic/entity/EntityCard';
import { goodsIn, starRule } from '#logic/entity/starRules';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { TipMsg } from '../../tips/TipMsg';
import { skillOfGrade } from './growth';

export const GRADE_UP = '3.32';
const LACKS_STARS = 10;
const SKILL = '技能';

type Grade = Row<'herograde_cp'>;

export function gradeAfter({ GLev }: EntityCard): Grade | undefined {
  return GetLB('herograde_cp').find(GLev + 1);
}

export function costsOf({ costWealth, costItem }: Grade) {
  const isReal = ({ id, count }: { id: number; count: number }) => id > 0 && count > 0;
  return [...goodsIn(costItem).filter(isReal), ...goodsIn(costWealth)];
}

/** Whether the hero has the stars for the next grade, and the player the goods. */
export function canRise(hero: EntityCard): boolean {
  const next = gradeAfter(hero);
  return !!next && hero.Star >= next.star && ownsAll(costsOf(next));
}

/**
 * Label of the upgrade button, which names the required stars if the hero lacks them, unless it can
 * gain no more.
 */
export function riseLabel({ Star, CardID }: EntityCard, { star }: Grade): string {
  if (Star >= star) return '升阶';
  return starRule(CardID) ? `${star}星可升` : '星级已满';
}

/**
 * What the next grade brings, as text: "生命：+160" becomes a name and a value. The table also
 * announces skills, which not all heroes have.
 */
export function gainTexts({ GLev, Tpl }: EntityCard): { name: string; value: string }[] {
  const told = GetLB('herograde_cp').find(GLev)?.updesc ?? '0';
  if (told === '0') return [];
  const learns = !!skillOfGrade(Tpl, GLev + 1);
  return told
    .split('|')
    .map((entry) => {
      const [name = '', value = ''] = entry.split('：');
      return { name, value };
    })
    .filter(({ name }) => learns || name !== SKILL);
}

/** Requests the next grade. If the hero lacks stars, tells the player instead. */
export function requestGrade(hero: EntityCard) {
  const next = gradeAfter(hero);
  if (next && hero.Star < next.star) {
    TipMsg.StrErr(GRADE_UP, LACKS_STARS, { nParam1: hero.GLev + 1, nParam2: next.star });
    return;
  }
  GlobalRef.send2svr(GRADE_UP, { heroOnlyId: hero.OId, bQua: true });
}
