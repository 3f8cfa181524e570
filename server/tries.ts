/**
 * How often something may be done: a few times for nothing, more for a rising price, and all of it new each day or one
 * back every so often. The feature keeps what was used, so that it is told with the rest, and says the rule where it
 * knows the player:
 *
 *   const tower = ofPlayer('tower', { floor: 0, sweeps: untried }, tell);
 *   const sweeps = (player: Player) =>
 *     triesOf(player, tower(player).sweeps, { free: 1, prices: [20, 30, 40] });
 *
 *   sweeps(player).use(NO_TRIES);
 *   newDay: (player) => sweeps(player).renew(),
 */

import { Resource } from '#enmu/item';
import { type Player, refuse } from './feature';
import { take } from './goods';

/** What a feature keeps: plain data. */
export interface Tried {
  used: number;
  /** Bought since the last midnight. */
  bought: number;
  /** Since when the next one is on its way back, in seconds since 1970. */
  since: number;
}
export const untried: Tried = { used: 0, bought: 0, since: 0 };

interface Rule {
  free: number;
  /** What those cost that are bought on one day, one after the other; the last price holds for all further ones. */
  prices?: readonly number[];
  /** What they are paid with, if not ingots. */
  coin?: number;
  /** How many may be bought a day, if not as many as there are prices. */
  most?: number;
  /** After so many seconds one that was used comes back; without it all do at midnight. */
  back?: number;
}

/** Why nothing is bought. */
interface Refusals {
  none: number;
  poor: number;
}

export function triesOf(player: Player, tried: Tried, rule: Rule): Tries {
  // What was kept before a feature had tries lacks them.
  Object.assign(tried, { ...untried, ...tried });
  const tries = new Tries(player, tried, rule);
  tries.comeBack();
  return tries;
}

class Tries {
  constructor(
    private readonly player: Player,
    private readonly tried: Tried,
    private readonly rule: Rule,
  ) {}

  get left(): number {
    const { used, bought } = this.tried;
    return Math.max(0, this.rule.free + bought - used);
  }

  /** How many can still be bought today. */
  get forSale(): number {
    const { prices = [], most = prices.length } = this.rule;
    return Math.max(0, most - this.tried.bought);
  }

  /** What so many more cost. */
  priceOf(count: number): number {
    const { prices = [] } = this.rule;
    const { bought } = this.tried;
    const each = Array.from({ length: count }, (_, i) => prices[bought + i] ?? prices.at(-1) ?? 0);
    return each.reduce((sum, price) => sum + price, 0);
  }

  /** Refuses the request with this code when fewer are left. */
  need(none: number, times = 1) {
    if (!isCount(times) || times > this.left) refuse(none);
  }
  /** For what was asked for before and only counts now, such as a victory. */
  count(times = 1) {
    if (this.tried.used <= this.tried.bought) this.tried.since = this.player.world.now;
    this.tried.used += times;
  }
  use(none: number, times = 1) {
    this.need(none, times);
    this.count(times);
  }

  buy({ none, poor }: Refusals, count = 1) {
    if (!isCount(count) || count > this.forSale) refuse(none);
    const { coin = Resource.INGOTS } = this.rule;
    take(this.player, [[coin, this.priceOf(count)]], poor);
    this.tried.bought += count;
  }

  /** Uses those that are left, and buys what is missing: so sweeps do it. */
  useOrBuy(refusals: Refusals, times = 1) {
    if (!isCount(times)) refuse(refusals.none);
    const missing = times - this.left;
    if (missing > 0) this.buy(refusals, missing);
    this.use(refusals.none, times);
  }

  /** For `newDay`. What was bought and not used is gone, unless tries come back one by one. */
  renew() {
    const { used, bought } = this.tried;
    this.tried.used = this.rule.back ? used - bought : 0;
    this.tried.bought = 0;
  }

  /**
   * Gives back what is due by now. Whoever asks for tries has had that done; a mode whose player watches the clock does
   * it in `tick`, for all who are online.
   */
  comeBack() {
    const { back } = this.rule;
    const { used, bought, since } = this.tried;
    const missing = used - bought;
    if (!back || missing <= 0) return;
    const due = Math.min(missing, Math.floor((this.player.world.now - since) / back));
    if (due <= 0) return;
    this.tried.used -= due;
    this.tried.since += due * back;
  }
}

/** Clients can ask for any number. */
const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;
