/**
 * Costs and rewards as tables write them: "3_100|2001_5" is 100 of the resource 3 and 5 of the item 2001. The player
 * hears of whatever comes and goes.
 */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { GetLB } from '#logic/tables/CmnTable';
import type { Item } from '#logic/tables/game';
import { IdCount } from '#logic/tables/IdCount';
import { role } from './core/accounts';
import { type Player, refuse } from './feature';
import { addItems, countItems, removeItems } from './features/bag';
import { type Amount, wealth } from './features/wealth';

/** A table's text or what its fields make of it, or pairs of an id and a count. */
export type Goods = string | readonly (IdCount | Item | readonly [id: number, count: number])[];

const LAST_RESOURCE = 100;

export function give(player: Player, goods: Goods) {
  for (const [id, count] of pairsOf(goods)) {
    const amount = amountOf(id);
    if (amount === Value.VCT_NOWEXP) gainExperience(player, count);
    else if (amount) wealth(player)[amount] += count;
    else addItems(player, id, count);
  }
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

function pairsOf(goods: Goods): (readonly [id: number, count: number])[] {
  const list = typeof goods === 'string' ? IdCount.parseToArray(goods) : goods;
  return list.map((one) => {
    if (one instanceof IdCount) return [one.id, one.cnt];
    return 'dwBaseId' in one ? [one.dwBaseId, one.dwCount] : one;
  });
}

/** The amount in which a resource, or the item that stands for one, is counted; nothing for all other items. */
function amountOf(id: number): Amount | undefined {
  const isResource = id <= LAST_RESOURCE;
  const field = isResource ? { id } : { item: id };
  const [resource] = GetLB('ziyuanmeiju_cp').getDetail(0, field, true).list;
  if (isResource && !resource?.wealth) throw new Error(`resource ${id} is counted in no amount`);
  return (resource?.wealth || undefined) as Amount | undefined;
}

/** Levels follow by themselves, and bring their rewards. */
export function gainExperience(player: Player, gain: number) {
  const amounts = wealth(player);
  const levelAt = (level: number) => GetLB('jingyan_cp').getDetail(level, null, false, false);
  amounts[Value.VCT_NOWEXP] += gain;
  for (;;) {
    const needed = levelAt(role(player).level)?.lvlUpExp ?? 0;
    amounts[Value.VCT_MAXEXP] = needed;
    if (!needed || amounts[Value.VCT_NOWEXP] < needed) return;
    amounts[Value.VCT_NOWEXP] -= needed;
    role(player).level++;
    give(player, levelAt(role(player).level)?.upLevRwd ?? '');
  }
}
