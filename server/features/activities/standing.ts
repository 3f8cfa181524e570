/** The player's progress in all running activities, and the messages that report it. */

import { type Activity, type Reward, rewardsOf } from '#logic/entity/activities';
import type { Terms } from '#logic/entity/activityTerms';
import { isWorthAVisit, worthOfAll } from '#logic/entity/worth';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, stQueryDetailOAInfo_RET } from '#netData';
import { type Goods, multiplied, type Pair, pairsOf } from '#utils/pairs';
import { role } from '../../core/accounts';
import { towards } from '../../deeds';
import { ofPlayer, type Player } from '../../feature';
import { countOf, take } from '../../goods';
import { countItems, removeItems, vault } from '../../player/bag';
import { server } from '../../player/role';
import { keepsRuns } from '../../player/runs';
import { ruleOf, termsFor, totalsOf } from './rules';
import { type Run, runs } from './timetable';

interface Part {
  /** Start of the run that this belongs to. */
  began: number;
  /** Number of claims of each reward. */
  had: Record<number, number>;
  /** Totals at the start of the run, by reward. */
  since: Record<number, number>;
}

export const own = ofPlayer(
  'activities',
  {
    /** The day and the server's opening time for which this state is valid. */
    day: 0,
    opened: 0,
    parts: {} as Record<number, Part>,
    /** Number of purchases of each pack. */
    packs: {} as Record<number, number>,
  },
  (player, now, before) => {
    const isNew = before?.day !== now.day || before.opened !== now.opened;
    if (isNew) tellAll(player);
    if (!before) return;
    // It also reports whether the gold touch gives more.
    if (isNew) player.resend('2.12');
    for (const [id, times] of Object.entries(now.packs)) {
      if (times !== before.packs[Number(id)])
        player.send('28.15', { packinfo: packInfo([id, times]) });
    }
  },
);

keepsRuns<Part>((player) => own(player).parts, {
  /** Days of the climb share its name. */
  name(id) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    return GetLB('hdmain_cp_utf8').find(activity?.hook ?? 0)?.name ?? activity?.name ?? '';
  },
  now: ({ world }) => new Map(runs(world).map(({ activity, begin }) => [activity.mainID, begin])),
  begins(player, id) {
    const activity = GetLB('hdmain_cp_utf8').getDetail(id)!;
    const { packs } = own(player);
    for (const pack of GetLB('rmbgifts_cp').where({ mainID: id })) delete packs[pack.id];
    return { had: {}, since: totalsOf(player, activity) };
  },
  clears(player, id) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    // On their first day, players keep the tokens they start with.
    if (activity && own(player).day) dropTokens(player, activity);
  },
  /** Rewards without a goal are gifts for visiting, which expire. */
  unclaimed(player, id) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    if (!activity || activity.reset || activity.openLev > role(player).level) return [];
    const { waits, brings } = ruleOf(activity);
    // Features that handle rewards themselves also mail the unclaimed ones.
    if (waits || brings) return [];
    const all = standings(player, { activity, day: activity.stayTime });
    const reached = all.filter((one) => isGift(one) && !!one.terms.goal);
    return [
      ...reached.map(({ reward, limit, had }) => multiplied(reward.rwd0, limit - had)),
      exchanged(player, all, purse(player, ruleOf(activity).tokens)),
    ];
  },
});

/** Resets activities and packs that restart daily. */
export function resetDaily(player: Player) {
  const { world } = player;
  const state = own(player);
  const isNewDay = state.day !== world.today;
  Object.assign(state, { day: world.today, opened: server(world).opened });
  if (!isNewDay) return;
  for (const { activity } of runs(world)) {
    const part = state.parts[activity.mainID];
    if (part && activity.reset) Object.assign(part, { had: {}, since: totalsOf(player, activity) });
  }
  for (const id of Object.keys(state.packs).map(Number)) {
    if (GetLB('rmbgifts_cp').find(id)?.reset ?? true) delete state.packs[id];
  }
}

/**
 * After an update a reward may count something else. If less of it was done than its run began
 * with, it counts from now on.
 */
export function correctStarts(player: Player) {
  for (const { activity } of runs(player.world)) {
    const part = own(player).parts[activity.mainID];
    if (!part) continue;
    for (const [id, total] of Object.entries(totalsOf(player, activity))) {
      const reward = Number(id);
      if (part.since[reward]! > total) part.since[reward] = total;
    }
  }
}

