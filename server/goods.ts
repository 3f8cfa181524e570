/**
 * Costs and rewards in the notation of the tables: "3_100|2001_5" is 100 of resource 3 and 5 of
 * item 2001. All changes are sent to the player.
 */

import { DAWN_SECONDS, Failure } from '#enmu/cmn/Failure';
import { Resource } from '#enmu/item';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { RARE } from '#logic/entity/worth';
import { GetLB } from '#logic/tables/CmnTable';
import { isResource, resourceOf } from '#logic/tables/isResource';
import { beginOf } from '#utils/calendar';
import { type Goods, type Pair, pairsOf, summed } from '#utils/pairs';
import { MINUTE } from '#utils/seconds';
import { role } from './core/accounts';
import { Deed, did } from './deeds';
import { type KindOfGoods, type Player, refuse } from './feature';
import { addItems, countItems, removeItems } from './player/bag';
import { isPaying, showPaid } from './player/paidGoods';
import { type Amount, plain, wealth } from './player/wealth';

/**
 * Gives goods and returns what was really added: duplicates of permanent items are replaced by
 * their value in ingots.
 */
export function give(player: Player, goods: Goods): Pair[] {
  return checked(goods).flatMap((pair) => add(player, pair));
}
function add(player: Player, [id, count]: Pair): Pair[] {
  const kind = kindOf(player, id);
  const worth = kind.worthAgain?.(player, id);
  if (worth !== undefined) return add(player, [Resource.INGOTS, worth * count]);
  const now = kind.worthAgain ? Math.min(1, count) : count;
  kind.add(player, id, now);
  return [[id, now], ...(count > now ? add(player, [id, count - now]) : [])];
}

/** Whether the player owns it permanently, so that a duplicate would be useless. */
export const hasForGood = (player: Player, id: number) =>
  kindOf(player, id).worthAgain?.(player, id) !== undefined;

/** Gives goods and shows them: rare ones in a reward popup, others as icons flying to the purse. */
export function reward(player: Player, goods: Goods) {
  showGot(player, give(player, goods));
}

/** More minutes of hunting than any goods are worth. */
const ANY = 2 ** 32 - 1;

/** Like `reward`, but never with a popup: for refunds and purchases with ingots. */
export function handOver(player: Player, goods: Goods) {
  showGot(player, give(player, goods), ANY);
}

/**
 * Like `reward`, but always with a popup: for surprises such as the contents of a chest, and for
 * what the player has made.
 */
export function unveil(player: Player, goods: Goods) {
  showGot(player, give(player, goods), 0);
}

/** Shows goods given elsewhere. Those worth fewer minutes than `listedFrom` fly to the purse. */
export function showGot(player: Player, goods: Goods, listedFrom = RARE) {
  const all = summed(checked(goods));
  const infos = itemsIn(all);
  if (!infos.length) return;
  if (isPaying(player)) {
    showPaid(player, infos);
    return;
  }
  player.send('28.43', { infos, listedFrom });
}

interface Item {
  itemid: number;
  itemcount: number;
}
/** Goods in the format of messages, with resources replaced by their items. */
export function itemsIn(goods: Goods): Item[] {
  return checked(goods).map(([id, itemcount]) => ({ itemid: itemOf(id), itemcount }));
}

/** Gives the spoils of a fight and returns them in the format of the result screens. */
export function giveSpoils(player: Player, goods: Goods) {
  const oldlevel = role(player).level;
  const oldexp = wealth(player)[Value.VCT_NOWEXP];
  give(player, goods);
  const all = checked(goods);
  const isExperience = ([id]: [number, number]) => amountOf(id) === Value.VCT_NOWEXP;
  const isResource = ([id]: [number, number]) => !!resourceOf(id);
  const list = (pairs: [number, number][]) =>
    pairs.map(([id, itemcount]) => ({ itemid: itemOf(id), itemcount }));
  return {
    items: list(all.filter((pair) => !isResource(pair))),
    res: list(all.filter((pair) => isResource(pair) && !isExperience(pair))),
    expdetail: {
      oldlevel,
      oldexp,
      addexp: all.filter(isExperience).reduce((sum, [, count]) => sum + count, 0),
    },
  };
}

