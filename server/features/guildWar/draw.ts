/** The draw: four guilds share a sea. */

import { ClanBattlePlayerStat as State } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { CmnTable } from '#logic/tables/CmnTable';
import { weekOf } from '../../calendar';
import type { Player, World } from '../../feature';
import { type Guild, guildIdOf, guilds, guildWith, leaderOf, membersOf } from '../../guilds';
import { isResident } from '../../residents';
import { giftsThisWeek, guildPower } from '../guild/home';
import { FULL_ENERGY } from './energy';
import { fullLife, storeLineUp } from './teams';
import { harbours, sideOf, sidesIn, type Warrior, war, warriorsOf } from './war';

const GUILDS_PER_SEA = 4;
const MIN_GUILDS = 2;

export function signUp(world: World, { id: guild }: Guild) {
  war(world).sides.push({ guild, area: 0, base: 0, points: 0, beatenBy: '' });
}

/** Prepares a new war, and removes the data of the last one. */
export function startSignUp(world: World, season: number) {
  Object.assign(war(world), { season, sides: [], warriors: {}, seas: {}, reports: [] });
  signUpResidents(world);
}

/**
 * Signs up all guilds led by residents. Their donations are raised to the required number, because
 * residents give nothing while the server is down.
 */
function signUpResidents(world: World) {
  const needed = GlobalID.getVal(GameValue.warGifts);
  for (const guild of guilds(world).all) {
    const leader = leaderOf(world, guild);
    if (!leader || !isResident(leader) || sideOf(world, guild.id)) continue;
    const count = Math.max(needed, giftsThisWeek(world, guild));
    guild.gifts = { week: weekOf(world.today), count };
    signUp(world, guild);
  }
}

/** Adds a player to the guild's warriors. */
export function addWarrior(player: Player) {
  const { world, id } = player;
  const { now } = world;
  const side = sideOf(world, guildIdOf(player))!;
  const warrior: Warrior = {
    id,
    guild: side.guild,
    tile: side.base,
    target: 0,
    foe: 0,
    state: State.Join,
    since: now,
    until: now,
    life: fullLife(player),
    energy: FULL_ENERGY,
    energyAt: now,
    points: 0,
    victories: 0,
    guards: 0,
    revivals: 0,
    struck: 0,
    decided: 0,
  };
  war(world).warriors[id] = warrior;
  if (war(world).began) storeLineUp(player);
}

/** Creates the seas of a new war. */
export function draw(world: World) {
  // The residents' guilds are founded at the first player's login, perhaps only today.
  signUpResidents(world);
  const state = war(world);
  state.isOn = true;
  for (const [i, group] of groupsOf(world).entries()) {
    if (group.length < MIN_GUILDS) continue;
    // The second harbour is the green one, which suits the ships of the players' guild.
    const [first, second, ...others] = group;
    openSea(world, i + 1, [second!, first!, ...others]);
  }
  state.sides = state.sides.filter(({ area }) => area);
  // Removes players who have left their guild, and those whose guild has no opponents.
  for (const { id, guild } of Object.values(state.warriors)) {
    if (!sideOf(world, guild) || guildIdOf(world.player(id)!) !== guild) delete state.warriors[id];
  }
}

/**
 * Groups of guilds, strongest first. Those with players are filled up with residents' guilds of
 * similar power.
 */
function groupsOf(world: World): number[][] {
  const guilds = war(world).sides.flatMap(({ guild }) => guildWith(world, guild) ?? []);
  const power = new Map(guilds.map((guild) => [guild.id, guildPower(world, guild)]));
  const sorted = guilds.sort((a, b) => power.get(b.id)! - power.get(a.id)!);
  const isPlayed = (guild: Guild) => membersOf(world, guild).some((one) => !isResident(one));
  const played = sorted.filter(isPlayed).map(({ id }) => id);
  const free = sorted.filter((guild) => !isPlayed(guild)).map(({ id }) => id);
  const groups: number[][] = [];
  while (played.length) {
    const group = played.splice(0, GUILDS_PER_SEA);
    const distance = (guild: number) => Math.abs(power.get(guild)! - power.get(group[0]!)!);
    free.sort((a, b) => distance(a) - distance(b));
    groups.push([...group, ...free.splice(0, GUILDS_PER_SEA - group.length)]);
  }
  return groups;
}

function openSea(world: World, area: number, group: readonly number[]) {
  const islands = CmnTable.GetLBList('clan_war_field_cp').map(({ id }) => ({
    id,
    owner: 0,
    beaten: 0,
  }));
  const sea = Object.fromEntries(islands.map((island) => [island.id, island]));
  for (const [at, { id }] of harbours().slice(0, group.length).entries()) {
    const side = sideOf(world, group[at]!)!;
    Object.assign(side, { area, base: id });
    sea[id]!.owner = side.guild;
  }
  war(world).seas[area] = sea;
  for (const side of sidesIn(world, area)) {
    for (const one of warriorsOf(world, side)) one.tile = side.base;
    for (const one of membersOf(world, guildWith(world, side.guild)!)) {
      if (isResident(one)) addWarrior(one);
    }
  }
}

/** Starts the war. From now on, the current line-ups are used. */
export function start(world: World, began: number, ends: number) {
  Object.assign(war(world), { began: world.now, paid: began, ends });
  for (const { id } of Object.values(war(world).warriors)) {
    const player = world.player(id)!;
    if (!isResident(player)) storeLineUp(player);
    war(world).warriors[id]!.life = fullLife(player);
  }
}
