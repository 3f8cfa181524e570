/**
 * Rules for resetting a hero to its original stars and refunding what its rise has cost. Shared by
 * client and server.
 */

import { GlobalID } from '#enmu/GlobalID';
import { LimitHuiTuiDef } from '#enmu/hddef';
import type { stSingleCardInfo } from '#netData';
import { dayOf, weekOf } from '#utils/calendar';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { CmnTable, GetLB } from '../tables/CmnTable';
import { getCardTask } from './heroAttrs';
import { SUPERB, standInOf } from './starRules';
import { pricesOf, talentOf } from './talents';

const BORN_WITH = 5;
const GIFTED = 110;
/** Stars are the last two digits of a template id. */
const FAMILY = 100;

/**
 * Ids of global values: the last of a player's days with the limited reset, free resets of each
 * kind, minimum stars for the plain one.
 */
const LAST_DAY = 313;
const FREE_LIMITED = 314;
const FREE_A_MONTH = 315;
const MIN_STARS = 602;

export const lastDay = () => GlobalID.getVal(LAST_DAY);
export const freeTimes = (type: number) =>
  GlobalID.getVal(type === LimitHuiTuiDef.LHTD_LIMIT ? FREE_LIMITED : FREE_A_MONTH);

type Hero = Partial<
  Pick<stSingleCardInfo, 'cardid' | 'insqua' | 'task' | 'vtalentid' | 'nLinkOid'>
>;

export interface Rollback {
  /** Template and grade after the reset. */
  template: number;
  grade: number;
  /** Number of copies of the hero that are refunded. */
  copies: number;
  goods: readonly Pair[];
  /** Price once the free resets are used up. */
  price: readonly Pair[];
  losesTalents: boolean;
}

/**
 * Each week, heroes of one family of high aptitude can be reset for free. The leader never can,
 * having no camp.
 */
export function familyOfWeek(now: number): number {
  const gifted = CmnTable.GetLBList('cards_cp').filter(
    ({ star, zizhi, camp }) => star > BORN_WITH && zizhi >= GIFTED && zizhi < SUPERB && camp > 0,
  );
  const families = [...new Set(gifted.map(({ sign }) => sign))];
  return families[weekOf(dayOf(now)) % families.length]!;
}

/** Whether the hero's stars allow this kind of reset. */
function canRollBack(type: number, star: number, grade = 0): boolean {
  const isPlain = star >= GlobalID.getVal(MIN_STARS) && !!plainRow(star);
  if (type === LimitHuiTuiDef.LHTD_Normal) return isPlain;
  const rows = CmnTable.GetLBList('limithuitui_cp');
  const [first, last] = [rows[0]!.star, rows.at(-1)!.star];
  const isLimited = (star > first && star <= last) || (star === first && grade > 0);
  return isLimited || (type === LimitHuiTuiDef.LHTD_ZhuanShu && isPlain);
}

const plainRow = (star: number) => GetLB('hd_herohuitui_cp').find(star);
const limitedRow = (star: number) => GetLB('limithuitui_cp').find(star);

/** Undefined for heroes that don't gain stars or haven't gained any yet. */
export function rollbackOf(hero: Hero, type: number): Rollback | undefined {
  const { cardid = 0, insqua = 0, task = 0, vtalentid = [] } = hero;
  const before = GetLB('cards_cp').find(cardid);
  const template = Math.floor(cardid / FAMILY) * FAMILY + BORN_WITH;
  if (!before || before.zizhi >= SUPERB) return undefined;
  if (!canRollBack(type, before.star, insqua)) return undefined;
  if (!GetLB('cards_cp').find(template)) return undefined;

  const limited = type === LimitHuiTuiDef.LHTD_Normal ? undefined : limitedRow(before.star);
  const plain = limited ? undefined : plainRow(before.star);
  const grade = limited ? 0 : Math.min(insqua, highestGrade(BORN_WITH));
  const losesTalents = vtalentid.some((id) => (talentOf(id)?.star ?? 0) > BORN_WITH);

  const goods = [
    ...standInsFor(before.camp, plain?.zoneCard ?? limited!.zoneCommonCard),
    ...pairsOf((plain ?? limited)!.recoveryItem),
    ...gradeCosts(grade, insqua),
    ...getCardTask(cardid, task).flatMap(taskRewards),
    ...(losesTalents ? pricesOf(vtalentid) : []),
  ];
  const copies = (plain?.oneSelfCard ?? []).reduce((sum, [, count = 0]) => sum + count, 0);
  const price = type === LimitHuiTuiDef.LHTD_ZhuanShu ? [] : pairsOf((plain ?? limited)!.needItem);
  return { template, grade, copies, goods: summed(goods), price, losesTalents };
}

/** Heroes of a camp are refunded as the items that can replace them. */
const standInsFor = (camp: number, heroes: readonly number[][]) =>
  heroes.flatMap(([star = 0, count = 0]): Pair[] => {
    const item = standInOf(camp, star);
    return item ? [[item.id, count]] : [];
  });

function taskRewards(id: number): Pair[] {
  const { rwd1, rwd2 } = GetLB('gradestartask_cp').getDetail(id)!;
  return [...pairsOf(rwd1), ...pairsOf(rwd2)];
}

/** Refund for a hero's rebirth: the full cost of its grades and talents; empty if it has none. */
export function rebirthOf(hero: Hero): readonly Pair[] {
  const { cardid = 0, insqua = 0, vtalentid = [], nLinkOid } = hero;
  // Heroes of the highest aptitude share the grade of their linked hero, which cost nothing.
  const isHisOwn = !nLinkOid || GetLB('cards_cp').getDetail(cardid)!.zizhi < SUPERB;
  return summed([...gradeCosts(0, isHisOwn ? insqua : 0), ...pricesOf(vtalentid)]);
}
/** Daily limit, and price in ingots. */
export const REBIRTHS_A_DAY = 3;
export const REBIRTH_PRICE: readonly Pair[] = [[2, 100]];

const grades = () => CmnTable.GetLBList('herograde_cp');
const highestGrade = (star: number) => grades().findLast((row) => row.star <= star)?.id ?? 0;

/** Total cost of the grades after `from`, up to `to`. */
function gradeCosts(from: number, to: number): Pair[] {
  const above = grades().filter(({ id }) => id > from && id <= to);
  return above.flatMap(({ costWealth, costItem }) => [
    ...pairsOf(costWealth),
    ...pairsOf(costItem),
  ]);
}
