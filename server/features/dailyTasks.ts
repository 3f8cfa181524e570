/** Daily and weekly goals, whose points open chests. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { Given, stSyncDayTargetData } from '#netData';
import type { Goods } from '#utils/pairs';
import { weekOf } from '../calendar';
import { role } from '../core/accounts';
import { beginDay, Deed, did, timesDone, towards } from '../deeds';
import { type Feature, once, type Player, refuse } from '../feature';
import { give, reward } from '../goods';
import { isOpen } from '../player/role';
import { ofRun } from '../player/runs';
import { getsVideoRewards } from './videos';

/**
 * These values are the `panelType` of goals and the `tasktype` of requests, and also the positions
 * in `lists`, `progress` and SPANS. The order in those arrays must therefore stay the same.
 */
const DAILY = 0;
const WEEKLY = 1;
const SPANS = ['day', 'week'] as const;

const FUNCTION_CLOSED = 1;
const NOT_REACHED = 2;
const TAKEN = 3;
const WRONG_KIND = 4;
const NO_CHEST = 7;

/**
 * `chests` is a bit mask in which bit n stands for the nth chest row of the list. `taken` holds
 * the indices of claimed goals, and `doubled` those claimed with a video.
 */
const newList = { points: 0, chests: 0, taken: [] as number[], doubled: [] as number[] };
const nothing = {
  week: 0,
  lists: [newList, newList],
  /** Progress today and this week, by the goals' `type` (目标类型). */
  progress: [{}, {}] as Record<number, number>[],
};

const tasks = ofRun(
  'dailyTasks',
  nothing,
  {
    name: '周常',
    // The record runs for a week, so a change of day alone doesn't end it. The daily list is
    // replaced by `newDay` instead.
    now: ({ world }) => ({ week: weekOf(world.today) }),
    legacyFields: (player) => ({ week: weekOf(role(player).day) }),
    // Carries the daily half over unchanged, since only the weekly list and its progress end with
    // the week.
    begins: (_player, { lists, progress }) => ({
      lists: [lists[DAILY]!, newList],
      progress: [progress[DAILY]!, {}],
    }),
    unclaimed: unclaimedOfWeek,
  },
  (player) => {
    const infos = [DAILY, WEEKLY].map((list) => stateOf(player, list));
    player.send('9.12', { infos, ggtimeused: videosUsed(player) });
  },
);

/**
 * Counting the daily list is enough, because `submit` refuses videos for weekly goals.
 */
const videosUsed = (player: Player) => tasks(player).lists[DAILY]!.doubled.length;

function stateOf(player: Player, tasktype: number): Given<stSyncDayTargetData> {
  const { lists, progress } = tasks(player);
  const { points: point, chests: prize, taken: log, doubled: gglog } = lists[tasktype]!;
  const counted = Object.entries(progress[tasktype]!);
  const infos = counted.map(([type, nVal]) => ({ nIndex: Number(type), nVal }));
  return { tasktype, point, prize, log, gglog, infos };
}

/** Unclaimed rewards of the week: those of reached goals, and the chests that their points open. */
function unclaimedOfWeek(player: Player, { lists, progress }: typeof nothing): Goods[] {
  // Reads the record passed in, not `tasks(player)`, so the result belongs to the week being
  // settled.
  const { points, chests, taken } = lists[WEEKLY]!;
  const done = progress[WEEKLY]!;
  const goals = GetLB('daymubiao_cp')
    .where({ panelType: WEEKLY })
    .filter(({ index, type, cnt4Cpl, funid }) => {
      const isReached = (done[type] ?? 0) >= cnt4Cpl;
      return isReached && !taken.includes(index) && isOpen(player, funid);
    });
  // Unclaimed goals add their points before the chests are checked. With 80 points and a reached
  // goal worth 20, a chest at 100 is due as well, although the player never claimed the goal.
  const all = goals.reduce((sum, { liveless }) => sum + liveless, points);
  const due = chestsFor(WEEKLY, { points: all, chests });
  return [...goals, ...due].map(({ rwd }) => rwd);
}

