/**
 * Costs and rewards as tables write them: "3_100|2001_5" is 100 of the resource 3 and 5 of the item 2001. The player
 * hears of whatever comes and goes.
 */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { GetLB } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import { role } from './core/accounts';
import { type Player, refuse } from './feature';
import { addItems, countItems, removeItems } from './features/bag';
import { type Amount, wealth } from './features/wealth';

/** A table's text or what its fields make of it, a message's list, or pairs of an id and a count. */
export type Goods =
  | string
  | readonly (
      | { readonly dwBaseId: number; readonly dwCount: number }
      | { readonly itemid: number; readonly itemcount: number }
      | { readonly type: number; readonly value: number }
      | readonly number[]
    )[];

const LAST_RESOURCE = 100;

export function give(player: Player, goods: Goods) {
  for (const [id, count] of pairsOf(goods)) {
    const amount = amountOf(id);
    if (amount === Value.VCT_NOWEXP) gainExperience(player, count);
    else if (amount) wealth(player)[amount] += count;
    else addItems(player, id, count);
  }
}

/** The same, with a popup that shows it all. */
export function reward(player: Player, goods: Goods) {
  give(player, goods);
  const infos = pairsOf(goods).map(([id, itemcount]) => ({ itemid: itemOf(id), itemcount }));
  player.send('28.43', { infos });
}

/** Refuses the request with this code if the player hasn't got all of them. */
export function take(player: Player, goods: Goods, code: number) {
  for (const [id, count] of pairsOf(goods)) {
    if (!has(player, [[id, count]])) refuse(code);
    const amount = amountOf(id);
    if (amount) wealth(player)[amount] -= count;
    else removeItems(player, id, count);
  }
}

export function has(player: Player, goods: Goods): boolean {
  return pairsOf(goods).every(([id, count]) => {
    const amount = amountOf(id);
    return (amount ? wealth(player)[amount] : countItems(player, id)) >= count;
  });
}

function pairsOf(goods: Goods): [id: number, count: number][] {
  const list = typeof goods === 'string' ? IntPair.parseToArray(goods) : goods;
  return list.map((one) => {
    let [id, count] = [0, 0];
    if ('dwBaseId' in one) [id, count] = [one.dwBaseId, one.dwCount];
    else if ('itemid' in one) [id, count] = [one.itemid, one.itemcount];
    else if ('type' in one) [id, count] = [one.type, one.value];
    else [id = 0, count = Number.NaN] = one;
    // A count that a client has made up, or an empty cell.
    if (!Number.isSafeInteger(count) || count < 0) throw new Error(`${count} of ${id}`);
    return [id, count];
  });
}

/** Resources are shown as the items that stand for them. */
function itemOf(id: number): number {
  return (id <= LAST_RESOURCE && resourceOf(id)?.item) || id;
}

/** The row of a resource, or of the one that an item stands for. */
function resourceOf(id: number) {
  const field = id <= LAST_RESOURCE ? { id } : { item: id };
  return GetLB('ziyuanmeiju_cp').getDetail(0, field, true).list[0];
}

/** The amount in which a resource, or the item that stands for one, is counted; nothing for all other items. */
function amountOf(id: number): Amount | undefined {
  const amount = resourceOf(id)?.wealth || undefined;
  if (!amount && id <= LAST_RESOURCE) throw new Error(`resource ${id} is counted in no amount`);
  return amount as Amount | undefined;
}

/** Levels follow by themselves, and bring their rewards. */
export function gainExperience(player: Player, gain: number) {
  const amounts = wealth(player);
  const levelAt = (level: number) => GetLB('jingyan_cp').getDetail(level, null, false, false);
  amounts[Value.VCT_NOWEXP] += gain;
  for (;;) {
    const needed = levelAt(role(player).level)?.lvlUpExp || 0;
    amounts[Value.VCT_MAXEXP] = needed;
    if (!needed || amounts[Value.VCT_NOWEXP] < needed) return;
    amounts[Value.VCT_NOWEXP] -= needed;
    role(player).level++;
    give(player, levelAt(role(player).level)?.upLevRwd ?? '');
    player.world.features.levelUp(player);
  }
}
