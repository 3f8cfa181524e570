/** Wishes: summons for heroes of a certain camp, or for a chosen hero. */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { chancesIn, FIRST_POND, PONDS, TEN_VIP } from '#logic/entity/wishes';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { type Feature, type Player, refuse } from '../feature';
import { give, has, take } from '../goods';
import { oneOf } from '../luck';
import { vipLevel } from '../player/recharge';
import { isOpen, serverDay } from '../player/role';
import { DrawCode, draws } from './draws';
import { addDrawn, drawOne, itemOf, needRoomFor, summons } from './summons';

/** Camps of the heroes that wish points bring, by type of wish. */
const CAMPS_FOR_POINTS: Record<number, readonly number[]> = { 18: [4, 5], 19: [1, 2, 3] };
/** Types of wishes for a chosen hero, one for each camp. */
const FOR_CHOSEN = [45, 46, 47];

const NOT_CHOSEN = 14;
const TOO_FEW_POINTS = 16;

/** Points gained by each wish. */
const POINTS_EACH = 10;
const BEST = 5;

/**
 * Returns the number of wishes. Refuses if they are locked for the player, or if there is no room
 * for the heroes.
 */
function askedFor(player: Player, countType: number, drawSize: 1 | 10): number {
  if (!isOpen(player, FunctionID.FID_Xuyuan)) refuse(DrawCode.NOT_OPEN);
  if (countType > (drawSize === 1 ? 0 : 1)) refuse(DrawCode.TOO_MANY);
  if (countType && !isOpen(player, FunctionID.FID_shilianxuyuan) && vipLevel(player) < TEN_VIP)
    refuse(DrawCode.NOT_OPEN);
  const count = countType ? 10 : 1;
  needRoomFor(player, count);
  return count;
}

function wished(player: Player, count: number) {
  give(player, [[Resource.WISH_POINTS, POINTS_EACH * count]]);
  countWishes(player, count);
}

function countWishes(player: Player, count: number) {
  did(player, Deed.SUMMON, count);
  did(player, Deed.WISH, count);
}

const ponds = PONDS.map((_, pond) => FIRST_POND + pond);

draws(ponds, (player, { counttype }, { type, itemCost }) => {
  const count = askedFor(player, counttype, 10);
  take(player, multiplied(itemCost, count), DrawCode.ITEMS);
  const pool = chancesIn(type - FIRST_POND, serverDay(player.world));
  const goods = Array.from({ length: count }, () => drawOne(pool)).map(
    ({ cardid, num }) => [cardid, num] as const,
  );
  const isHero = (item: number) => !!CmnTable.GetItemLB(item)!.cardID;
  const heroes = goods.map(([item]) => item).filter(isHero);
  addDrawn(player, heroes);
  give(
    player,
    goods.filter(([item]) => !isHero(item)),
  );
  wished(player, count);
  return { count, goods };
});

/** The chosen hero is certain. */
draws(FOR_CHOSEN, (player, { counttype, xyspecardid }, { type, itemCost, itemCost2 }) => {
  const count = askedFor(player, counttype, 1);
  const chosen = xyspecardid || summons(player).wishedFor;
  const offer = GetLB('zixuanxuyuan_cp').find(chosen);
  if (offer?.sumType !== type) refuse(NOT_CHOSEN);
  take(player, has(player, itemCost2) ? itemCost2 : itemCost, DrawCode.ITEMS);
  summons(player).wishedFor = chosen;
  const goods = addDrawn(player, [itemOf(chosen)]);
  wished(player, count);
  return { count, goods, shown: chosen };
});

/** Points bring one of the best heroes, except the rarest. */
draws(
  Object.keys(CAMPS_FOR_POINTS).map(Number),
  (player, { counttype }, { type, srcCost, vipLev }) => {
    const count = askedFor(player, counttype, 1);
    if (vipLevel(player) < vipLev) refuse(DrawCode.VIP);
    take(player, srcCost, TOO_FEW_POINTS);
    const best = GetLB('cards_cp').where({ star: BEST, rare: 0 });
    const pool = best.filter(
      ({ camp, actID }) => CAMPS_FOR_POINTS[type]!.includes(camp) && Number(actID),
    );
    const { actID } = oneOf(pool);
    countWishes(player, count);
    return { count, goods: addDrawn(player, [Number(actID)]) };
  },
);

export const feature: Feature = {
  newTester: (player) => give(player, `207013_50|207014_3|701015_200|${Resource.WISH_POINTS}_2000`),
};
