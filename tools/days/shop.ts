/** Spends the game's currencies like an informed player: on scarce items, best bargains first. */

import { copper, worth } from '#balance';
import { Resource } from '#enmu/item';
import { packOf, waresIn } from '#logic/entity/changingShops';
import { priceOf } from '#logic/entity/mall';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { type Pair, pairsOf } from '#utils/pairs';
import { weekOf } from '../../server/calendar';
import { role } from '../../server/core/accounts';
import { shops as changingShops } from '../../server/features/mall/changingShops';
import { shop as mystic } from '../../server/features/mall/mysticShop';
import { countOf } from '../../server/goods';
import type { Regular } from './Regular';
import { LINK_PRICE, linkWanted } from './summon';

/** Consumables needed every day. */
const SHORT = [
  ...[207012, 207015, 207011, 207021, 480001, 480002, 480011, 480012, 480021, 480031, 480032],
  ...[480033, 480034, 480035, 480036, 390002, 600000, 206193, 430038, 206087, 440002],
];
/** Wearable items with the number a team needs. */
const WORN = new Map([
  ...[430051, 430052, 430053, 430054, 300611].map((id) => [id, 5] as const),
  ...[450101, 450102, 450103, 450104, 450105].map((id) => [id, 1] as const),
  [390001, 10],
  // Two per hero, and two more for each of the following.
  [380001, 30],
  ...[511001, 512001, 513001, 515001].map((id) => [id, 4] as const),
]);
/** Required for the beasts' next grade. Sold once a week, for more points than a day gives. */
const GRADE = 480004;
const GRADES = 5;
/** Needed in this number for the highest stars. */
const CRYSTAL = 480013;
const CRYSTALS = 10;
/** Items worth more than this in m aren't bought. */
const ENOUGH = 300;
/** Higher than any bargain. */
const FIRST = 1000;
/** Copper kept in reserve for heroes and equipment, in minutes of hunting. */
const KEPT = 700;

interface Offer {
  thing: number;
  count: number;
  price: { id: number; count: number };
  buy(): boolean;
}

export function shop(regular: Regular) {
  const { player, bought, boughtOn } = regular;
  const { today } = player.world;
  const { level } = role(player);
  const kept = new Map<number, number>([
    [Resource.COPPER, KEPT * copper(level) * 2],
    [Resource.INGOTS, linkWanted(regular) ? LINK_PRICE : 0],
  ]);
  const canPay = ({ price: { id, count } }: Offer) =>
    countOf(player, id) - (kept.get(id) ?? 0) >= count;

  for (const one of bargains(regular)) {
    const { thing, count, price } = one;
    while (isWanted(regular, thing) && canPay(one) && one.buy()) {
      bought.set(thing, (bought.get(thing) ?? 0) + count);
      boughtOn.set(thing, today);
    }
    const isSaving = thing === GRADE && isWanted(regular, thing);
    if (isSaving && weekOf(boughtOn.get(GRADE) ?? 0) < weekOf(today))
      kept.set(price.id, price.count);
  }
}

function isWanted({ player, bought }: Regular, thing: number): boolean {
  if ((bought.get(thing) ?? 0) < (WORN.get(thing) ?? 0)) return true;
  if (thing === GRADE) return countOf(player, thing) < GRADES;
  if (thing === CRYSTAL) return countOf(player, thing) < CRYSTALS;
  if (!SHORT.includes(thing)) return false;
  return countOf(player, thing) * worth(thing) < Math.max(ENOUGH, 2 * worth(thing));
}

/** Useful offers for the game's currencies, best bargains first. */
function bargains(regular: Regular): Offer[] {
  const { level } = role(regular.player);
  /** Ratio of value to price; required items come first. */
  const gain = ({ thing, count, price }: Offer) => {
    if (WORN.has(thing) || thing === GRADE) return FIRST;
    return (worth(thing) * count) / (worth(price.id, level) * price.count);
  };
  return offersFor(regular)
    .filter(({ thing, price }) => isWanted(regular, thing) && isMoney(price.id))
    .map((one) => ({ one, gain: gain(one) }))
    .sort((a, b) => b.gain - a.gain)
    .map(({ one }) => one);
}

/** Offers of the mall, the fox's shop and the daily shop. */
function offersFor(regular: Regular): Offer[] {
  const { player } = regular;
  const mall = CmnTable.GetLBList('shangcheng_cp').map((row) => ({
    thing: row.dwBaseId,
    count: row.dwCount,
    price: priceOf(row),
    buy: () => regular.ask('4.19', { dwGoodsID: row.id, nCount: 1 }),
  }));
  const fox = mystic(player).offers.map(({ id: i64Id, row }) => {
    const { goodsInfo, costType, costNum } = GetLB('shenmishop_cp').getDetail(row)!;
    const [[thing, count]] = pairsOf(goodsInfo) as [Pair];
    return {
      thing,
      count,
      price: { id: costType, count: costNum },
      buy: () => regular.ask('4.39', { i64Id }),
    };
  });
  const changing = Object.entries(changingShops(player).all).flatMap(([shoptype, { items }]) =>
    items.map(({ itemid: thing, itempack }, itemindex) => {
      const pack = packOf(itempack)!;
      const { count, price } = waresIn(pack).find(({ item }) => item === thing)!;
      return {
        thing,
        count,
        price: { id: pack.cost1 || pack.cost2, count: price },
        buy: () =>
          regular.ask('2.52', { querytype: BUY, shoptype: Number(shoptype), itemindex, buynum: 1 }),
      };
    }),
  );
  return [...mall, ...fox, ...changing];
}
const BUY = 1;

/** Ingots, copper, and currencies that only shops accept. */
const isMoney = (id: number) =>
  [Resource.INGOTS, Resource.COPPER, 4, 7, 12, 14, 18, 19, 33, 53, 55, 206111].includes(id);