const progressOf = (player: Player, { type, panelType, cnt4Cpl }: Row<'daymubiao_cp'>) =>
  towards(player, type, cnt4Cpl, timesDone(player, type, SPANS[panelType]));

/** Recalculates the progress of all goals. */
function count(player: Player) {
  // Replaces both maps as a whole, so types without a goal in the table disappear. The claim in
  // `submit` doesn't depend on these stored values, but `unclaimedOfWeek` does.
  tasks(player).progress = [DAILY, WEEKLY].map((panelType) => {
    const goals = GetLB('daymubiao_cp').where({ panelType });
    return Object.fromEntries(goals.map((goal) => [goal.type, progressOf(player, goal)]));
  });
}

function submit(player: Player, goal: Row<'daymubiao_cp'>, withVideo: boolean) {
  const { index, panelType, cnt4Cpl, liveless, funid, rwd } = goal;
  // Only 0 and 1 have a list, so a goal with another `panelType` is refused here.
  const list = tasks(player).lists[panelType] ?? refuse(WRONG_KIND);
  if (!isOpen(player, funid)) refuse(FUNCTION_CLOSED);
  // Calculates the progress anew, because the stored one is only as recent as the last `count`.
  if (progressOf(player, goal) < cnt4Cpl) refuse(NOT_REACHED);
  once(list.taken, index, TAKEN);
  if (withVideo) {
    // Doubling needs a daily goal, a player entitled to video rewards, and fewer doubled goals
    // today than the limit. With a limit of 3, the fourth is refused.
    const most = GlobalID.getVal(GameValue.videosADay);
    if (panelType !== DAILY || !getsVideoRewards(player) || videosUsed(player) >= most)
      refuse(WRONG_KIND);
    list.doubled.push(index);
  }
  list.points += liveless;
  // Weekly points aren't reported as a deed, only daily ones.
  if (panelType === DAILY) did(player, Deed.DAY_POINTS, liveless);
  // Without a popup, because there are many, and the client shows them flying into the bag.
  give(player, withVideo ? `${rwd}|${rwd}` : rwd);
}

/**
 * The position of a row in this result is its bit in `chests`. Inserting or reordering rows would
 * give bits already stored a different meaning.
 */
const chestsOf = (type: number) => GetLB('meirijiangli_cp').where({ type });
/** Unopened chests for which there are enough points. */
const chestsFor = (type: number, { points, chests }: Pick<typeof newList, 'points' | 'chests'>) =>
  chestsOf(type).filter(({ liveless }, at) => liveless <= points && !(chests & (1 << at)));

/** Opens all chests of a list for which there are enough points. */
function openChests(player: Player, tasktype: number) {
  const list = tasks(player).lists[tasktype] ?? refuse(WRONG_KIND);
  const due = chestsFor(tasktype, list);
  if (!due.length) refuse(NO_CHEST);
  // Sets one bit per opened chest: with mask 1 and the chests at positions 1 and 2 due, it becomes
  // 1 | 2 | 4 = 7. `indexOf` compares by identity, so the table must return the same row objects
  // on each call; a copy would give -1.
  for (const chest of due) list.chests |= 1 << chestsOf(tasktype).indexOf(chest);
  reward(player, due.map(({ rwd }) => rwd).join('|'));
}

export const feature: Feature = {
  newDay(player) {
    // The spread copies only references, so without new arrays here all players would push into
    // those of `newList`.
    tasks(player).lists[DAILY] = { ...newList, taken: [], doubled: [] };
    beginDay(player);
  },

  login: count,
  served: count,

  requests: {
    '9.11'(player, { theindex, useggtime }) {
      const goal = GetLB('daymubiao_cp').find(theindex);
      submit(player, goal ?? refuse(WRONG_KIND), useggtime);
      return 0;
    },
    '9.13': (player, { tasktype }) => {
      openChests(player, tasktype);
      return 0;
    },
  },
};
