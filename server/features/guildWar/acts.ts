/** Actions at sea for players and residents: sailing, fighting players and guards, and reviving. */

import { randomInt } from 'node:crypto';
import { TypeOfFight } from '#enmu/battle';
import { ClanBattlePlayerStat as State, WarChange, WarEffort, WarNotice } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { refuse, type World } from '../../feature';
import { fightNow, play, startFight } from '../../player/fights';
import { isResident } from '../../residents';
import { FULL_ENERGY, setEnergy, spendEnergy } from './energy';
import { notify, tellGuards, tellIsland, tellWarriors } from './messages';
import { ResultCode } from './results';
import {
  decide,
  fullLife,
  guard,
  isDown,
  powerOf,
  powerOfGuard,
  teamWithWounds,
  weaken,
  wound,
} from './teams';
import {
  areaOf,
  type Island,
  isIdle,
  islandAt,
  nameOf,
  type Report,
  rowOf,
  type Side,
  sideOf,
  type Warrior,
  war,
  warriorsIn,
  warriorsOf,
} from './war';

const FIGHT = 12001;
const MAX_REPORTS = 100;
/** Seconds without attacks at the start, so that everybody can sail out. */
const PROTECTION_SECONDS = 30;

export const protectedUntil = (world: World) => war(world).began + PROTECTION_SECONDS;

/** Starts an activity that lasts for some seconds. */
function begin(world: World, one: Warrior, state: number, seconds = 0) {
  const { now } = world;
  Object.assign(one, { state, since: now, until: now + seconds, target: 0, foe: 0 });
}

const islandOf = (world: World, one: Warrior): Island =>
  islandAt(world, areaOf(world, one), one.tile) ?? refuse(ResultCode.noField);

/** Refuses if the warrior is busy, down or out of the war. */
function checkIdle({ state }: Warrior, moving: number = ResultCode.isMoving) {
  if (state === State.Relive) refuse(ResultCode.isDead);
  if (state === State.Move) refuse(moving);
  if (state === State.Fighting) refuse(ResultCode.isFighting);
  if (state === State.KnockOut) refuse(ResultCode.isOut);
}

function checkAttack(world: World, one: Warrior) {
  checkIdle(one);
  if (world.now < protectedUntil(world)) refuse(ResultCode.isProtected);
}

// ---- sailing ---------------------------------------------------------------------------------------

/**
 * Sails along `way`, which begins at the current island. All islands in between must belong to the
 * guild, and at least one of the two ends.
 */
export function sail(world: World, one: Warrior, way: readonly number[]) {
  checkIdle(one, ResultCode.cantMove);
  const area = areaOf(world, one);
  const [from, ...steps] = way;
  const goal = steps.at(-1);
  if (from !== one.tile || !goal) return refuse(ResultCode.wrongWay);
  if (way.some((tile) => !islandAt(world, area, tile))) refuse(ResultCode.wrongField);
  if (steps.some((tile, at) => !rowOf(way[at]!).near?.includes(tile))) refuse(ResultCode.notNear);
  const isOwn = (tile: number) => islandAt(world, area, tile)!.owner === one.guild;
  const isOpen = steps.slice(0, -1).every(isOwn) && (isOwn(goal) || isOwn(from));
  if (!isOpen) refuse(ResultCode.notOurs);
  begin(world, one, State.Move, steps.length * GlobalID.getVal(GameValue.warStep));
  one.target = goal;
  tellWarriors(world, WarChange.march, one);
}

/** Halves the remaining travel time. */
export function hurry(world: World, one: Warrior) {
  const left = one.until - world.now;
  if (one.state !== State.Move || left < 2) refuse(ResultCode.noHurry);
  one.until = world.now + Math.ceil(left / 2);
  tellWarriors(world, WarChange.hurry, one);
}

// ---- fights between players ---------------------------------------------------------------------

/** Whether both are on the same island, and one of their guilds holds it. */
export function canFight(world: World, one: Warrior, other: Warrior): boolean {
  const owner = islandOf(world, one).owner;
  const areApart = one.guild !== other.guild && [one.guild, other.guild].includes(owner);
  return areApart && one.tile === other.tile;
}

export function attack(world: World, one: Warrior, other: Warrior | undefined) {
  checkAttack(world, one);
  if (!other || areaOf(world, other) !== areaOf(world, one)) return refuse(ResultCode.noPlayer);
  if (other.guild === one.guild) refuse(ResultCode.isFriend);
  if (other.state === State.Relive) refuse(ResultCode.targetIsDead);
  if (other.state === State.Fighting) refuse(ResultCode.targetIsFighting);
  if (other.state === State.Move) refuse(ResultCode.targetIsMoving);
  if (other.state === State.KnockOut || !canFight(world, one, other))
    refuse(ResultCode.isElsewhere);
  spendEnergy(world, one, WarEffort.person);
  for (const [each, foe] of [
    [one, other],
    [other, one],
  ] as const) {
    begin(world, each, State.Fighting, GlobalID.getVal(GameValue.warFight));
    each.foe = foe.id;
  }
  tellWarriors(world, WarChange.fight, one, other);
  const win = settleFight(world, one, other);
  const winner = win ? one : isDown(one) ? other : undefined;
  if (!winner) return;
  winner.victories++;
  winner.points += rowOf(one.tile).fightScore;
}

