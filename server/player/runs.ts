/**
 * Per-player state for a round, race, season or event: anything that ends and may come again. When
 * a run is over its state is reset automatically, and rewards the player paid for or reached but
 * didn't claim are mailed to him. The server's README has an example.
 */

import { type Goods, type Pair, pairsOf, summed } from '#utils/pairs';
import { beginOf } from '../calendar';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player } from '../feature';
import { isResident } from '../residents';
import { sendMail, YEAR } from './mail';
import { restoreCreationTimes } from './role';

interface Run<State> {
  /** Name of the run in that mail. Runs without a name never have unclaimed rewards. */
  name?: string;
  /**
   * The fields that identify the current run. When they differ from the stored ones, the stored run
   * is over.
   */
  now(player: Player, state: State): Partial<State>;
  /** Identifying fields for saves from before they were stored. */
  legacyFields?(player: Player): Partial<State>;
  /**
   * Initial state of the next run where it differs from `start`, such as counters that carry over.
   */
  begins?(player: Player, last: State): Partial<State>;
  /**
   * Unclaimed rewards of a finished run that the player paid for or reached. Free daily gifts
   * aren't included.
   */
  unclaimed?(player: Player, last: State): readonly Goods[];
}

/** Maximum number of runs named in a mail. */
const MAX_NAMES = 3;

/** A run that has ended for a player. */
interface End {
  name?: string | undefined;
  unclaimed: readonly Pair[];
  renew(): void;
}
const endings: ((player: Player) => End[])[] = [];

/** The last time the clock was set back by days: from which day, and to which. */
const leap = ofPlayer('clockLeap', { from: 0, to: 0 });

/**
 * Whether the clock was set back less than `days` ago and hasn't caught up. It may be corrected at
 * any moment, so runs of that time are kept meanwhile.
 */
export function isWithinGrace(player: Player, days: number): boolean {
  const { from, to } = leap(player);
  const { today } = player.world;
  return today < from && today < to + days;
}
/** Grace periods in days, in general and for runs with paid content. */
const GRACE = 1;
const PAID_GRACE = 7;

const pairsIn = (unclaimed: readonly Goods[] = []): Pair[] =>
  unclaimed.flatMap((goods): Pair[] => pairsOf(goods)).filter(([, count]) => count > 0);

/** Like `ofPlayer`, for state with one run at a time. */
export function ofRun<State extends object>(
  name: string,
  start: State,
  run: Run<State>,
  tell?: (player: Player, now: State, before?: State) => void,
): (player: Player) => State {
  const own = ofPlayer(name, start, tell);
  // Run before those of `keepsRuns`, whose counters build on this state.
  endings.unshift((player) => {
    if (isWithinGrace(player, GRACE)) return [];
    const kept = own(player);
    const last = run.legacyFields ? { ...kept, ...missing(kept, run.legacyFields(player)) } : kept;
    const now = run.now(player, last);
    if (Object.entries(now).every(([key, value]) => last[key as keyof State] === value)) return [];
    return [
      {
        name: run.name,
        unclaimed: pairsIn(run.unclaimed?.(player, last)),
        // Cloned, so that the player's state never shares objects with the defaults.
        renew: () =>
          Object.assign(
            own(player),
            structuredClone({ ...start, ...run.begins?.(player, last) }),
            now,
          ),
      },
    ];
  });
  return own;
}

const missing = <State extends object>(kept: State, legacyFields: Partial<State>) =>
  Object.fromEntries(Object.entries(legacyFields).filter(([key]) => !kept[key as keyof State]));

interface Runs<Part> {
  name?(id: number): string;
  /** Current runs by id, with their start times. */
  now(player: Player): ReadonlyMap<number, number>;
  begins(player: Player, id: number, last?: Part): Omit<Part, 'began'>;
  /**
   * Removes things that are only useful during a run. Called when one ends, and again before the
   * next begins.
   */
  clears?(player: Player, id: number): void;
  /** Whether the state is kept between runs, because some of it carries over. */
  goesOn?: boolean;
  unclaimed?(player: Player, id: number, last: Part): readonly Goods[];
}

/** For several runs at a time: stores the state of each by id in a record of the feature. */
export function keepsRuns<Part extends { began: number; isPaid?: boolean }>(
  partsOf: (player: Player) => Record<number, Part>,
  runs: Runs<Part>,
) {
  endings.push((player) => {
    const parts = partsOf(player);
    const now = runs.now(player);
    const ids = new Set([...Object.keys(parts).map(Number), ...now.keys()]);
    return [...ids]
      .filter((id) => (parts[id]?.began || undefined) !== now.get(id))
      .filter((id) => !parts[id] || !isWithinGrace(player, parts[id].isPaid ? PAID_GRACE : GRACE))
      .map((id) => ({
        name: runs.name?.(id),
        unclaimed: pairsIn(parts[id] && runs.unclaimed?.(player, id, parts[id])),
        renew() {
          const began = now.get(id);
          runs.clears?.(player, id);
          const own = partsOf(player);
          if (began)
            own[id] = structuredClone({ ...runs.begins(player, id, own[id]), began }) as Part;
          else if (runs.goesOn) own[id]!.began = 0;
          else delete own[id];
        },
      }));
  });
}

function end(player: Player) {
  const { world } = player;
  // Runs are counted from the server's opening, so correct that first.
  restoreCreationTimes(world);
  const { day } = role(player);
  if (world.isFarAhead(beginOf(day))) {
    Object.assign(leap(player), { from: Math.max(leap(player).from, day), to: world.today });
  }
  // Read-only, because this is checked at every request and usually nothing has ended.
  const ended = world.look(() => endings.flatMap((endsOf) => endsOf(player)));
  for (const { renew } of ended) renew();
  const late = ended.filter(({ unclaimed }) => unclaimed.length);
  if (!late.length || isResident(player)) return;
  const names = [...new Set(late.map(({ name }) => `“${name}”`))];
  const ending = names.length > MAX_NAMES ? '等处' : '';
  sendMail(player, {
    title: '忘了领的都在这',
    text: `你在${names.slice(0, MAX_NAMES).join('')}${ending}有东西没领。\n一样不少，都装在信里。`,
    goods: summed(late.flatMap(({ unclaimed }) => unclaimed)),
    days: YEAR,
  });
}

export const feature: Feature = { before: end };
