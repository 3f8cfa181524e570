/** Costs of gaining a star, and what can replace the heroes that it consumes. */

import { CardCampType } from '#enmu/card';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';
import { game } from '../tables/game';
import { IntPair } from '../tables/IntPair';
import { getStarTasks } from './heroAttrs';

/**
 * Heroes of this aptitude are linked to others and break limits instead of gaining grades and
 * stars.
 */
export const SUPERB = 120;

/**
 * Whether a skill that requires a grade is active; heroes that gain no grades have it from the
 * start.
 */
export function isSkillOpen({ zizhi }: Row<'cards_cp'>, grade: number, needed = 0): boolean {
  return zizhi >= SUPERB || grade >= needed;
}

/** A number of heroes of a template. */
export type HeroCost = Row<'cards_cp'> & { count: number };
/** A number of heroes of a star, and of a camp or group of camps. */
export interface CampCost {
  camp: number;
  star: number;
  count: number;
}
/** A number of items, or an amount of a resource. */
export interface GoodsCost {
  id: number;
  count: number;
}

export interface StarRule {
  starTpl: Row<'heroshengxing_cp'>;
  /** The hero before gaining the star. */
  cardTpl: Row<'cards_cp'>;
  cost: HeroCost[];
  camp: CampCost[];
  srcCost: GoodsCost[];
  resCost: GoodsCost[];
  /** Tasks required for the star; if there are none, it only costs materials. */
  task: number[];
}

const rules = new Map<number, StarRule | undefined>();

/** The rule for a template; undefined if it can't gain a star. */
export function starRule(template: number): StarRule | undefined {
  if (!rules.has(template)) rules.set(template, readSafely(template));
  return rules.get(template);
}

/**
 * Returns the requirement that blocks a star regardless of its cost: the player's level, or the
 * number of heroes with enough stars. Heroes that can't gain stars by themselves don't count.
 */
export function gateOf(
  { limitlev, lev }: StarRule['starTpl'],
  level: number,
  heroesFrom: (stars: number) => number,
) {
  const [count = 0, stars = 0] = StrUtils.GetNumArr(lev);
  if (level < limitlev) return { level: limitlev, count, stars };
  return heroesFrom(stars) < count ? { level: 0, count, stars } : undefined;
}

/** A row with a missing hero disables only its own star. */
function readSafely(template: number): StarRule | undefined {
  try {
    return read(template);
  } catch (error) {
    game.log.error((error as Error).message);
    return undefined;
  }
}

function read(template: number): StarRule | undefined {
  const starTpl = GetLB('heroshengxing_cp').find(template);
  if (!starTpl) return undefined;
  return {
    starTpl,
    cardTpl: heroRow(template),
    cost: goodsIn(starTpl.cost1).map(({ id, count }) => ({ ...heroRow(id), count })),
    camp: campCosts(starTpl.cost2),
    srcCost: goodsIn(starTpl.srcCost),
    resCost: goodsIn(starTpl.resCost),
    task: getStarTasks(template),
  };
}

function heroRow(id: number): Row<'cards_cp'> {
  const row = GetLB('cards_cp').find(id);
  if (!row) throw new Error(`未找到英雄数据 : ${id}`);
  return row;
}

/** Parses "1001_5|2003_1". */
export function goodsIn(text: string): GoodsCost[] {
  return IntPair.parseToArray(text).map(({ first: id, second: count }) => ({ id, count }));
}

/** Parses "1_5_2|101_6_1": two heroes of camp 1 with five stars, and one of any camp with six. */
function campCosts(text: string): CampCost[] {
  const groups = StrUtils.GetNumArrParm2(text).filter((group) => group.length > 1);
  return groups.map(([camp = 0, star = 0, count = 0]) => ({ camp, star, count }));
}

/** Total cost of a star, or of a task required for it. */
export interface StarCosts {
  cost: readonly GoodsCost[];
  camp: readonly CampCost[];
  srcCost: readonly GoodsCost[];
  resCost: readonly GoodsCost[];
  /** Any combination of these items will do. The cheapest come first. */
  pool?: { ids: readonly number[]; count: number };
}

export function costsOfTask(task: Row<'gradestartask_cp'>): StarCosts {
  const { cardCost1, cardCost2, itemCost1, itemCost2, itemCost3, itemCost3Num, itemCost4 } = task;
  return {
    cost: goodsIn(cardCost1),
    camp: campCosts(cardCost2),
    srcCost: [itemCost1, itemCost2, itemCost4].flatMap(goodsIn),
    resCost: [],
    pool: {
      ids: StrUtils.isEmpty(itemCost3) ? [] : StrUtils.GetNumArr(itemCost3, '|'),
      count: itemCost3Num || 0,
    },
  };
}

// ---- replacements -------------------------------------------------------------------------------

const {
  CardCampType_ALL: ALL,
  CardCampType_NORMALFOR: NORMAL,
  CardCampType_YINJIAYANG: YIN_AND_YANG,
  CardCampType_NORMAL_ARRAY,
  CardCampType_YINYANGARRAY,
  FakeCampArr,
} = CardCampType;

/** Members of the groups of camps that a cost can require. */
const campGroups: Record<number, readonly number[]> = {
  [ALL]: [0, ...FakeCampArr],
  [NORMAL]: CardCampType_NORMAL_ARRAY,
  [YIN_AND_YANG]: CardCampType_YINYANGARRAY,
};

const campsIn = (camp: number): readonly number[] => campGroups[camp] ?? [camp];

/** Whether a hero counts towards a cost; `wanted` may be a group of camps. */
export function isSameByCamp(camp: number, wanted: number, star: number, wantedStar: number) {
  return star === wantedStar && campsIn(wanted).includes(camp);
}

export type StandIn = Row<'herogradereplacecards_cp'>;

/** The item that can replace heroes of a camp and star. */
export function standInOf(camp: number, star: number): StandIn | undefined {
  return GetLB('herogradereplacecards_cp').where({ camp, star })[0];
}

/**
 * Returns the items that fill a cost: all whose heroes would fill it, those that fit the fewest
 * camps first.
 */
export function standInsFor({ camp, star }: Pick<CampCost, 'camp' | 'star'>): StandIn[] {
  const wanted = campsIn(camp);
  return GetLB('herogradereplacecards_cp')
    .where({ star })
    .filter((item) => campsIn(item.camp).some((one) => wanted.includes(one)))
    .sort((one, other) => campsIn(one.camp).length - campsIn(other.camp).length);
}
