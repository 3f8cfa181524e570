/** Limits that heroes of the highest aptitude can break, level by level. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { type GoodsCost, goodsIn } from './starRules';

export type Limit = Row<'jiexiantupo_cp'>;

interface Family {
  /** Shared by all stars of a hero. */
  Sign: number;
}

export function limitOf({ Sign: id }: Family, lev: number): Limit | undefined {
  return GetLB('jiexiantupo_cp').where({ id, lev })[0];
}

/** The copies of a hero that a limit costs. */
export function costOf(limit: Limit | undefined): GoodsCost | undefined {
  return goodsIn(limit?.cost ?? '')[0];
}

/** The limits that grant a skill. */
export function skillLimits({ Sign: id }: Family): Limit[] {
  return GetLB('jiexiantupo_cp').where({ id }).filter(hasSkill);
}
export function hasSkill({ icon }: Limit): boolean {
  return !StrUtils.isEmpty(icon);
}

/** Bonus of the limits that a hero has broken. */
export function limitAttrs(hero: Family, lev = 0): Attr[] {
  return lev ? AttrKind.GetStrToPair(limitOf(hero, lev)?.attr ?? '') : [];
}
