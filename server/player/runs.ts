/**
 * What is kept of each player for a round, race, season or event: of whatever ends and may come again. When it is over the
 * state is emptied by itself, and what he has paid for or reached in it and not fetched comes by letter, or awaits him when
 * he was away. The server's README shows one.
 */

import { type Goods, type Pair, pairsOf, summed } from '#utils/pairs';
import { beginOf } from '../calendar';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player } from '../feature';
import { isResident } from '../residents';
import { sendMail, YEAR } from './mail';
import { comeRight } from './role';

interface Run<State> {
  /** As the letter calls it; without one nothing is ever left. */
  name?: string;
  /** What of the state says to which run it belongs. As soon as that is something else, this one is over. */
  now(player: Player, state: State): Partial<State>;
  /** What stands there for those who were kept before it was noted to which run their state belongs. */
  unnoted?(player: Player): Partial<State>;
  /** With what the next one begins, where `start` isn't right: what is counted from now on, or stays from run to run. */
  begins?(player: Player, last: State): Partial<State>;
  /** Of a run that is over: what he has paid for or reached, and not fetched. Free gifts of a day aren't. */
  left?(player: Player, last: State): readonly Goods[];
}

/** A letter names so many. */
const NAMED = 3;

/** What has ended for a player. */
interface End {
  name?: string | undefined;
  left: readonly Pair[];
  renew(): void;
}
const endings: ((player: Player) => End[])[] = [];

/** When the clock was last put back by days: from which day, and to which. */
const leap = ofPlayer('clockLeap', { from: 0, to: 0 });

/**
 * Whether the clock was put back less than so many days ago, and hasn't come to where it was. It may have been right before
 * that and be so again in a moment, so what was bought and reached since then goes on.
 */
export function mayComeRight(player: Player, days: number): boolean {
  const { from, to } = leap(player);
  const { today } = player.world;
  return today < from && today < to + days;
}
/** For so many days nothing ends then, and for so many nothing that was paid for. */
const SHORT = 1;
const LONG = 7;

const pairsIn = (left: readonly Goods[] = []): Pair[] =>
  left.flatMap((goods): Pair[] => pairsOf(goods)).filter(([, count]) => count > 0);

/** Like `ofPlayer`, for something of which one run goes on at a time. */
export function ofRun<State extends object>(
  name: string,
  start: State,
  run: Run<State>,
  tell?: (player: Player, now: State, before?: State) => void,
): (player: Player) => State {
  const own = ofPlayer(name, start, tell);
  // Parts of activities count what stands in these, so they begin after them.
  endings.unshift((player) => {
    if (mayComeRight(player, SHORT)) return [];
    const kept = own(player);
    const last = run.unnoted ? { ...kept, ...missing(kept, run.unnoted(player)) } : kept;
    const now = run.now(player, last);
    if (Object.entries(now).every(([key, value]) => last[key as keyof State] === value)) return [];
    return [
      {
        name: run.name,
        left: pairsIn(run.left?.(player, last)),
        // Copied, or what he does would change with what the next one begins.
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

const missing = <State extends object>(kept: State, unnoted: Partial<State>) =>
  Object.fromEntries(Object.entries(unnoted).filter(([key]) => !kept[key as keyof State]));

interface Runs<Part> {
  name?(id: number): string;
  /** Those that go on, by their numbers, and when they began. */
  now(player: Player): ReadonlyMap<number, number>;
  begins(player: Player, id: number, last?: Part): Omit<Part, 'began'>;
  /** Takes away what only a run has a use for: when one is over, and again before the next begins. */
  clears?(player: Player, id: number): void;
  /** Some of a part goes on in the next run, so it is kept while none runs. */
  goesOn?: boolean;
  left?(player: Player, id: number, last: Part): readonly Goods[];
}

/** For several that go on at the same time: keeps a part for each in a record of the feature's. */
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
      .filter((id) => !parts[id] || !mayComeRight(player, parts[id].isPaid ? LONG : SHORT))
      .map((id) => ({
        name: runs.name?.(id),
        left: pairsIn(parts[id] && runs.left?.(player, id, parts[id])),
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
  // Runs are counted from the server's first day.
  comeRight(world);
  const { day } = role(player);
  if (world.isFarAhead(beginOf(day))) {
    Object.assign(leap(player), { from: Math.max(leap(player).from, day), to: world.today });
  }
  // What has ended is asked for at every request, and mostly nothing has ended.
  const ended = world.look(() => endings.flatMap((endsOf) => endsOf(player)));
  for (const { renew } of ended) renew();
  const late = ended.filter(({ left }) => left.length);
  if (!late.length || isResident(player)) return;
  const names = [...new Set(late.map(({ name }) => `“${name}”`))];
  const more = names.length > NAMED ? '等处' : '';
  sendMail(player, {
    title: '忘了领的都在这',
    text: `你在${names.slice(0, NAMED).join('')}${more}有东西没领。\n一样不少，都装在信里。`,
    goods: summed(late.flatMap(({ left }) => left)),
    days: YEAR,
  });
}

export const feature: Feature = { before: end };
