/**
 * Summoning events, shared by client and server. Each consists of three activities: the heroes on
 * offer, the goals, whose id identifies the event, and the gifts.
 */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { StrUtils } from '#utils/StrUtils';
import { CmnTable, GetLB } from '../tables/CmnTable';
import { rewardsOf } from './activities';
import { kindOf, type SummonKind } from './summons';

/** Kinds of summons under which the server counts an event's summons, whichever hero they offer. */
export const COUNTERS = { FESTIVAL: 48, NEW_HERO: 72, SPRING: 29 } as const;

/** Kinds of the spring event's heroes, who each have their own entry. */
const SPRING_KINDS = [29, 43] as const;

const counters: Record<number, number> = {
  [Group.AD_FEST]: COUNTERS.FESTIVAL,
  [Group.AD_LegendSummon]: COUNTERS.FESTIVAL,
  [Group.AD_SOMENEWCARD]: COUNTERS.NEW_HERO,
};
export const counterOf = (goals: number): number =>
  counters[GetLB('hdmain_cp_utf8').getDetail(goals)!.type] ?? COUNTERS.SPRING;

/** The kinds whose entries hold the free summons and the guarantee of events with a counter. */
export function entriesOf(counter: number): number[] {
  if (counter !== COUNTERS.SPRING) return [counter];
  const [first, last] = SPRING_KINDS;
  const types = CmnTable.GetLBList('suijicontrol_cp').map(({ type }) => type);
  return types.filter((type) => type >= first && type <= last);
}
/** The entry that applies to a hero. */
export const entryOf = (goals: number, { type }: SummonKind): number =>
  counterOf(goals) === COUNTERS.SPRING ? type : counterOf(goals);

/** The heroes that an event offers, each with its own kind of summons, and what else to show. */
export function offerOf(goals: number): { kinds: SummonKind[]; shown: string } {
  const [row] = rewardsOf(beside(goals, HEROES));
  const types = StrUtils.GetNumArr(row?.param4Desc ?? '', '|');
  return { kinds: types.flatMap((type) => kindOf(type) ?? []), shown: row?.desc ?? '' };
}
export const giftsOf = (goals: number): number => beside(goals, GIFTS);

const [HEROES, GIFTS] = [-1, 1];
/** Events whose parts are hooked onto the goals, with kinds beside theirs. */
const HOOKED: readonly number[] = [Kind.AC_NewCard_DianJiang, Kind.JRZXMB];

/** The activity that belongs to an event's goals; in events with a choice it has the next id. */
function beside(goals: number, way: number): number {
  const { subType } = GetLB('hdmain_cp_utf8').getDetail(goals)!;
  const isHooked = HOOKED.includes(subType);
  const [row] = isHooked
    ? GetLB('hdmain_cp_utf8').where({ hook: goals, subType: subType + way })
    : [];
  return row?.mainID ?? goals + way;
}

/**
 * Packs for raising the hero, as "9001|9002", if the event has them; they belong to an activity of
 * a separate kind.
 */
export function trainingOf(goals: number): string {
  const { type, subType } = GetLB('hdmain_cp_utf8').getDetail(goals)!;
  if (subType !== Kind.AC_DianJiang1) return '';
  const [row] = GetLB('hdmain_cp_utf8').where({ type, subType: subType + TRAINING });
  const packs = row && rewardsOf(row.mainID)[0]?.desc;
  return packs && packs !== '0' ? packs : '';
}
const TRAINING = 2;

export const heroOf = ({ rwdRare }: SummonKind): number => Number.parseInt(rwdRare, 10);
