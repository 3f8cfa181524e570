/** What is kept of the guild war: which guilds take part, who fights for them, and who owns which island. */

import { ClanBattlePlayerStat as State } from '#enmu/clan';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { ofWorld, type Player, type World } from '../../feature';
import { type Guild, guildIdOf, guildWith } from '../../guilds';

/** A guild that has signed up. */
export interface Side {
  guild: number;
  /** Four guilds share a sea, from 1 on; 0 until they are drawn. */
  area: number;
  /** Its harbour: whoever loses that is out. */
  base: number;
  points: number;
  /** The guild that has taken its harbour. */
  beatenBy: string;
}

export interface Warrior {
  id: OnlyId;
  guild: number;
  /** Where he is, and where he sails. */
  tile: number;
  target: number;
  state: number;
  /** From when to when he sails, fights or waits to revive, in seconds since 1970. */
  since: number;
  until: number;
  foe: OnlyId;
  /** What those of his line-up have left, as shares, by their places. */
  life: number[];
  /** So much at that time; it comes back by itself. */
  energy: number;
  energyAt: number;
  points: number;
  victories: number;
  guards: number;
  /** How often he has revived for nothing. */
  revivals: number;
  /** When he has attacked a guard last, and when one whom nobody plays has last decided something. */
  struck: number;
  decided: number;
}

export interface Island {
  id: number;
  /** A guild, or nobody. */
  owner: number;
  /** How many guards were beaten since. */
  beaten: number;
}

/** A fight with a player in it, which can be watched again. */
export interface Report {
  kept: number;
  time: number;
  area: number;
  tile: number;
  attacker: OnlyId;
  defender: OnlyId;
  win: boolean;
}

export const war = ofWorld('guildWar', {
  season: 0,
  /** The day of the last one. */
  day: 0,
  /** From the draw to the end: until then nobody leaves his guild. */
  isOn: false,
  began: 0,
  ends: 0,
  /** Until when its islands have brought points. */
  paid: 0,
  sides: [] as Side[],
  warriors: {} as Record<OnlyId, Warrior>,
  /** Of each sea, by their numbers. */
  seas: {} as Record<number, Record<number, Island>>,
  reports: [] as Report[],
});

const HARBOUR = 0;

export const sideOf = (world: World, guild: number): Side | undefined =>
  war(world).sides.find((side) => side.guild === guild);
/** After the war one of them may have been dissolved. */
export const sidesIn = (world: World, area: number): Side[] =>
  war(world).sides.filter((side) => side.area === area && guildWith(world, side.guild));

export const warriorOf = (player: Player): Warrior | undefined => {
  const warrior = war(player.world).warriors[player.id];
  return warrior?.guild === guildIdOf(player) ? warrior : undefined;
};
export const warriorsOf = (world: World, { guild }: Side): Warrior[] =>
  Object.values(war(world).warriors).filter((one) => one.guild === guild);
export const warriorsIn = (world: World, area: number): Warrior[] =>
  sidesIn(world, area).flatMap((side) => warriorsOf(world, side));

export const areaOf = (world: World, { guild }: Warrior): number => sideOf(world, guild)?.area ?? 0;
export const islandAt = (world: World, area: number, tile: number): Island | undefined =>
  war(world).seas[area]?.[tile];

export const rowOf = (tile: number) => GetLB('clan_war_field_cp').getDetail(tile)!;
export const harbours = () => GetLB('clan_war_field_cp').where({ type: HARBOUR });
export const isHarbour = (tile: number) => rowOf(tile).type === HARBOUR;

/** He could march and fight. */
export const isIdle = ({ state }: Warrior) => state === State.Join || state === State.Stay;

/** What he does ends by the clock. */
export const isBusy = ({ state }: Warrior) =>
  state === State.Relive || state === State.Move || state === State.Fighting;

export const nameOf = (world: World, guild: number): string => guildWith(world, guild)?.name ?? '';

/** Nobody leaves or dissolves a guild in the middle of a war. */
export const isAtWar = (world: World, { id }: Guild): boolean =>
  war(world).isOn && !!sideOf(world, id)?.area;

/** Who has most points comes first. */
export const ranked = <One extends { points: number }>(all: readonly One[]): One[] =>
  [...all].sort((a, b) => b.points - a.points);
