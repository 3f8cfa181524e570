/** Actions at sea for players and residents: sailing, fighting players and guards, and reviving. */

import { TypeOfFight } from '#enmu/battle';
import { ClanBattlePlayerStat as State, WarChange, WarEffort, WarNotice } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { refuse, type World } from '../../feature';
import { fightNow, isFighting, startFight } from '../../player/fights';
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
  score,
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
function begin(world: World, warrior: Warrior, state: number, seconds = 0) {
  const { now } = world;
  Object.assign(warrior, { state, since: now, until: now + seconds, target: 0, foe: 0 });
}

const islandOf = (world: World, warrior: Warrior): Island =>
  islandAt(world, areaOf(world, warrior), warrior.tile) ?? refuse(ResultCode.noField);

/** Refuses if the warrior is busy, down or out of the war. */
function checkIdle({ state }: Warrior, moving: number = ResultCode.isMoving) {
  if (state === State.Relive) refuse(ResultCode.isDead);
  if (state === State.Move) refuse(moving);
  if (state === State.Fighting) refuse(ResultCode.isFighting);
  if (state === State.KnockOut) refuse(ResultCode.isOut);
}

function checkAttack(world: World, warrior: Warrior) {
  checkIdle(warrior);
  if (world.now < protectedUntil(world)) refuse(ResultCode.isProtected);
}

// ---- sailing ------------------------------------------------------------------------------------

/**
 * Sails along `way`, which begins at the current island. All islands in between must belong to the
 * guild, and at least one of the two ends.
 */
export function sail(world: World, warrior: Warrior, way: readonly number[]) {
  checkIdle(warrior, ResultCode.cantMove);
  const area = areaOf(world, warrior);
  const [from, ...steps] = way;
  const goal = steps.at(-1);
  if (from !== warrior.tile || !goal) return refuse(ResultCode.wrongWay);
  if (way.some((tile) => !islandAt(world, area, tile))) refuse(ResultCode.wrongField);
  if (steps.some((tile, at) => !rowOf(way[at]!).near?.includes(tile))) refuse(ResultCode.notNear);
  const isOwn = (tile: number) => islandAt(world, area, tile)!.owner === warrior.guild;
  const isOpen = steps.slice(0, -1).every(isOwn) && (isOwn(goal) || isOwn(from));
  if (!isOpen) refuse(ResultCode.notOurs);
  begin(world, warrior, State.Move, steps.length * GlobalID.getVal(GameValue.warStep));
  warrior.target = goal;
  tellWarriors(world, WarChange.march, warrior);
}

/** Halves the remaining travel time. */
export function hurry(world: World, warrior: Warrior) {
  const left = warrior.until - world.now;
  if (warrior.state !== State.Move || left < 2) refuse(ResultCode.noHurry);
  warrior.until = world.now + Math.ceil(left / 2);
  tellWarriors(world, WarChange.hurry, warrior);
}

// ---- fights between players ---------------------------------------------------------------------

/** Whether both are on the same island, and one of their guilds holds it. */
export function canFight(world: World, warrior: Warrior, foe: Warrior): boolean {
  const owner = islandOf(world, warrior).owner;
  const areApart = warrior.guild !== foe.guild && [warrior.guild, foe.guild].includes(owner);
  return areApart && warrior.tile === foe.tile;
}

export function attack(world: World, warrior: Warrior, target: Warrior | undefined) {
  checkAttack(world, warrior);
  if (!target || areaOf(world, target) !== areaOf(world, warrior))
    return refuse(ResultCode.noPlayer);
  if (target.guild === warrior.guild) refuse(ResultCode.isFriend);
  if (target.state === State.Relive) refuse(ResultCode.targetIsDead);
  if (target.state === State.Fighting) refuse(ResultCode.targetIsFighting);
  if (target.state === State.Move) refuse(ResultCode.targetIsMoving);
  if (target.state === State.KnockOut || !canFight(world, warrior, target))
    refuse(ResultCode.isElsewhere);
  spendEnergy(world, warrior, WarEffort.person);
  for (const [fighter, foe] of [
    [warrior, target],
    [target, warrior],
  ] as const) {
    begin(world, fighter, State.Fighting, GlobalID.getVal(GameValue.warFight));
    fighter.foe = foe.id;
  }
  tellWarriors(world, WarChange.fight, warrior, target);
  const win = settleFight(world, warrior, target);
  const winner = win ? warrior : isDown(warrior) ? target : undefined;
  if (!winner) return;
  winner.victories++;
  score(world, winner, rowOf(warrior.tile).fightScore);
}

