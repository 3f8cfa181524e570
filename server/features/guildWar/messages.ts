/** Messages about the guild war to all players of a sea. */

import { ClanBattlePlayerStat as State, WarNotice } from '#enmu/clan';
import type {
  Given,
  Pushes,
  pbClanBattleFieldInfo,
  pbClanBattleFightUI,
  pbClanBattlePlayerInfo,
  pbPublicClanBattleNotice,
} from '#netData';
import { fullName, role } from '../../core/accounts';
import type { Player, World } from '../../feature';
import { guildIdOf, jobOf } from '../../guilds';
import { powerIn } from '../../player/lineUps';
import { headOf, wornTitle } from '../looks';
import { energyOf } from './energy';
import { LINE_UP } from './teams';
import {
  areaOf,
  type Island,
  islandAt,
  nameOf,
  sideOf,
  type Warrior,
  war,
  warriorOf,
  warriorsIn,
} from './war';

/** Means "no life left" in messages, where 0 means full life. */
const FALLEN = -1;

/**
 * `since` and `until` change their meaning with the state: the start of a fight, the departure and
 * arrival of a ship, or the end of the wait for revival. Only the fields that fit the state are
 * sent, so a new state with times of its own needs its own entry here.
 */
export function shownWarrior(world: World, warrior: Warrior): Given<pbClanBattlePlayerInfo> {
  const player = world.player(warrior.id)!;
  const foe = warrior.foe ? world.player(warrior.foe) : undefined;
  const { state, since, until } = warrior;
  const isMoving = state === State.Move;
  return {
    onlyid: warrior.id,
    zoneid: role(player).zone,
    name: fullName(player),
    headid: headOf(player),
    point: warrior.points,
    area: areaOf(world, warrior),
    onmapindex: warrior.tile,
    thestat: state,
    spvalue: energyOf(world, warrior),
    ...(state === State.Fighting && { beginfighttime: since }),
    ...(isMoving && {
      targetmapindex: warrior.target,
      targetmapfromhere: warrior.tile,
      targetmapstartmovetime: since,
      targetmapendmovetime: until,
    }),
    ...(state === State.Relive && { endrelivetime: until }),
    ...(foe && {
      fight_targetanme: fullName(foe),
      fight_targetoid: foe.id,
      fight_targethead: headOf(foe),
    }),
    setedformation: true,
    hppercent: warrior.life.map((life) => life || FALLEN),
    clanid: warrior.guild,
    clanname: nameOf(world, warrior.guild),
    clanpower: jobOf(player) ?? 0,
    fightscore: powerIn(player, LINE_UP),
    winplayercnt: warrior.victories,
    winbotcnt: warrior.guards,
    freereliveused: warrior.revivals,
    titleid: wornTitle(player),
  };
}

/**
 * Shared by the view of the whole sea and that of a single island, so that both show the same
 * owner and number of beaten guards.
 */
const shownIsland = (world: World, { id, owner, beaten }: Island) => ({
  ownerclanid: owner,
  fieldidx: id,
  ownerclanname: nameOf(world, owner),
  defeatedgardcnt: beaten,
});

function islandWithPeople(world: World, area: number, tile: number): Given<pbClanBattleFieldInfo> {
  // A moving ship belongs to both ends of its way: one that sails from 3 to 5 is listed for island
  // 3 by its tile and for island 5 by its target. Warriors who are knocked out aren't listed.
  const people = warriorsIn(world, area).filter(
    ({ tile: at, target, state }) => (at === tile || target === tile) && state !== State.KnockOut,
  );
  // Callers have to pass an island that exists.
  const island = islandAt(world, area, tile)!;
  return { ...shownIsland(world, island), players: people.map((one) => shownWarrior(world, one)) };
}

export function battlefieldOf(player: Player, area: number): Given<pbClanBattleFightUI> {
  const { world } = player;
  // The player's own warrior is included whichever area is shown.
  const own = warriorOf(player);
  const people = warriorsIn(world, area);
  const fighting = people.filter(({ state }) => state === State.Fighting);
  return {
    areaid: area,
    simplefields: Object.values(war(world).seas[area] ?? {}).map((island) => ({
      ...shownIsland(world, island),
      fightingheads: fighting
        .filter(({ tile }) => tile === island.id)
        .map(({ id }) => headOf(world.player(id)!)),
    })),
    ...(own && { playerinfo: shownWarrior(world, own) }),
    movingplayers: people
      .filter(({ state }) => state === State.Move)
      .map((one) => shownWarrior(world, one)),
  };
}

// ---- broadcasts ---------------------------------------------------------------------------------

export function listenersIn(world: World, area: number): Player[] {
  // Membership in a guild of the sea is enough; listeners needn't be warriors themselves. Players
  // without a side have no area to compare and are left out.
  return world.online.filter((player) => sideOf(world, guildIdOf(player))?.area === area);
}

function tellAll<Code extends keyof Pushes>(
  world: World,
  area: number,
  code: Code,
  body: () => Given<Pushes[Code]>,
) {
  // An area of 0 has no hearers, even if there are sides with that number.
  const hearers = area ? listenersIn(world, area) : [];
  // The body is built once for all hearers, and not at all if nobody is listening. It therefore
  // can't contain anything that depends on the receiver.
  const told = hearers.length ? body() : undefined;
  for (const one of hearers) one.send(code, told);
}

/** `changeType` is one of `WarChange`. */
export function tellWarriors(world: World, changeType: number, ...changed: Warrior[]) {
  // The first warrior decides who hears the message, so there must be at least one, and all of
  // them should belong to the same sea.
  const areaid = areaOf(world, changed[0]!);
  tellAll(world, areaid, '31.60', () => ({
    players: changed.map((one) => shownWarrior(world, one)),
    changeType,
    areaid,
  }));
}

export function tellIsland(world: World, areaid: number, tile: number) {
  const fieldinfo = () => islandWithPeople(world, areaid, tile);
  tellAll(world, areaid, '31.55', () => ({ areaid, fieldinfo: fieldinfo() }));
}
export function sendIsland(player: Player, areaid: number, tile: number) {
  player.send('31.55', { areaid, fieldinfo: islandWithPeople(player.world, areaid, tile) });
}

/**
 * A short notice for a changed number of guards, without the people that `tellIsland` would send
 * along. `parm1` is the number of beaten guards, `parm2` the island.
 */
export function tellGuards(world: World, areaid: number, { id, beaten }: Island) {
  const noticetype = WarNotice.guards;
  tellAll(world, areaid, '31.53', () => ({ noticetype, parm1: beaten, parm2: id, areaid }));
}

/** Notifies a single warrior. */
export function notify(world: World, { id }: Warrior, notice: Given<pbPublicClanBattleNotice>) {
  world.player(id)!.send('31.53', notice);
}
