/**
 * Records the daily income from each source in minutes of hunting (m), for comparison with the
 * plan.
 */

import { nameOf, worthOf } from '#logic/entity/worth';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../../server/core/accounts';
import type { KindOfGoods, Player } from '../../server/feature';
import { addItems, countItems, removeItems } from '../../server/player/bag';
import { heroes } from '../../server/player/heroes';
import { PLAIN } from '../../server/player/wealth';

/**
 * Wraps the world's hooks for items and amounts, and collects what one request changes for the
 * player. The caller then settles each request: `keep` prices the changes and books them to the
 * source set by `as`, and `drop` forgets them. Accounts are grouped by week since the ledger was
 * created, then by full source name. The report methods only read them, and divide the totals by
 * the days played in that week.
 */
const WEEK = 7;
/** Separator between a source and its part. */
const PART = ': ';
/** Number of items listed per source, and of sources per item. */
const MOST = 4;
const SOURCES = 16;

const sumOf = (all: readonly number[]) => all.reduce((sum, one) => sum + one, 0);

/**
 * Everything here is worth in m, not pieces. `came` and `went` both grow upwards, while `things`
 * holds the net worth, which is negative for items he mostly spends.
 */
interface Account {
  came: number;
  went: number;
  /** Amounts by item id. */
  things: Map<number, number>;
}

export class Ledger {
  /** The current source. */
  private source = '';
  /**
   * The index is the week since `begin`, and the keys are full names such as `guild: boss`.
   */
  private readonly weeks: Map<string, Account>[] = [];
  /** Changes of the current request, counted once it succeeds. */
  private changes: [id: number, count: number][] = [];
  /**
   * Heroes with ids up to this one are already counted, so those he owns at the start are no
   * income.
   */
  private lastHero = 0;
  private readonly begin: number;

  constructor(private readonly player: Player) {
    this.begin = player.world.today;
    this.lastHero = heroes(player).lastId;
    this.watch();
  }

  /** Intercepts all changes of items and amounts. */
  private watch() {
    const { features } = this.player.world;
    // The originals are bound before they are replaced, so the wrappers can call them without
    // calling themselves.
    const keeperOf = features.keeperOf.bind(features);
    const amountChanged = features.amountChanged.bind(features);
    const changed = (who: Player, id: number, count: number) => {
      // The hooks serve every player in the world, but only his changes belong here.
      if (who === this.player) this.changes.push([id, count]);
    };
    features.keeperOf = (item) => {
      // Items without a keeper of their own fall back to the bag, so they are recorded too.
      const keeper = keeperOf(item) ?? inBag;
      return {
        ...keeper,
        add(who, id, count) {
          changed(who, id, count);
          keeper.add(who, id, count);
        },
        remove(who, id, count) {
          changed(who, id, -count);
          keeper.remove?.(who, id, count);
        },
      };
    };
    features.amountChanged = (who, amount, now, before) => {
      // The difference carries the sign: from 100 to 70 is recorded as -30.
      changed(who, resourceFor(amount), now - before);
      amountChanged(who, amount, now, before);
    };
  }

  /** Attributes all changes during `act` to a source. Sources can be nested. */
  as<Result>(source: string, act: () => Result): Result {
    const before = this.source;
    // Within `guild`, the source `boss` becomes `guild: boss`. The `finally` below restores the
    // outer source even if `act` throws.
    this.source = before ? `${before}${PART}${source}` : source;
    try {
      return act();
    } finally {
      this.source = before;
    }
  }

  /** Discards the changes of a refused request. */
  drop() {
    this.changes = [];
  }

  /** Counts the changes of a successful request. */
  keep() {
    const { player } = this;
    const { all, lastId } = heroes(player);
    // New heroes are recognised by their ids, not through the hooks. After 40, the ids 41 and 42
    // count as one piece each.
    const isNew = ({ cardonlyid }: (typeof all)[number]) => cardonlyid > this.lastHero;
    // `splice(0)` also empties the list, so nothing is counted again with the next request.
    const changes = [
      ...this.changes.splice(0),
      ...all.filter(isNew).map(({ cardid }) => [cardid, 1] as const),
    ];
    this.lastHero = lastId;
    if (!changes.length) return;
    const account = this.accountOf(this.source);
    for (const [id, count] of changes) {
      // Priced at his level at this moment. Three pieces spent at 2 m each give -6, which adds 6
      // to `went` and takes 6 from the item's entry.
      const m = worthOf(id, role(player).level) * count;
      if (m > 0) account.came += m;
      else account.went -= m;
      account.things.set(id, (account.things.get(id) ?? 0) + m);
    }
  }

