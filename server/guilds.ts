/**
 * Who is in which guild, and as what. Everybody asks here; the guilds' own features found them, and take members in and
 * out with `join` and `leave`.
 */

import { ClanJobKind } from '#enmu/clan';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from './core/accounts';
import { ofPlayer, ofWorld, type Player, type World } from './feature';

export interface Guild {
  id: number;
  name: string;
  /** It belongs to this server, as its members do. */
  zone: number;
  level: number;
  members: Player['id'][];
  notice: string;
  /** All that its members have raised; levels come with it. */
  funds: number;
  /** In seconds since 1970. */
  founded: number;
  /** Who may join: those who are let in, or everybody who has this level and might. */
  asks: { approval: boolean; level: number; might: number };
  /** Who wants to join, and since when. */
  applicants: Record<OnlyId, number>;
  /** Gifts of its members in a week. */
  gifts: { week: number; count: number };
  news: { time: number; text: string }[];
  /** Leaders who were replaced while they were away, and when. Older saves have only the last one. */
  takenOver?: Replaced | Replaced[];
}

interface Replaced {
  from: OnlyId;
  at: number;
}

export const guilds = ofWorld('guilds', { all: [] as Guild[], founded: 0 });

/** In his own record, as it is asked for in every fight. */
const membership = ofPlayer(
  'membership',
  { guild: 0, job: ClanJobKind.CJ_Normal as number, since: 0 },
  (player, { guild, job, since }) => {
    const member = { dwClanId: guild, btClanPower: job, AddinTime: since, dwonlyid: player.id };
    player.send('6.36', guild ? { boAdd: true, member } : {});
  },
);

/** 0 for one who is in none. */
export const guildIdOf = (player: Player): number => membership(player).guild;

export const guildWith = (world: World, id: number): Guild | undefined =>
  id ? guilds(world).all.find((guild) => guild.id === id) : undefined;

export const guildOf = (player: Player): Guild | undefined =>
  guildWith(player.world, guildIdOf(player));

export const membersOf = (world: World, guild: Guild): Player[] =>
  guild.members.flatMap((id) => world.player(id) ?? []);

/** A value of `ClanJobKind`; nothing without a guild. */
export const jobOf = (player: Player): number | undefined =>
  guildIdOf(player) ? membership(player).job : undefined;

export const setJob = (player: Player, job: number) => {
  membership(player).job = job;
};

/** Since when he has been in his guild, in seconds since 1970. */
export const memberSince = (player: Player): number => membership(player).since;

export const leaderOf = (world: World, guild: Guild): Player | undefined =>
  membersOf(world, guild).find((one) => jobOf(one) === ClanJobKind.CJ_TongLing);

/** So many fit in. */
export const roomIn = ({ level }: Guild): number => GetLB('clanlev_cp').getDetail(level)!.limit;
export const isFull = (guild: Guild): boolean => guild.members.length >= roomIn(guild);

/** A new guild, of which somebody is the leader. */
export function found(leader: Player, what: Partial<Guild> & { name: string }): Guild {
  const { world } = leader;
  const state = guilds(world);
  const guild: Guild = {
    id: ++state.founded,
    zone: role(leader).zone,
    level: 1,
    members: [],
    notice: '',
    funds: 0,
    founded: world.now,
    asks: { approval: false, level: 1, might: 0 },
    applicants: {},
    gifts: { week: 0, count: 0 },
    news: [],
    ...what,
  };
  state.all.push(guild);
  join(leader, guild, ClanJobKind.CJ_TongLing);
  return guild;
}

export function join(player: Player, guild: Guild, job: number = ClanJobKind.CJ_Normal) {
  leave(player);
  guild.members.push(player.id);
  // Nobody else waits for him any more.
  for (const one of guilds(player.world).all) delete one.applicants[player.id];
  Object.assign(membership(player), { guild: guild.id, job, since: player.world.now });
}

/** A guild without members is gone. */
export function leave(player: Player) {
  const guild = guildOf(player);
  if (guild) guild.members = guild.members.filter((id) => id !== player.id);
  if (guild && !guild.members.length) dissolve(player.world, guild);
  Object.assign(membership(player), { guild: 0, job: ClanJobKind.CJ_Normal, since: 0 });
}

function dissolve(world: World, guild: Guild) {
  const state = guilds(world);
  state.all = state.all.filter(({ id }) => id !== guild.id);
}
