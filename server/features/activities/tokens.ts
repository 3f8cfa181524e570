/** Event tokens. Leftovers are exchanged for goods when their event ends. */

import { type Activity, rewardsOf } from '#logic/entity/activities';
import { worthOfAll } from '#logic/entity/worth';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { multiplied, type Pair, pairsOf } from '#utils/pairs';
import { role } from '../../core/accounts';
import type { Player } from '../../feature';
import { countOf, take } from '../../goods';
import { countItems, removeItems, vault } from '../../player/bag';
import { allRewards, type RewardProgress } from './progress';
import { ruleOf, termsFor } from './rules';

/** Spends tokens on an event's goods, best value per token first. */
function exchanged(
  player: Player,
  all: readonly RewardProgress[],
  purse: Map<number, number>,
): Pair[] {
  const { level } = role(player);
  const offers = all.flatMap(({ terms: { price }, reward, limit, had, isReached }) =>
    price && purse.has(price.id) && isReached
      ? [{ price, reward, left: limit - had, worth: worthOfAll(reward.rwd0, level) / price.count }]
      : [],
  );
  offers.sort((one, other) => other.worth - one.worth || one.price.count - other.price.count);
  return offers.flatMap(({ price, reward, left }) => {
    const coins = purse.get(price.id)!;
    const times = Math.min(left, Math.floor(coins / price.count));
    purse.set(price.id, coins - times * price.count);
    return times ? pairsOf(multiplied(reward.rwd0, times)) : [];
  });
}
/** Exchanges what the player has left of an activity's tokens when it ends. */
export function exchangedAt(player: Player, mainID: number, tokens?: readonly number[]): Pair[] {
  const activity = GetLB('hdmain_cp_utf8').getDetail(mainID)!;
  const all = allRewards(player, { activity, day: activity.stayTime });
  return exchanged(player, all, purse(player, tokens ?? ruleOf(activity).tokens));
}
/** Exchanges tokens that were bought after their event had ended. */
export function exchangedLate(player: Player, goods: readonly Pair[]): Pair[] {
  const all = CmnTable.GetLBList('hdmain_cp_utf8');
  return goods.flatMap(([id, count]): Pair[] => {
    const takes = (one: RewardProgress) => one.terms.price?.id === id;
    const offers = all
      .filter((activity) => ruleOf(activity).tokens?.includes(id))
      .map((activity) => allRewards(player, { activity, day: activity.stayTime }))
      .find((its) => its.some(takes));
    return offers ? exchanged(player, offers, new Map([[id, count]])) : [[id, count]];
  });
}
/** What the player has spent in the current run of an activity, in its own token. */
export function spentIn(player: Player, mainID: number, token: number): number {
  const activity = GetLB('hdmain_cp_utf8').getDetail(mainID)!;
  return allRewards(player, { activity, day: activity.stayTime }).reduce(
    (sum, { terms: { price }, had }) => sum + (price?.id === token ? had * price.count : 0),
    0,
  );
}
const purse = (player: Player, tokens: readonly number[] = []) =>
  new Map(tokens.map((id) => [id, countOf(player, id) + countItems(player, id, vault)]));

/**
 * Removes an activity's tokens. If its rule lists those of several events, only the ones that this
 * activity accepts are removed, or all if it has no prices.
 */
export function dropTokens(player: Player, activity: Activity) {
  const prices = rewardsOf(activity.mainID).flatMap(
    (one) => termsFor(activity, one).price?.id ?? [],
  );
  const isIts = (id: number) => !prices.length || prices.includes(id);
  const left = (ruleOf(activity).tokens ?? []).filter(isIts);
  for (const id of left) {
    take(player, [[id, countOf(player, id)]], 0);
    removeItems(player, id, countItems(player, id, vault), vault);
  }
}
