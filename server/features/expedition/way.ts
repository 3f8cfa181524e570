/**
 * The places on the expedition's way. Each floor has several rows, and players choose one place in
 * each.
 */

import { five, placesOf } from '#balance';
import { YZTypeDef } from '#enmu/YZTypeDef';
import { FORCES } from '#logic/entity/expedition';
import { CmnTable } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { botName } from '../../bots';
import { role } from '../../core/accounts';
import type { Player } from '../../feature';
import { oneOf, shuffled } from '../../luck';
import { suits } from '../../wares';

const {
  YD_Start: START,
  YD_Mob: USUAL,
  YD_JY: ELITE,
  YD_Boss: BOSS,
  YD_ShopMall: STALL,
  YD_BuJi: SPRING,
  YD_FuHuo: HEALER,
  YD_JiuGuan: TAVERN,
  YD_BaoZang: BAG,
  YD_Portal: PORTAL,
} = YZTypeDef;

export const FLOORS = 3;
/** Rows of each floor, between the start and the portal. The last one is guarded. */
const floors: readonly (readonly number[][])[] = [
  [
    [USUAL, BAG, ELITE],
    [USUAL, TAVERN, ELITE],
    [USUAL, SPRING, ELITE],
    [USUAL, HEALER, STALL],
    [USUAL, BOSS],
  ],
  [
    [USUAL, BAG, ELITE],
    [USUAL, SPRING, ELITE],
    [USUAL, TAVERN, BAG],
    [USUAL, HEALER, STALL],
    [USUAL, BOSS],
  ],
  [
    [USUAL, BAG, ELITE],
    [USUAL, SPRING, ELITE],
    [USUAL, STALL, BAG],
    [USUAL, HEALER, SPRING],
    [BOSS],
  ],
];
const ROWS = 5;

/**
 * Additional strength of opponents compared to the usual ones. All are far weaker than elsewhere
 * because wounds carry over: a regular player completes the first way with a soup or two.
 */
const harder: Record<number, number> = { [USUAL]: 0, [ELITE]: 0.08, [BOSS]: 0.04 };

const OFFERS = 6;
const OF_STALLS = 1;
/** Heroes with this aptitude or more can't be hired in taverns. */
const RARE = 120;
/** Excludes leaders and assists. */
const CAMPS = [1, 2, 3, 4, 5];

export interface Place {
  type: number;
  isDone?: boolean;
  /** The player chose another place in this row. */
  isLeftOut?: boolean;
  foe?: Foe;
  /** Rows of `shenmishop_cp`, with those already sold. */
  goods?: { row: number; isSold?: boolean }[];
  /** Templates of heroes for hire, by their row in `jiuguan_cp`. */
  guests?: Record<number, number>;
}
export interface Foe {
  name: string;
  /** Monsters with their places, and the share of life each has left. */
  cards: [id: number, place: number][];
  left: number[];
}

export const isFight = (type: number) => type in harder;

/** All rows of a floor, from the start to the portal. */
export function floorOf(player: Player, model: number, floor: number): Place[][] {
  const rows = floors[floor - 1]!.map((types, row) => {
    const stage = (floor - 1) * ROWS + row + 1;
    return shuffled(types).map((type) => placeOf(player, type, stage, FORCES[model - 1]!));
  });
  const end = floor < FLOORS ? [[{ type: PORTAL }]] : [];
  return [[{ type: START, isDone: true }], ...rows, ...end];
}

function placeOf(player: Player, type: number, stage: number, way: number): Place {
  if (isFight(type)) {
    const force = (0.4 + 0.025 * stage + harder[type]!) * way;
    const cards = placesOf(five(role(player).level, force));
    return { type, foe: { name: botName(), cards, left: cards.map(() => 1) } };
  }
  if (type === STALL) return { type, goods: offers(player) };
  return type === TAVERN ? { type, guests: guests() } : { type };
}

/**
 * The soup comes first and is always on offer, because players who have lost their leader need it.
 */
function offers(player: Player) {
  const [soup, ...others] = CmnTable.GetLBList('shenmishop_cp').filter(
    ({ type, goodsInfo }) =>
      type === OF_STALLS && pairsOf(goodsInfo).every(([item]) => suits(player, item)),
  );
  const chosen = shuffled(others).slice(0, OFFERS - 1);
  return [soup!, ...chosen].map(({ id: row }) => ({ row }));
}

function guests() {
  const rows = CmnTable.GetLBList('jiuguan_cp').map(({ id, job, star }) => {
    const heroes = CmnTable.GetLBList('cards_cp').filter(
      (hero) =>
        hero.job === job && hero.star === star && hero.zizhi < RARE && CAMPS.includes(hero.camp),
    );
    return [id, oneOf(heroes).id] as const;
  });
  return Object.fromEntries(rows);
}
