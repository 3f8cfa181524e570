/**
 * Guild membership and ranks. All features read them here; those of the guilds change them with
 * `found`, `join` and `leave`.
 */

import { ClanJobKind } from '#enmu/clan';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from './core/accounts';
import { ofPlayer, ofWorld, type Player, type World } from './feature';

export interface Guild {
  id: number;
  name: string;
  /** The server zone, which is the same for all members. */
  zone: number;
  level: number;
  members: Player['id'][];
  notice: string;
  /** Total contributions of the members, which decide the guild's level. */
  funds: number;
  /** Seconds since 1970. */
  founded: number;
  /** Requirements to join, and whether applications need approval. */
  asks: { approval: boolean; level: number; might: number };
  /** Applicants and the time of their application. */
  applicants: Record<OnlyId, number>;
  /** Members' gifts of a week. */
  gifts: { week: number; count: number };
  news: { time: number; text: string }[];
  /** Leaders who were replaced while they were away. Older saves contain only the last one. */
  takenOver?: Replaced | Replaced[];
}

interface Replaced {
  from: OnlyId;
  at: number;
}

export const guilds = ofWorld('guilds', { all: [] as Guild[], founded: 0 });

/** Stored with the player, because every fight reads it. */
const membership = ofPlayer(
  'membership',
  { guild: 0, job: ClanJobKind.CJ_Normal as number, since: 0 },
  tellMembership,
);

export function tellMembership(player: Player) {
  const { guild, job, since } = membership(player);
  const member = { dwClanId: guild, btClanPower: job, AddinTime: since, dwonlyid: player.id };
  player.send('6.36', guild ? { boAdd: true, member } : {});
}

/** 0 without a guild. */
export const guildIdOf = (player: Player): number => membership(player).guild;

export const guildWith = (world: World, id: number): Guild | undefined =>
  id ? guilds(world).all.find((guild) => guild.id === id) : undefined;

export const guildOf = (player: Player): Guild | undefined =>
  guildWith(player.world, guildIdOf(player));

export const membersOf = (world: World, guild: Guild): Player[] =>
  guild.members.flatMap((id) => world.player(id) ?? []);

/** A value of `ClanJobKind`; undefined without a guild. */
export const jobOf = (player: Player): number | undefined =>
  guildIdOf(player) ? membership(player).job : undefined;

export const setJob = (player: Player, job: number) => {
  membership(player).job = job;
};

/** When the player joined his guild, in seconds since 1970. */
export const memberSince = (player: Player): number => membership(player).since;

export const leaderOf = (world: World, guild: Guild): Player | undefined =>
  membersOf(world, guild).find((one) => jobOf(one) === ClanJobKind.CJ_TongLing);

/** The maximum number of members. */
export const roomIn = ({ level }: Guild): number => GetLB('clanlev_cp').getDetail(level)!.limit;
export const isFull = (guild: Guild): boolean => guild.members.length >= roomIn(guild);

/** Creates a guild with its leader. */
export function found(leader: Player, details: Partial<Guild> & { name: string }): Guild {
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
    ...details,
  };
  state.all.push(guild);
  join(leader, guild, ClanJobKind.CJ_TongLing);
  return guild;
}

export function join(player: Player, guild: Guild, job: number = ClanJobKind.CJ_Normal) {
  leave(player);
  guild.members.push(player.id);
  Object.assign(membership(player), { guild: guild.id, job, since: player.world.now });
}

/** Removes a player from his guild. A guild without members is deleted. */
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