  private accountOf(source: string): Account {
    // Days 0 to 6 after the beginning are week 0, and day 7 opens week 1.
    const week = Math.floor((this.player.world.today - this.begin) / WEEK);
    this.weeks[week] ??= new Map();
    const accounts = this.weeks[week];
    const account = accounts.get(source) ?? { came: 0, went: 0, things: new Map() };
    accounts.set(source, account);
    return account;
  }

  /** A line per source: plan, weekly income and cost, and the most valuable items. */
  report(plans: ReadonlyMap<string, number>): string[] {
    const all = this.weeks.flatMap((week) => [...week.keys()]);
    // Gives each main source a line of its own, even if only its parts have bookings. Sorting puts
    // it before them.
    const wholes = all.map((source) => source.split(PART)[0]!);
    return [...new Set([...wholes, ...all])].sort().map((source) => {
      // The greedy pattern cuts up to the last separator, so `guild: boss` is shown as an indented
      // `boss`.
      const name = source.replace(/.*: /, '    ').padEnd(24);
      const plan = `${plans.get(source) ?? ''}`.padStart(5);
      const weeks = this.weeks.map((_, at) => this.dayOf(at, source).padStart(10));
      return [name, plan, ...weeks, ` ${this.mostOf(source)}`].join(' ');
    });
  }

  /** Daily income of an item by week. */
  income(id: number): number[] {
    return this.weeks.map((week, i) => {
      // A source that used up more than it brought counts as 0, so spending in one place doesn't
      // reduce the income from another.
      const all = [...week.values()].map(({ things }) => Math.max(0, things.get(id) ?? 0));
      // Turns worth back into pieces at today's price: 600 m at 2 m each over six days are 50 a
      // day. If the price has changed since booking, the number is only approximate.
      return Math.round(sumOf(all) / worthOf(id, role(this.player).level) / this.daysOf(i));
    });
  }

  /** The main sources of an item by week. */
  sourcesOf(id: number): string[] {
    const price = worthOf(id, role(this.player).level);
    const all = this.weeks.flatMap((week) => [...week.keys()]);
    return [...new Set(all)]
      .map((source) => ({
        source,
        counts: this.weeks.map((week, i) => {
          // Net of what the source consumed. Sources without a positive week are filtered out
          // below.
          const m = week.get(source)?.things.get(id) ?? 0;
          return Math.round(m / price / this.daysOf(i));
        }),
      }))
      .filter(({ counts }) => counts.some((count) => count > 0))
      .sort((one, other) => sumOf(other.counts) - sumOf(one.counts))
      .slice(0, SOURCES)
      .map(({ source, counts }) => `${source} ${counts.join('/')}`);
  }

  private daysOf(week: number): number {
    // Past weeks have 7 days, and the current one counts up to today: nine days after the
    // beginning, week 1 has 9 + 1 - 7 = 3.
    return Math.min(WEEK, this.player.world.today - this.begin + 1 - WEEK * week);
  }

  private accountsOf(week: number, source: string): Account[] {
    // Includes nested parts. The separator in the prefix keeps `guild war` out of `guild`.
    return [...this.weeks[week]!].flatMap(([name, account]) =>
      name === source || name.startsWith(source + PART) ? account : [],
    );
  }

  private dayOf(week: number, source: string): string {
    const days = this.daysOf(week);
    const accounts = this.accountsOf(week, source);
    const came = accounts.reduce((sum, one) => sum + one.came, 0);
    const went = accounts.reduce((sum, one) => sum + one.went, 0);
    // Income, a dash, then cost: 700 and 350 in a full week give `100-50`.
    return `${Math.round(came / days)}-${Math.round(went / days)}`;
  }

  private mostOf(source: string): string {
    // Looks at the latest week only.
    const accounts = this.accountsOf(this.weeks.length - 1, source);
    return accounts
      .flatMap(({ things }) => [...things])
      .filter(([, m]) => m > 0)
      .sort(([, one], [, other]) => other - one)
      .slice(0, MOST)
      .map(([id]) => nameOf(id))
      .join(' ');
  }
}

const inBag: KindOfGoods = {
  includes: () => true,
  add: addItems,
  count: countItems,
  remove: removeItems,
};
/** Amounts of passes are stored under plain resource ids. */
function resourceFor(amount: number): number {
  // Below `PLAIN`, the table row with this `wealth` gives the resource id, or 0 if there is none.
  // From `PLAIN` on, the id is the rest after subtracting it, but 0 if that resource has a
  // `wealth` of its own.
  const [row] = GetLB('ziyuanmeiju_cp').where({ wealth: amount });
  if (amount < PLAIN) return row?.id ?? 0;
  const id = amount - PLAIN;
  return GetLB('ziyuanmeiju_cp').find(id)?.wealth ? 0 : id;
}