/** Spends leftover tokens on an event's goods when it ends, best value per token first. */
function exchanged(player: Player, all: readonly Standing[], purse: Map<number, number>): Pair[] {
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
/** Does the same for tokens that another feature removes when an activity ends. */
export function exchangedAt(player: Player, mainID: number, token: number): Pair[] {
  const activity = GetLB('hdmain_cp_utf8').getDetail(mainID)!;
  const all = standings(player, { activity, day: activity.stayTime });
  return exchanged(player, all, purse(player, [token]));
}
/** Exchanges tokens that were bought after their event had ended. */
export function exchangedLate(player: Player, goods: readonly Pair[]): Pair[] {
  const all = CmnTable.GetLBList('hdmain_cp_utf8');
  return goods.flatMap(([id, count]): Pair[] => {
    const takes = (one: Standing) => one.terms.price?.id === id;
    const offers = all
      .filter((activity) => ruleOf(activity).tokens?.includes(id))
      .map((activity) => standings(player, { activity, day: activity.stayTime }))
      .find((its) => its.some(takes));
    return offers ? exchanged(player, offers, new Map([[id, count]])) : [[id, count]];
  });
}
/** What the player has spent in the current run of an activity, in its own token. */
export function spentIn(player: Player, mainID: number, token: number): number {
  const activity = GetLB('hdmain_cp_utf8').getDetail(mainID)!;
  return standings(player, { activity, day: activity.stayTime }).reduce(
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
function dropTokens(player: Player, activity: Activity) {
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

type Moment = Pick<Run, 'activity' | 'day'>;

export interface Standing {
  reward: Reward;
  terms: Terms;
  /** Progress towards the goal. */
  count: number;
  had: number;
  /** Maximum number of claims. */
  limit: number;
  isDue: boolean;
  isReached: boolean;
}

export function standingOf(player: Player, { activity, day }: Moment, reward: Reward): Standing {
  const { had = {}, since = {} } = own(player).parts[activity.mainID] ?? {};
  const terms = termsFor(activity, reward);
  const counted = ruleOf(activity).count;
  const { goal = 0, deed } = terms;
  const done = counted ? counted(player, reward) - (since[reward.subID] ?? 0) : 0;
  const count = towards(player, deed, goal, done);
  return {
    reward,
    terms,
    count,
    had: had[reward.subID] ?? 0,
    limit: reward.limitCnt || (terms.price ? Number.POSITIVE_INFINITY : 1),
    isDue: day >= (terms.day ?? 0) && day <= (terms.until ?? day),
    isReached: !counted || count >= goal,
  };
}

export const standings = (player: Player, run: Moment) =>
  rewardsOf(run.activity.mainID).map((reward) => standingOf(player, run, reward));

const isLeft = ({ had, limit }: Standing) => had < limit;
const canHave = (one: Standing) => isLeft(one) && one.isDue && one.isReached;
/** Whether a reward can be claimed for free. Only such rewards show a dot. */
const isGift = (one: Standing) =>
  canHave(one) && !!one.reward.rwd0 && !one.terms.price && !one.terms.goods;

const hasDot = (player: Player, run: Run): boolean =>
  ruleOf(run.activity).waits?.(player, run) ??
  callFor(player, run, goodsOf(standings(player, run).filter(isGift)));
const goodsOf = (gifts: readonly Standing[]) => gifts.flatMap(({ reward }) => reward.rwd0 ?? []);

/** Whether unclaimed gifts of an activity deserve a dot. Daily ones expire today. */
export const callFor = (player: Player, { activity, end }: Run, gifts: readonly Goods[]) =>
  isWorthAVisit(gifts, role(player).level, activity.reset ? 0 : end - player.world.now);

// ---- messages -----------------------------------------------------------------------------------

export const bitsOf = (all: readonly Standing[]) =>
  all.reduce((bits, { reward }) => bits | (1 << (reward.subID - 1)), 0);

export function detailOf(player: Player, run: Run): Given<stQueryDetailOAInfo_RET> {
  const all = standings(player, run);
  const { type, mainID, stayTime } = run.activity;
  return {
    mainid: type,
    subid: mainID,
    begintime: run.begin,
    duretime: stayTime,
    infos: all.map(({ reward, had, count }) => ({
      subid: reward.subID,
      nAwardedTime: had,
      value: count,
    })),
    awardedBit: bitsOf(all.filter((one) => !isLeft(one))),
    canAwardBit: bitsOf(all.filter(canHave)),
    dbindexvalue: all[0]?.count ?? 0,
  };
}

/** The last list of each group that an online player has received. */
const sentLists = new WeakMap<Player, Map<number, string>>();

const listOf = (player: Player, group: number) =>
  runs(player.world)
    .filter(({ activity }) => activity.type === group)
    .map((run) => ({
      isopen: 1,
      hasdot: Number(hasDot(player, run)),
      subid: run.activity.mainID,
    }));

/** Sends the activities of a group. An empty list means that none is running. */
export function tellGroup(player: Player, group: number) {
  const { world } = player;
  const infos = listOf(player, group);
  sentLists.get(player)?.set(group, JSON.stringify(infos));
  const times = { servertime: world.now, serveropentime: server(world).opened };
  player.send('28.20', { mainid: group, infos, ...times });
}

/** Sends the lists in which a dot has changed. Clients request progress themselves. */
export function tellChanges(player: Player) {
  if (!player.connection) return;
  for (const [group, list] of sentLists.get(player) ?? []) {
    if (JSON.stringify(listOf(player, group)) !== list) tellGroup(player, group);
  }
}
/** For requests after which the client requests the list of a group itself. */
export function awaitRequest(player: Player, group: number) {
  sentLists.get(player)?.delete(group);
}

export function tellAll(player: Player) {
  const { world } = player;
  const all = runs(world);
  const infos = groupsOf(all.map(({ activity }) => activity)).map((group) => {
    const members = all.filter(({ activity }) => activity.type === group);
    return {
      mainid: group,
      begintime: Math.min(...members.map(({ begin }) => begin)),
      endtime: Math.max(...members.map(({ end }) => end)),
    };
  });
  player.send('28.4', { infos });
  player.send('28.122', { blocktypes: world.switches.shut.map(Number) });
  sentLists.set(player, new Map());
  for (const group of groupsOf(CmnTable.GetLBList('hdmain_cp_utf8'))) tellGroup(player, group);
  player.send('28.14', { infos: Object.entries(own(player).packs).map(packInfo) });
}

const groupsOf = (all: readonly Activity[]) => [...new Set(all.map(({ type }) => type))];
const packInfo = ([id, boughttimes]: [string, number]) => ({
  rechargeindex: Number(id),
  boughttimes,
});
