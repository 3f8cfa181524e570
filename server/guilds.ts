/**
 * Who is in which guild, and as what. Everybody asks here; the guilds' own feature founds them, and takes members in and
 * out with `join` and `leave`. As long as there are none, nobody is in one.
 */

import { ClanJobKind } from '#enmu/clan';
import { ofPlayer, ofWorld, type Player, type World } from './feature';

export interface Guild {
  id: number;
  name: string;
  level: number;
  members: Player['id'][];
}

export const guilds = ofWorld('guilds', { all: [] as Guild[], founded: 0 });

/** In his own record, as it is asked for in every fight. */
const membership = ofPlayer('membership', {
  guild: 0,
  job: ClanJobKind.CJ_Normal as number,
  since: 0,
});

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

export function join(player: Player, guild: Guild, job: number = ClanJobKind.CJ_Normal) {
  leave(player);
  guild.members.push(player.id);
  Object.assign(membership(player), { guild: guild.id, job, since: player.world.now });
}

export function leave(player: Player) {
  const guild = guildOf(player);
  if (guild) guild.members = guild.members.filter((id) => id !== player.id);
  Object.assign(membership(player), { guild: 0, job: ClanJobKind.CJ_Normal, since: 0 });
}
