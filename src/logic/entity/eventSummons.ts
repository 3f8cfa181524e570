/**
 * Events with summons, for client and server. Each has three activities that follow one another: whom it brings, its goals,
 * by which all of it is known, and its gifts.
 */

import { ActivityDefine as Group } from '#enmu/hddef';
import { StrUtils } from '#utils/StrUtils';
import { GetLB } from '../tables/CmnTable';
import { rewardsOf } from './activities';
import { kindOf, type SummonKind } from './summons';

/** The kinds of summons by which the server counts those of an event, whomever they bring. */
export const COUNTERS = { FESTIVAL: 48, NEW_HERO: 72, SPRING: 29 } as const;

const counters: Record<number, number> = {
  [Group.AD_FEST]: COUNTERS.FESTIVAL,
  [Group.AD_LegendSummon]: COUNTERS.FESTIVAL,
  [Group.AD_SOMENEWCARD]: COUNTERS.NEW_HERO,
  [Group.AD_XinChunAc]: COUNTERS.SPRING,
};
export const counterOf = (goals: number): number =>
  counters[GetLB('hdmain_cp_utf8').getDetail(goals)!.type]!;

/** Whom an event can bring, each by a kind of summons of his own, and what else it likes to show. */
export function offerOf(goals: number): { kinds: SummonKind[]; shown: string } {
  const [row] = rewardsOf(goals - 1);
  const types = StrUtils.GetNumArr(row?.param4Desc ?? '', '|');
  return { kinds: types.flatMap((type) => kindOf(type) ?? []), shown: row?.desc ?? '' };
}
export const giftsOf = (goals: number): number => goals + 1;

/** Packs for raising the hero, "9001|9002", where an event has them: their activity has a kind of its own. */
export function trainingOf(goals: number): string {
  const { type, subType } = GetLB('hdmain_cp_utf8').getDetail(goals)!;
  const [row] = GetLB('hdmain_cp_utf8').where({ type, subType: subType + TRAINING });
  return row ? rewardsOf(row.mainID)[0]!.desc : '';
}
const TRAINING = 2;

export const heroOf = ({ rwdRare }: SummonKind): number => Number.parseInt(rwdRare, 10);
