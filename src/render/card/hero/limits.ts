/** The limits that the most gifted heroes can break, level by level. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { type GoodsCost, goodsIn } from '#logic/entity/starRules';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';

export type Limit = Row<'jiexiantupo_cp'>;

export function limitOf({ Sign: id }: EntityCard, lev: number): Limit | undefined {
  return GetLB('jiexiantupo_cp').getDetail(0, { id, lev }, true).list[0];
}

/** So many copies of a hero. */
export function costOf(limit: Limit | undefined): GoodsCost | undefined {
  return goodsIn(limit?.cost ?? '')[0];
}

/** Those that bring a skill. */
export function skillLimits({ Sign: id }: EntityCard): Limit[] {
  return GetLB('jiexiantupo_cp').getDetail(0, { id }, true).list.filter(hasSkill);
}
export function hasSkill({ icon }: Limit): boolean {
  return !StrUtils.isEmpty(icon);
}
