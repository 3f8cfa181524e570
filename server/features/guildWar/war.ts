/** State of the guild war: participating guilds, their warriors, and the owners of islands. */

import { ClanBattlePlayerStat as State } from '#enmu/clan';
import type { OnlyId } from '#logic/net/onlyId';
import { GetLB } from '#logic/tables/CmnTable';
import { ofWorld, type Player, type World } from '../../feature';
import { type Guild, guildIdOf, guildWith } from '../../guilds';
import { residentsLast } from '../../residents';

/** A guild that has signed up. */
export interface Side {
  guild: number;
  /** Number of the sea that four guilds share, from 1; 0 until the draw. */
  area: number;
  /** The guild's harbour. Losing it means being out of the war. */
  base: number;
  points: number;
  /** Name of the guild that has taken the harbour. */
  beatenBy: string;
}

export interface Warrior {
  id: OnlyId;
  guild: number;
  /** Current island, and the destination. */
  tile: number;
  target: number;
  state: number;
  /** Start and end of sailing, fighting or waiting to revive, in seconds since 1970. */
  since: number;
  until: number;
  foe: OnlyId;
  /** Remaining life by place in the line-up, as shares. */
  life: number[];
  /** Energy at the time `energyAt`. It regenerates from there. */
  energy: number;
  energyAt: number;
  points: number;
  /** When these points were reached, in seconds. */
  pointsSince?: number;
  victories: number;
  guards: number;
  /** Number of free revivals used. */
  revivals: number;
  /** Time of the last attack on a guard, and of a resident's last decision. */
  struck: number;
  decided: number;
}

export interface Island {
  id: number;
  /** The owning guild; 0 for none. */
  owner: number;
  /** Guards beaten since the last change of owner. */
  beaten: number;
}

/** A recorded fight with at least one player. */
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
  /** Day of the last war. */
  day: 0,
  /** From the draw to the end. Meanwhile members can't leave their guild. */
  isOn: false,
  began: 0,
  ends: 0,
  /** Time up to which islands have earned points. */
  paid: 0,
  sides: [] as Side[],
  warriors: {} as Record<OnlyId, Warrior>,
  /** Islands by sea and tile. */
  seas: {} as Record<number, Record<number, Island>>,
  reports: [] as Report[],
});

const HARBOUR = 0;

export const sideOf = (world: World, guild: number): Side | undefined =>
  war(world).sides.find((side) => side.guild === guild);
/** Excludes guilds that were dissolved after the war. */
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

/** Whether a warrior can sail and fight. */
export const isIdle = ({ state }: Warrior) => state === State.Join || state === State.Stay;

/** Whether the current activity ends after a certain time. */
export const isBusy = ({ state }: Warrior) =>
  state === State.Relive || state === State.Move || state === State.Fighting;

export const nameOf = (world: World, guild: number): string => guildWith(world, guild)?.name ?? '';

/** Guilds can't be left or dissolved during a war. */
export const isAtWar = (world: World, { id }: Guild): boolean =>
  war(world).isOn && !!sideOf(world, id)?.area;

/** Sorts by points, highest first. */
export const ranked = <One extends { points: number }>(all: readonly One[]): One[] =>
  [...all].sort((a, b) => b.points - a.points);

/** Adds points, and notes since when the warrior has them. */
export function score(world: World, warrior: Warrior, points: number) {
  warrior.points += points;
  warrior.pointsSince = world.now;
}

/**
 * The warriors of a sea, best first. With equal points players stand before residents, and whoever
 * was there first is ahead.
 */
export function bestIn(world: World, area: number): Warrior[] {
  const playerOf = ({ id }: Warrior) => world.player(id)!;
  const all = warriorsIn(world, area);
  const since = ({ pointsSince = 0 }: Warrior) => pointsSince;
  return ranked(
    all.sort(
      (one, other) => residentsLast(playerOf(one), playerOf(other)) || since(one) - since(other),
    ),
  );
}
