/**
 * Limited attempts: some are free, more can be bought at rising prices, and they renew daily or one
 * by one over time. The feature stores the state in its record and defines the rule per player:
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
/** The initial state. */
export const untried: Tried = { used: 0, bought: 0, since: 0, kept: 0 };

/** Error codes for refused purchases. */
interface Refusals {
  none: number;
  poor: number;
}

/** Also restores attempts that are due by now. Modes that show a countdown call this in `tick`. */
export function triesOf(player: Player, tried: Tried, rule: TryRule): Tries {
  // Records stored before the feature had attempts lack these fields.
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

  /** Refuses the request if fewer are left. */
  need(none: number, times = 1) {
    if (!isCount(times) || times > this.left) refuse(none);
  }
  /** Counts attempts that were checked earlier, such as a fight that only counts when won. */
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

  /** Uses the remaining attempts and buys the missing ones, as sweeps do. */
  useOrBuy(refusals: Refusals, times = 1) {
    if (!isCount(times)) refuse(refusals.none);
    const missing = times - this.left;
    if (missing > 0) this.buy(refusals, missing);
    this.use(refusals.none, times);
  }

  /** For `newDay`. Bought attempts stay until used; free ones are used first. */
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

/** The number comes from the client and may be anything. */
const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;
