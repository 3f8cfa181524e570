/** The limits that the most gifted heroes can break, level by level. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { type GoodsCost, goodsIn } from './starRules';

export type Limit = Row<'jiexiantupo_cp'>;

interface Family {
  /** What all stars of a hero have in common. */
  Sign: number;
}

export function limitOf({ Sign: id }: Family, lev: number): Limit | undefined {
  return GetLB('jiexiantupo_cp').where({ id, lev })[0];
}

/** So many copies of a hero. */
export function costOf(limit: Limit | undefined): GoodsCost | undefined {
  return goodsIn(limit?.cost ?? '')[0];
}

/** Those that bring a skill. */
export function skillLimits({ Sign: id }: Family): Limit[] {
  return GetLB('jiexiantupo_cp').where({ id }).filter(hasSkill);
}
export function hasSkill({ icon }: Limit): boolean {
  return !StrUtils.isEmpty(icon);
}

/** What the limits that he has broken give a hero. */
export function limitAttrs(hero: Family, lev = 0): Attr[] {
  return lev ? AttrKind.GetStrToPair(limitOf(hero, lev)?.attr ?? '') : [];
}
