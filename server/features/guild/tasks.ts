/** What members do each day makes them more active, and each level of that strengthens their heroes. */

import { FunctionID } from '#enmu/FunctionID';
import { activityAttrs, activityRow } from '#logic/entity/guildActivity';
import { CmnTable } from '#logic/tables/CmnTable';
import { Deed, did, timesDone } from '../../deeds';
import { type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { reward } from '../../goods';
import { guildIdOf, guildOf } from '../../guilds';
import { earn } from './donations';
import { GuildResult } from './results';

/** What each task brings in the guild's own points. */
const POINTS = 10;
/** So many levels a resident has for each of his guild's. */
const RESIDENT = 2;

/** Apart from what changes each day, as it strengthens heroes. */
const activity = ofPlayer('guildActivity', { level: 0 });

export const guildTasks = ofPlayer(
  'guildTasks',
  {
    points: 0,
    today: 0,
    /** Rewards that were claimed, by their levels. */
    claimed: [] as boolean[],
    done: [] as number[],
    /** How far he is today, by the kind of task. */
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

/** Counts anew how far he is; what is done counts at once. */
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

  /** Somebody whom nobody plays is as active as his guild is old. */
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
      if (!guildIdOf(player)) refuse(GuildResult.NO_MEMBER);
      const row = activityRow(level);
      if (!row || level > activity(player).level || own.claimed[level]) return refuse(0);
      own.claimed[level] = true;
      reward(player, row.rwds);
      return undefined;
    },
  },
};