/** The result counts immediately, but both stay busy until the fight is over. */
function settleFight(world: World, warrior: Warrior, foe: Warrior): boolean {
  const [player, rival] = [world.player(warrior.id)!, world.player(foe.id)!];
  if (isResident(player) && isResident(rival)) {
    const { win, left } = decide(powerOf(world, warrior), powerOf(world, foe));
    weaken(win ? warrior : foe, left);
    weaken(win ? foe : warrior, 0);
    return win;
  }
  const [own, foes] = [teamWithWounds(player, warrior), teamWithWounds(rival, foe)];
  const sides = { own, foes, keepAs: TypeOfFight.TF_ClanFight };
  const { win, left, kept } = isResident(player)
    ? fightNow(player, FIGHT, sides)
    : startFight(player, FIGHT, { ...sides, busy: ResultCode.isFighting });
  wound(warrior, own, left[0]);
  wound(foe, foes, left[1]);
  const report: Report = {
    kept: kept!,
    time: world.now,
    area: areaOf(world, warrior),
    tile: warrior.tile,
    attacker: warrior.id,
    defender: foe.id,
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
export function attackGuard(world: World, warrior: Warrior): boolean {
  checkAttack(world, warrior);
  const area = areaOf(world, warrior);
  const island = islandOf(world, warrior);
  if (island.owner === warrior.guild) refuse(ResultCode.isFriend);
  if (defendersOf(world, area, island).length) refuse(ResultCode.isHeld);
  spendEnergy(world, warrior, WarEffort.guard);
  warrior.struck = world.now;
  const win = fightGuard(world, warrior);
  if (isDown(warrior)) die(world, warrior);
  if (!win) return false;
  warrior.guards++;
  score(world, warrior, rowOf(island.id).fightScore);
  island.beaten++;
  if (island.beaten >= rowOf(island.id).fightTimes) conquer(world, area, island, warrior.guild);
  else tellGuards(world, area, island);
  return true;
}

/** Share of the wounds that remains after a victory over a guard. */
const REMAINING_WOUNDS = 1 / 3;

function fightGuard(world: World, warrior: Warrior): boolean {
  const before = warrior.life;
  const win = duelWithGuard(world, warrior);
  if (win)
    warrior.life = warrior.life.map(
      (left, at) => before[at]! - (before[at]! - left) * REMAINING_WOUNDS,
    );
  return win;
}

function duelWithGuard(world: World, warrior: Warrior): boolean {
  const player = world.player(warrior.id)!;
  if (isResident(player)) {
    const { win, left } = decide(powerOf(world, warrior), powerOfGuard(world));
    weaken(warrior, win ? left : 0);
    return win;
  }
  const own = teamWithWounds(player, warrior);
  const sides = { own, foes: guard(world) };
  // Players who have left another fight still attack guards, but see only the result.
  const { win, left } = isFighting(player)
    ? fightNow(player, FIGHT, sides)
    : startFight(player, FIGHT, { ...sides, busy: ResultCode.isFighting });
  wound(warrior, own, left[0]);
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
  for (const warrior of warriorsOf(world, side)) {
    begin(world, warrior, State.KnockOut);
    notify(world, warrior, { noticetype: WarNotice.knockedOut, parmstr_1: by });
  }
  for (const island of Object.values(war(world).seas[side.area]!)) {
    if (island.owner !== side.guild) continue;
    Object.assign(island, { owner: 0, beaten: 0 });
    tellIsland(world, side.area, island.id);
  }
}

// ---- falling and reviving -----------------------------------------------------------------------

function die(world: World, warrior: Warrior) {
  begin(world, warrior, State.Relive, GlobalID.getVal(GameValue.warRevival));
  tellWarriors(world, WarChange.death, warrior);
}

export function giveUp(world: World, warrior: Warrior) {
  if (!isIdle(warrior) && warrior.state !== State.Move) refuse(ResultCode.cantGiveUp);
  die(world, warrior);
}

/** Revives a warrior at the guild's harbour with full life and energy. */
export function revive(world: World, warrior: Warrior) {
  if (warrior.state !== State.Relive) refuse(ResultCode.cantRevive);
  begin(world, warrior, State.Stay);
  warrior.tile = sideOf(world, warrior.guild)!.base;
  warrior.life = fullLife(world.player(warrior.id)!);
  setEnergy(world, warrior, FULL_ENERGY);
  tellWarriors(world, WarChange.revival, warrior);
}

/** Ends an activity whose time is up. */
export function finish(world: World, warrior: Warrior) {
  if (warrior.state === State.Relive) revive(world, warrior);
  else if (warrior.state === State.Move) {
    warrior.tile = warrior.target;
    begin(world, warrior, State.Stay);
    tellWarriors(world, WarChange.arrival, warrior);
  } else if (isDown(warrior)) die(world, warrior);
  else {
    begin(world, warrior, State.Stay);
    tellWarriors(world, WarChange.fightEnd, warrior);
  }
}
