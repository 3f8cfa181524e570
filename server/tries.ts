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
import {
  comeBack,
  priceOfTries,
  type Tried,
  type TryRule,
  triesForSale,
  triesLeft,
} from '#logic/entity/tries';
import { type Player, refuse } from './feature';
import { take } from './goods';

export type { Tried };
/** What a feature keeps at first. */
export const untried: Tried = { used: 0, bought: 0, since: 0, kept: 0 };

/** Why nothing is bought. */
interface Refusals {
  none: number;
  poor: number;
}

/** Gives back what is due by now, too: a mode whose player watches the clock asks for them in `tick`. */
export function triesOf(player: Player, tried: Tried, rule: TryRule): Tries {
  // What was kept before a feature had tries lacks them.
  Object.assign(tried, comeBack({ ...untried, ...tried }, rule, player.world.now));
  return new Tries(player, tried, rule);
}

class Tries {
  constructor(
    private readonly player: Player,
    private readonly tried: Tried,
    private readonly rule: TryRule,
  ) {}

  get left(): number {
    return triesLeft(this.tried, this.rule);
  }
  /** How many can still be bought today. */
  get forSale(): number {
    return triesForSale(this.tried, this.rule);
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
    take(this.player, [[coin, priceOfTries(this.tried, this.rule, count)]], poor);
    this.tried.bought += count;
  }

  /** Uses those that are left, and buys what is missing: so sweeps do it. */
  useOrBuy(refusals: Refusals, times = 1) {
    if (!isCount(times)) refuse(refusals.none);
    const missing = times - this.left;
    if (missing > 0) this.buy(refusals, missing);
    this.use(refusals.none, times);
  }

  /** For `newDay`. What was bought stays until it is used; free ones are used first. */
  renew() {
    const { free, back } = this.rule;
    const { used, bought, kept = 0 } = this.tried;
    this.tried.bought = 0;
    if (back) {
      this.tried.used = used - bought;
      return;
    }
    const usedOfThem = Math.max(0, used + kept - free);
    this.tried.kept = Math.max(0, bought + kept - usedOfThem);
    this.tried.used = 0 - this.tried.kept;
  }
}

/** Clients can ask for any number. */
const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;