/** The result counts immediately, but both stay busy until the fight is over. */
function settleFight(world: World, one: Warrior, other: Warrior): boolean {
  const [player, rival] = [world.player(one.id)!, world.player(other.id)!];
  if (isResident(player) && isResident(rival)) {
    const { win, left } = decide(powerOf(world, one), powerOf(world, other));
    weaken(win ? one : other, left);
    weaken(win ? other : one, 0);
    return win;
  }
  const [own, foes] = [teamWithWounds(player, one), teamWithWounds(rival, other)];
  const sides = { own, foes, keepAs: TypeOfFight.TF_ClanFight };
  const { win, left, kept } = isResident(player)
    ? fightNow(player, FIGHT, sides)
    : startFight(player, FIGHT, { ...sides, busy: ResultCode.isFighting });
  wound(one, own, left[0]);
  wound(other, foes, left[1]);
  const report: Report = {
    kept: kept!,
    time: world.now,
    area: areaOf(world, one),
    tile: one.tile,
    attacker: one.id,
    defender: other.id,
    win,
  };
  war(world).reports = [report, ...war(world).reports.slice(0, MAX_REPORTS - 1)];
  return win;
}

// ---- guards -------------------------------------------------------------------------------------

/** Members of the owning guild who can fight. They must be beaten before the guards. */
export const defendersOf = (world: World, area: number, { id, owner }: Island): Warrior[] =>
  warriorsIn(world, area).filter((one) => one.tile === id && one.guild === owner && isIdle(one));

/** Remaining wait until the next guard appears, in ms. */
export function pauseBeforeGuard(world: World, { struck }: Warrior): number {
  const pause = GlobalID.getVal(GameValue.warGuardPause);
  return Math.max(0, pause - (world.now - struck) * 1000);
}

/** Returns whether the guard was beaten. */
export function attackGuard(world: World, one: Warrior): boolean {
  checkAttack(world, one);
  const area = areaOf(world, one);
  const island = islandOf(world, one);
  if (island.owner === one.guild) refuse(ResultCode.isFriend);
  if (defendersOf(world, area, island).length) refuse(ResultCode.isHeld);
  spendEnergy(world, one, WarEffort.guard);
  one.struck = world.now;
  const win = fightGuard(world, one);
  if (isDown(one)) die(world, one);
  if (!win) return false;
  one.guards++;
  one.points += rowOf(island.id).fightScore;
  island.beaten++;
  if (island.beaten >= rowOf(island.id).fightTimes) conquer(world, area, island, one.guild);
  else tellGuards(world, area, island);
  return true;
}

/** Share of the wounds that remains after a victory over a guard. */
const REMAINING_WOUNDS = 1 / 3;

function fightGuard(world: World, one: Warrior): boolean {
  const before = one.life;
  const win = duelWithGuard(world, one);
  if (win)
    one.life = one.life.map((left, at) => before[at]! - (before[at]! - left) * REMAINING_WOUNDS);
  return win;
}

function duelWithGuard(world: World, one: Warrior): boolean {
  const player = world.player(one.id)!;
  if (isResident(player)) {
    const { win, left } = decide(powerOf(world, one), powerOfGuard(world));
    weaken(one, win ? left : 0);
    return win;
  }
  const teams = [teamWithWounds(player, one), guard(world)] as const;
  const { win, left } = play({ insid: FIGHT, teams, seed: randomInt(2 ** 31), time: world.now });
  wound(one, teams[0], left[0]);
  return win;
}

function conquer(world: World, area: number, island: Island, guild: number) {
  const loser = sideOf(world, island.owner);
  Object.assign(island, { owner: guild, beaten: 0 });
  if (loser?.base === island.id) knockOut(world, loser, nameOf(world, guild));
  tellIsland(world, area, island.id);
}

/** A guild that loses its harbour is out of the war, and its islands have no owner. */
function knockOut(world: World, side: Side, by: string) {
  side.beatenBy = by;
  for (const one of warriorsOf(world, side)) {
    begin(world, one, State.KnockOut);
    notify(world, one, { noticetype: WarNotice.knockedOut, parmstr_1: by });
  }
  for (const island of Object.values(war(world).seas[side.area]!)) {
    if (island.owner !== side.guild) continue;
    Object.assign(island, { owner: 0, beaten: 0 });
    tellIsland(world, side.area, island.id);
  }
}

// ---- falling and reviving -----------------------------------------------------------------------

function die(world: World, one: Warrior) {
  begin(world, one, State.Relive, GlobalID.getVal(GameValue.warRevival));
  tellWarriors(world, WarChange.death, one);
}

export function giveUp(world: World, one: Warrior) {
  if (!isIdle(one) && one.state !== State.Move) refuse(ResultCode.cantGiveUp);
  die(world, one);
}

/** Revives a warrior at the guild's harbour with full life and energy. */
export function revive(world: World, one: Warrior) {
  if (one.state !== State.Relive) refuse(ResultCode.cantRevive);
  begin(world, one, State.Stay);
  one.tile = sideOf(world, one.guild)!.base;
  one.life = fullLife(world.player(one.id)!);
  setEnergy(world, one, FULL_ENERGY);
  tellWarriors(world, WarChange.revival, one);
}

/** Ends an activity whose time is up. */
export function finish(world: World, one: Warrior) {
  if (one.state === State.Relive) revive(world, one);
  else if (one.state === State.Move) {
    one.tile = one.target;
    begin(world, one, State.Stay);
    tellWarriors(world, WarChange.arrival, one);
  } else if (isDown(one)) die(world, one);
  else {
    begin(world, one, State.Stay);
    tellWarriors(world, WarChange.fightEnd, one);
  }
}