/**
 * Refuses a request in the first seconds of a day. `take` calls it; requests that replace offers
 * for free do so themselves, or the player would never see those of the new day. With many players
 * online, some are told of the day later: their seconds count from then on.
 */
export function needKnownDay({ isAsking, dayTold, world }: Player) {
  const midnight = beginOf(world.today);
  const isEarly = world.isRecent(midnight, MINUTE) && world.isRecent(dayTold, DAWN_SECONDS);
  if (isAsking && (isEarly || world.isRecent(midnight, DAWN_SECONDS))) refuse(Failure.NEW_DAY);
}

/** Takes all goods, or refuses the request with `code` if any are missing. */
export function take(player: Player, goods: Goods, code: number) {
  const all = summed(checked(goods).map(([id, count]) => [itemOf(id), count]));
  if (!has(player, all)) refuse(code);
  if (all.some(([, count]) => count)) needKnownDay(player);
  for (const [id, count] of all) {
    kindOf(player, id).remove?.(player, id, count);
    const spending = spendings[resourceOf(id)?.id ?? 0];
    if (spending && count) did(player, spending, count);
  }
}

/** Deeds to count when resources are spent. */
const spendings: Record<number, number> = {
  [Resource.COPPER]: Deed.COPPER_SPENT,
  [Resource.INGOTS]: Deed.INGOTS_SPENT,
};

/** Like `take`, but the refusal code is the id of the missing item. */
export function takeEach(player: Player, goods: Goods) {
  const [missing = 0] = checked(goods).find((one) => !has(player, [one])) ?? [];
  take(player, goods, missing);
}

export function has(player: Player, goods: Goods): boolean {
  return checked(goods).every(([id, count]) => countOf(player, id) >= count);
}

/** How many the player has of a resource or an item. */
export function countOf(player: Player, id: number): number {
  return kindOf(player, id).count?.(player, id) ?? 0;
}

function kindOf({ world }: Player, id: number): KindOfGoods {
  return resources.includes(id) ? resources : (world.features.keeperOf(id) ?? inBag);
}

const resources: KindOfGoods = {
  includes: (id) => !!amountOf(id),
  add(player, id, count) {
    const amount = amountOf(id)!;
    if (amount === Value.VCT_NOWEXP) gainExperience(player, count);
    else wealth(player)[amount] = (wealth(player)[amount] ?? 0) + count;
  },
  count: (player, id) => wealth(player)[amountOf(id)!] ?? 0,
  remove: (player, id, count) => resources.add(player, id, -count),
};

const inBag: KindOfGoods = {
  includes: () => true,
  add: addItems,
  count: countItems,
  remove: removeItems,
};

/**
 * Counts may come from a client or an empty cell. A negative count would turn taking into giving.
 */
function checked(goods: Goods): Pair[] {
  const pairs = pairsOf(goods);
  const wrong = pairs.find(([, count]) => !Number.isSafeInteger(count) || count < 0);
  if (wrong) throw new Error(`${wrong[1]} of ${wrong[0]}`);
  return pairs;
}

/** Resources are shown as their items. */
function itemOf(id: number): number {
  return (isResource(id) && resourceOf(id)?.item) || id;
}

/** The amount that counts a resource or its item; undefined for all other items. */
function amountOf(id: number): Amount | undefined {
  const row = resourceOf(id);
  if (row?.wealth) return row.wealth as Amount;
  const resource = row?.id ?? id;
  return isResource(resource) ? plain(resource) : undefined;
}

/** Adds experience. Level-ups and their rewards follow automatically. */
export function gainExperience(player: Player, gain: number) {
  const amounts = wealth(player);
  const levelAt = (level: number) => GetLB('jingyan_cp').find(level);
  amounts[Value.VCT_NOWEXP] += gain;
  for (;;) {
    const needed = levelAt(role(player).level)?.lvlUpExp || 0;
    amounts[Value.VCT_MAXEXP] = needed;
    if (!needed || amounts[Value.VCT_NOWEXP] < needed) return;
    amounts[Value.VCT_NOWEXP] -= needed;
    role(player).level++;
    give(player, levelAt(role(player).level)?.upLevRwd ?? '');
    player.world.features.each('levelUp', player);
  }
}
