/** Daily guild tasks raise a member's activity level, which strengthens their heroes. */

import { FunctionID } from '#enmu/FunctionID';
import { activityAttrs, activityRow } from '#logic/entity/guildActivity';
import { CmnTable } from '#logic/tables/CmnTable';
import { Deed, did, timesDone } from '../../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { guildIdOf, guildOf } from '../../guilds';
import { earn } from './donations';
import { GuildResultCode } from './results';

/** Guild points for each task. */
const POINTS = 10;
/** Activity levels of a resident per guild level. */
const RESIDENT = 2;

/** Stored separately from what changes daily, because it affects the heroes' power. */
const activity = ofPlayer('guildActivity', { level: 0 });

export const guildTasks = ofPlayer(
  'guildTasks',
  {
    points: 0,
    today: 0,
    /** Whether the reward of each level was claimed. */
    claimed: [] as boolean[],
    done: [] as number[],
    /** Today's progress by type of task. */
    progress: {} as Record<number, number>,
  },
  (player, { points, today, claimed, progress }) =>
    player.send('6.116', {
      log: Object.entries(progress).map(([id, itemcount]) => ({ itemid: Number(id), itemcount })),
      val: { itemid: activity(player).level, itemcount: points },
      prize: Array.from({ length: activity(player).level + 1 }, (_, i) => !!claimed[i]),
      nGuildCurDayGotPoints: today,
    }),
);

/** Updates today's progress. Completed tasks are rewarded immediately. */
function count(player: Player) {
  if (!guildIdOf(player)) return;
  const own = guildTasks(player);
  for (const { id, type, num, rwd } of CmnTable.GetLBList('clanrenwu_cp')) {
    const times = timesDone(player, Number(type), 'day');
    own.progress[Number(type)] = times;
    if (times < num || own.done.includes(id)) continue;
    own.done.push(id);
    own.today += rwd;
    gain(player, rwd);
    earn(player, POINTS);
    did(player, Deed.GUILD_TASK);
  }
}

function gain(player: Player, points: number) {
  const own = guildTasks(player);
  own.points += points;
  for (;;) {
    const next = activityRow(activity(player).level + 1);
    if (!next || own.points < next.cost) return;
    own.points -= next.cost;
    activity(player).level++;
  }
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Clan,

  newTester(player) {
    activity(player).level = 2;
    guildTasks(player).points = 560;
  },
  newDay(player) {
    Object.assign(guildTasks(player), { today: 0, done: [], progress: {} });
  },
  login: count,
  served: count,

  /** Residents reach an activity level that fits their guild's. */
  lives(resident) {
    const level = RESIDENT * (guildOf(resident)?.level ?? 0);
    if (activity(resident).level >= level) return false;
    activity(resident).level++;
    return true;
  },

  grown: (player) => ({
    gains: guildIdOf(player) ? activityAttrs(activity(player).level) : [],
  }),
  introduces: (player) => ({ guildtaskLev: activity(player).level }),

  requests: {
    '6.123': (player, { index: level }) => {
      const own = guildTasks(player);
      if (!guildIdOf(player)) refuse(GuildResultCode.NO_MEMBER);
      const row = activityRow(level);
      if (!row || level > activity(player).level || own.claimed[level]) return refuse(0);
      own.claimed[level] = true;
      reward(player, row.rwds);
      return undefined;
    },
  },
};
