/** The player's progress in all running activities, and the messages that report it. */

import { type Activity, type Reward, rewardsOf } from '#logic/entity/activities';
import type { Terms } from '#logic/entity/activityTerms';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Given, stQueryDetailOAInfo_RET } from '#netData';
import { dayOf } from '../../calendar';
import { towards } from '../../deeds';
import { ofPlayer, type Player } from '../../feature';
import { server, serverDayOn } from '../../player/role';
import { ruleOf, termsFor } from './rules';
import { type Run, runs } from './timetable';

export interface Part {
  /** Start of the run that this belongs to. */
  began: number;
  /** Number of claims of each reward. */
  had: Record<number, number>;
  /** Totals at the start of the run, by reward. */
  since: Record<number, number>;
}

export const progress = ofPlayer(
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

type Moment = Pick<Run, 'activity' | 'day'>;

export interface RewardProgress {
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

export function progressIn(
  player: Player,
  { activity, day }: Moment,
  reward: Reward,
): RewardProgress {
  const { had = {}, since = {} } = progress(player).parts[activity.mainID] ?? {};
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

/** The rewards of the player's run of an activity, even if it has ended since. */
export function rewardsFor(player: Player, { mainID }: Activity): Reward[] {
  const { world } = player;
  const { began } = progress(player).parts[mainID] ?? {};
  return rewardsOf(mainID, serverDayOn(world, began ? dayOf(began) : world.today));
}

export const allRewards = (player: Player, run: Moment) =>
  rewardsFor(player, run.activity).map((reward) => progressIn(player, run, reward));

const isLeft = ({ had, limit }: RewardProgress) => had < limit;
const canHave = (one: RewardProgress) => isLeft(one) && one.isDue && one.isReached;
/** Whether a reward can be claimed for free. Only such rewards show a dot. */
export const isGift = (one: RewardProgress) =>
  canHave(one) && !!one.reward.rwd0 && !one.terms.price && !one.terms.goods;

function hasDot(player: Player, run: Run): boolean {
  const { waits, hasMore } = ruleOf(run.activity);
  return waits?.(player, run) ?? (allRewards(player, run).some(isGift) || !!hasMore?.(player, run));
}

// ---- messages -----------------------------------------------------------------------------------

export const bitsOf = (all: readonly RewardProgress[]) =>
  all.reduce((bits, { reward }) => bits | (1 << (reward.subID - 1)), 0);

export function detailOf(player: Player, run: Run): Given<stQueryDetailOAInfo_RET> {
  const all = allRewards(player, run);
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
    .filter((run) => ruleOf(run.activity).suits?.(player, run) ?? true)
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
  player.send('28.14', { infos: Object.entries(progress(player).packs).map(packInfo) });
}

const groupsOf = (all: readonly Activity[]) => [...new Set(all.map(({ type }) => type))];
const packInfo = ([id, boughttimes]: [string, number]) => ({
  rechargeindex: Number(id),
  boughttimes,
});
